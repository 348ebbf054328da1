/*
 * Runs the leave form in its six modes, chosen by the type in the route. ApplyLeave.open builds
 * the model and its fields; the form draws those that shownFields picks, and the footer offers
 * what the mode allows. Saving goes through the model, withdrawing and cancelling through paths
 * made from the leave. After a success the list of applied leaves is loaded again and the user is
 * taken back to it.
 */
import { reaction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '../../components/common/Button';
import { FloatingActionButton } from '../../components/common/FloatingActionButton';
import { Form, type FormHandle } from '../../components/common/Form';
import { FormFooterButton } from '../../components/common/FormFooterButton';
import { ScreenFrame } from '../../components/common/ScreenFrame';
import { Text } from '../../components/common/Text';
import { useOnePress } from '../../components/common/useOnePress';
import { WithDraw } from '../../components/common/WithDraw';
import type { StoreResult } from '../../core/answers';
import { ProcessId } from '../../core/constants';
import type { ScreenProps } from '../../core/navigation';
import { useStores } from '../../core/stores';
import { strings } from '../../core/strings';
import { spacing } from '../../core/theme';
import { showToast } from '../../core/Utils';
import type { RequestRow } from '../../workflow/requests/rows';
import { cancelPath, type LeaveForm, withdrawPath } from './ApplyLeave';
import { type LeaveFormMode, shownFields } from './form/fields';
import { entryOf } from './lists';

interface Params {
  type: LeaveFormMode;
  /** The employee's own leave, except when applying. */
  listData: RequestRow;
}

const texts = strings.Leave.ActionHistory;

/**
 * The first word of the title. Edit mode uses "Alter" instead when the leave has can_alter.
 */
const VERBS: Record<LeaveFormMode, string> = {
  add: 'Apply',
  edit: 'Edit',
  view: 'View',
  withdraw: 'Withdraw',
  cancel: 'Cancel',
  intimation: 'Joining Duty',
};

/**
 * Holds just the modes that are saved through the model, and its keys are the type of save's kind.
 * Withdraw and cancel are absent because WithDraw sends those.
 */
const DONE = {
  add: texts.successfullyApplyLeave,
  edit: texts.successfullyUpdateLeave,
  intimation: texts.successfullyUpdateIntimation,
};

const HELP = [ProcessId.appliedLeave, ProcessId.leaveAbsenteeism, '743'];

/** Applies for a leave; changes, shows, withdraws or cancels one; and reports the return from it. */
export const LeaveFormScreen = observer(({ navigation, route }: ScreenProps<Params>) => {
  // A route without a type means applying for a new leave.
  const { type: mode = 'add', listData: leave } = route.params;
  const { ApplyLeave, GlobalStore, LeaveStore } = useStores();
  // Undefined while the form is being made ready, 'failed' when open gave nothing, otherwise the
  // form. The separate word keeps a failure from looking like endless loading.
  const [open, setOpen] = useState<LeaveForm | 'failed'>();
  const form = useRef<FormHandle>(null);
  // When applying there is no leave, and the empty object leaves both rights undefined, which
  // counts as not allowed.
  const { can_alter, can_edit } = (leave && entryOf(leave)) ?? {};

  // Runs once for the screen, because the dependencies are empty: another mode or leave needs the
  // screen to be mounted anew.
  useEffect(() => {
    void ApplyLeave.open(mode, leave).then((opened) => setOpen(opened ?? 'failed'));
  }, []);

  const opened = open === 'failed' ? undefined : open;
  const model = opened?.model;
  // A MobX reaction does not run for the first value, so updateDuration is called when
  // durationPath changes, not on opening. reaction returns its disposer, which the effect hands to
  // React as its cleanup. Without that the model would still be followed after the screen is gone.
  useEffect(
    () =>
      model &&
      reaction(
        () => model.durationPath,
        () => model.updateDuration(),
      ),
    [model],
  );

  // Shared by saving and withdrawing. A refusal shows its message and stays on the form, so what
  // was typed is kept. After a success the list is loaded before navigating, so the leave screen
  // opens on fresh rows.
  const [send] = useOnePress(async (work: () => Promise<StoreResult>, done: string) => {
    const result = await work();
    if (!result.status) return showToast(result.message);
    await LeaveStore.appliedLeaves.load();
    navigation.navigate('leave');
    showToast(done, 'success');
  });

  /** Has every field show what it lacks, and sends what the rules of leave allow. */
  const save = (leaveForm: LeaveForm, kind: keyof typeof DONE) => {
    // The leave type gets its error by hand, and getForm makes the fields show theirs. Neither
    // ends the method: model.save is called next, and the status of its result decides what
    // follows.
    if (!leaveForm.model.type) form.current?.fields.input_leave_master_id?.setError?.('Please enter value');
    form.current?.getForm();
    const id = leave && Number(leave.id);
    // An intimation is saved as 'add', though with the id of the leave it belongs to and with its
    // own message. For a new leave the id is undefined.
    return send(() => leaveForm.model.save(kind === 'edit' ? 'edit' : 'add', id, {}), DONE[kind]);
  };

  const footer = (leaveForm: LeaveForm) => {
    // Viewing has nothing to send, so it gets no footer.
    if (mode === 'view') return null;
    // WithDraw does its own sending and is given the path and the reload. Returning here also
    // narrows mode to add, edit or intimation, the three that save accepts below.
    if (mode === 'withdraw' || mode === 'cancel') {
      const isCancelling = mode === 'cancel';
      return (
        leave && (
          <WithDraw
            url={isCancelling ? cancelPath(leave) : withdrawPath(leave)}
            navigation={navigation}
            navigate="leave"
            afterNavigate={() => LeaveStore.appliedLeaves.load()}
            {...(isCancelling && { secondButton: texts.submit, successMsg: 'Cancellation' })}
          />
        )
      );
    }
    const updateText = can_alter ? 'Alter  ' : strings.Property.Movable.Update;
    return (
      <>
        <FormFooterButton
          firstButton={texts.cancel}
          firstButtonClick={navigation.goBack}
          secondButton={mode === 'edit' ? updateText : texts.submit}
          secondButtonClick={() => save(leaveForm, mode)}
        />
        {leave && can_edit && (
          <Button
            preset="outline"
            text={strings.Common.withdraw}
            onPress={() => {
              // Read at the press, so the remarks are those in the form at that time. This button
              // sends them straight to the withdraw path and does not save the other fields.
              const remarks = leaveForm.model.alteration_remarks;
              return send(
                () => GlobalStore.onSubmit(withdrawPath(leave), { remarks }),
                texts.successfullyWithdraw,
              );
            }}
            style={styles.withdraw}
          />
        )}
      </>
    );
  };

  // New and edited leaves show no id in the title; the other four modes show the model's uniqueId
  // once the model is there.
  const hasId = mode !== 'add' && mode !== 'edit';
  // Loading lasts while open is undefined. 'failed' counts as set, so the loader gives way to the
  // message. The stores' own loading flags are added for requests made later from the form.
  return (
    <ScreenFrame
      navigation={navigation}
      hideHome
      title={`${mode === 'edit' && can_alter ? 'Alter' : VERBS[mode]} Leave`}
      rightText={model && hasId ? ` ID - ${model.uniqueId}` : undefined}
      loading={!open || GlobalStore.isShowLoading || LeaveStore.isShowLoading}
      floating={
        <FloatingActionButton
          type="help"
          onActionPress={() => navigation.navigate('circular', { type: 'add', processIds: HELP })}
        />
      }
    >
      {open === 'failed' && (
        <View style={styles.failed}>
          <Text>Something went wrong. This leave could not be loaded.</Text>
        </View>
      )}
      {opened && (
        <Form
          type={mode}
          formData={shownFields(opened.fields, opened.model)}
          handleRef={(handle) => {
            // Kept for save, which needs the handle to set an error on a field and to call
            // getForm.
            form.current = handle;
          }}
          renderFooterComponent={footer(opened)}
        />
      )}
    </ScreenFrame>
  );
});

const styles = StyleSheet.create({
  failed: { padding: spacing[5] },
  withdraw: { marginTop: spacing[3] },
});
