/*
 * Shows the bank's name and the masked account number as two `Banded` blocks, each with `_` where
 * there is nothing to show.
 */
import { StyleSheet, View } from 'react-native';
import { strings } from '../../../core/strings';
import { spacing } from '../../../core/theme';
import { accountMasking } from '../../../core/Utils';
import { Banded } from './Banded';

interface Props {
  bank_name?: string | null;
  /**
   * Null and undefined become an empty string before masking, so the words "null" or "undefined"
   * never reach it.
   */
  account_number?: string | number | null;
}

const { bankName, bankAccountNumber } = strings.Salary.Benefit;

/** Where the salary goes. The middle of the account's number is hidden. */
export function BankDetails({ bank_name, account_number }: Props) {
  return (
    <View style={styles.blocks}>
      <Banded title={bankName} value={bank_name || '_'} />
      <Banded title={bankAccountNumber} value={accountMasking(String(account_number ?? '')) || '_'} />
    </View>
  );
}

const styles = StyleSheet.create({ blocks: { gap: spacing[4] } });
