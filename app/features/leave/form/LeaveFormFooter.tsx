import { StyleSheet } from 'react-native';
import { Button } from '../../../components/common/basics/Button';
import { WithDraw } from '../../../components/common/fields/WithDraw';
import { FormFooterButton } from '../../../components/common/forms/FormFooterButton';
import type { AppNavigation } from '../../../core/navigation';
import { useStores } from '../../../core/stores';
import { strings } from '../../../core/strings';
import { spacing } from '../../../core/theme';
import { ServiceEnum } from '../../../services/ServiceEnum';
import type { RequestRow } from '../../../workflow/requests/rows';
import { entryOf, rightsOf } from '../lists';
import type { LeaveFormMode } from './fields';

/** The modes whose form is filled in and sent. */
export type SavingMode = Extract<LeaveFormMode, 'add' | 'edit' | 'intimation'>;

interface Props {
  mode: LeaveFormMode;
  leave: RequestRow | undefined;
  onSave(mode: SavingMode): void;
  onWithdraw(path: string): void;
  navigation: AppNavigation;
}

const { cancel, submit } = strings.Leave.ActionHistory;

/** What can be done with the leave in the form. */
export function LeaveFormFooter({ mode, leave, onSave, onWithdraw, navigation }: Props) {
  const { appliedLeaves } = useStores().LeaveStore;
  const ids = leave ? entryOf(leave) : {};
  const { can_alter, can_edit } = leave ? rightsOf(leave) : {};
  const withdrawPath = `/${ServiceEnum.MyLeave}/${ids.leave_availed_request_id}/withdraw`;
  const ending = { navigation, navigate: 'leave', afterNavigate: () => appliedLeaves.reload() } as const;

  if (mode === 'view') return null;
  if (mode === 'withdraw') return <WithDraw {...ending} url={withdrawPath} />;
  if (mode === 'cancel') {
    const url = `/${ServiceEnum.MyLeave}/${ids.leave_availed_master_id}/cancel`;
    return <WithDraw {...ending} url={url} secondButton={submit} successMsg="Cancellation" />;
  }
  const updateText = can_alter ? 'Alter  ' : strings.Property.Movable.Update;
  return (
    <>
      <FormFooterButton
        firstButton={cancel}
        firstButtonClick={navigation.goBack}
        secondButton={mode === 'edit' ? updateText : submit}
        secondButtonClick={() => onSave(mode)}
      />
      {can_edit && (
        <Button
          preset="outline"
          text={strings.Common.withdraw}
          onPress={() => onWithdraw(withdrawPath)}
          style={styles.withdraw}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({ withdraw: { marginTop: spacing[3] } });
