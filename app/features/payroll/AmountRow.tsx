import { StyleSheet, View } from 'react-native';
import { Text } from '../../components/common/basics/Text';
import { FontSizes, palette, Specs, spacing } from '../../core/theme';
import { rupees } from '../../core/Utils';
import type { PayLine } from './paySlip';

/** An amount beside what it is for. */
export const AmountRow = ({ title, value }: PayLine) => <ValueRow title={title} value={rupees(value)} />;

/** A value at the end of the line that says what it is. */
export function ValueRow({ title, value }: { title: string; value: string }) {
  return (
    <View role="group" aria-label={title} style={styles.row}>
      <Text style={styles.title}>{title}</Text>
      <Text style={styles.value}>{value}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    borderTopColor: palette.borderGrey,
    borderTopWidth: 1,
    flexDirection: 'row',
    gap: spacing[3],
    justifyContent: 'space-between',
    minHeight: 44,
    paddingHorizontal: spacing[2],
    paddingVertical: spacing[2],
  },
  title: { ...Specs.fontRegular, color: palette.TEXT, flex: 1, fontSize: FontSizes.fourTeen },
  value: { ...Specs.fontSemibold, flexShrink: 1, fontSize: FontSizes.fourTeen, textAlign: 'right' },
});
