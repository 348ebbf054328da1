import { observer } from 'mobx-react-lite';
import { useRef } from 'react';
import { useLoaded } from '../../../components/common/basics/useLoaded';
import { LoadFailed } from '../../../components/common/cards/LoadFailed';
import type { FormHandle } from '../../../components/common/forms/formHandle';
import { ModelForm } from '../../../components/common/forms/ModelForm';
import { ScreenFrame } from '../../../components/common/frames/ScreenFrame';
import { ProcessId } from '../../../core/constants';
import type { ScreenProps } from '../../../core/navigation';
import { useStores } from '../../../core/stores';
import { strings } from '../../../core/strings';
import type { RequestRow } from '../../../workflow/requests/rows';
import { useSaving } from '../../../workflow/requests/useSaving';
import { rightsOf } from '../lists';
import { type LeaveFormMode, leaveFields } from './fields';
import type { LeaveDetails } from './LeaveDetails';
import { LeaveFormFooter, type SavingMode } from './LeaveFormFooter';

interface Params {
  type: LeaveFormMode;
  /** The employee's own leave, except when applying. */
  listData: RequestRow;
}

const texts = strings.Leave.ActionHistory;

const VERBS: Record<LeaveFormMode, string> = {
  add: 'Apply',
  edit: 'Edit',
  view: 'View',
  withdraw: 'Withdraw',
  cancel: 'Cancel',
  intimation: 'Joining Duty',
};

const DONE: Record<SavingMode, string> = {
  add: texts.successfullyApplyLeave,
  edit: texts.successfullyUpdateLeave,
  intimation: texts.successfullyUpdateIntimation,
};

const HELP = [ProcessId.appliedLeave, ProcessId.leaveAbsenteeism, '743'];

/** Applies for a leave; changes, shows, withdraws or cancels one; and reports the return from it. */
export const LeaveFormScreen = observer(({ navigation, route }: ScreenProps<Params>) => {
  const { type: mode = 'add', listData: leave } = route.params;
  const { ApplyLeave, GlobalStore, LeaveStore } = useStores();
  const { appliedLeaves } = LeaveStore;
  const { loaded: model, isLoading, retry } = useLoaded(() => ApplyLeave.open(mode, leave));
  const form = useRef<FormHandle>(null);
  const isAltering = mode === 'edit' && leave && rightsOf(leave).can_alter;

  const send = useSaving(appliedLeaves, navigation, 'leave');

  /** Has every field show what it lacks, and sends what the rules of leave allow. */
  const save = (request: LeaveDetails, kind: SavingMode) => {
    if (!request.type) form.current?.fields.input_leave_master_id?.setError?.('Please enter value');
    form.current?.getForm();
    return send(() => request.save(kind === 'edit' ? 'edit' : 'add'), DONE[kind]);
  };

  const withdraw = (path: string, remarks: string) =>
    send(() => GlobalStore.onSubmit(path, { remarks }), texts.successfullyWithdraw);

  const hasId = mode !== 'add' && mode !== 'edit';
  return (
    <ScreenFrame
      navigation={navigation}
      hideHome
      title={`${isAltering ? 'Alter' : VERBS[mode]} Leave`}
      rightText={model && hasId ? ` ID - ${model.uniqueId}` : undefined}
      loading={isLoading || appliedLeaves.isBusy}
      help={HELP}
    >
      {retry && <LoadFailed onRetry={retry} />}
      {model && (
        <ModelForm
          type={mode}
          model={model}
          startsAtEnd={mode === 'withdraw' || mode === 'cancel'}
          fields={() => leaveFields(model, mode)}
          handleRef={form}
          renderFooterComponent={
            <LeaveFormFooter
              mode={mode}
              leave={leave}
              onSave={(kind) => save(model, kind)}
              onWithdraw={(path) => withdraw(path, model.alteration_remarks)}
              navigation={navigation}
            />
          }
        />
      )}
    </ScreenFrame>
  );
});
