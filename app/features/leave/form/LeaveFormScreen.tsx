import { reaction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useEffect, useRef } from 'react';
import { useLoaded } from '../../../components/common/basics/useLoaded';
import { useOnePress } from '../../../components/common/basics/useOnePress';
import { LoadFailed } from '../../../components/common/cards/LoadFailed';
import { Form } from '../../../components/common/forms/Form';
import type { FormHandle } from '../../../components/common/forms/formHandle';
import { ScreenFrame } from '../../../components/common/frames/ScreenFrame';
import type { StoreResult } from '../../../core/answers';
import { ProcessId } from '../../../core/constants';
import type { ScreenProps } from '../../../core/navigation';
import { useStores } from '../../../core/stores';
import { strings } from '../../../core/strings';
import { showToast } from '../../../core/Utils';
import type { RequestRow } from '../../../workflow/requests/rows';
import { entryOf } from '../lists';
import type { LeaveForm } from './ApplyLeave';
import { type LeaveFormMode, shownFields } from './fields';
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
  const { loaded: opened, isLoading, retry } = useLoaded(() => ApplyLeave.open(mode, leave));
  const form = useRef<FormHandle>(null);
  const isAltering = mode === 'edit' && leave && entryOf(leave).can_alter;

  const model = opened?.model;
  useEffect(
    () =>
      model &&
      reaction(
        () => model.durationPath,
        () => model.updateDuration(),
      ),
    [model],
  );

  const [send] = useOnePress(async (work: () => Promise<StoreResult>, done: string) => {
    const result = await work();
    if (!result.status) return showToast(result.message);
    await appliedLeaves.reload();
    navigation.navigate('leave');
    showToast(done, 'success');
  });

  /** Has every field show what it lacks, and sends what the rules of leave allow. */
  const save = (leaveForm: LeaveForm, kind: SavingMode) => {
    if (!leaveForm.model.type) form.current?.fields.input_leave_master_id?.setError?.('Please enter value');
    form.current?.getForm();
    const id = leave && Number(leave.id);
    return send(() => leaveForm.model.save(kind === 'edit' ? 'edit' : 'add', id), DONE[kind]);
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
      {opened && (
        <Form
          type={mode}
          formData={shownFields(opened.fields, opened.model)}
          handleRef={(handle) => {
            form.current = handle;
          }}
          renderFooterComponent={
            <LeaveFormFooter
              mode={mode}
              leave={leave}
              onSave={(kind) => save(opened, kind)}
              onWithdraw={(path) => withdraw(path, opened.model.alteration_remarks)}
              navigation={navigation}
            />
          }
        />
      )}
    </ScreenFrame>
  );
});
