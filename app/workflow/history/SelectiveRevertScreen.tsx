/*
 * Lets a user pick one earlier step of a request, add remarks and send the request back there. The
 * steps are loaded into GlobalStore for the request named in the route, drawn by Timeline with a
 * radio button on those that allow it, and the choice is kept on the step objects themselves.
 * Pressing Revert checks the remarks first and the chosen step second, then hands the body to the
 * store together with navigation.
 */
import { observer } from 'mobx-react-lite';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '../../components/common/basics/Text';
import { useLoaded } from '../../components/common/basics/useLoaded';
import { useOnePress } from '../../components/common/basics/useOnePress';
import { LoadFailed } from '../../components/common/cards/LoadFailed';
import { CustomRadio } from '../../components/common/fields/CustomRadio';
import { FloatingLabelInput } from '../../components/common/fields/FloatingLabelInput';
import { FormFooterButton } from '../../components/common/forms/FormFooterButton';
import type { FieldHandle } from '../../components/common/forms/fields';
import { together } from '../../components/common/forms/useField';
import { AlertUtils } from '../../components/common/frames/AlertUtils';
import { ScreenFrame } from '../../components/common/frames/ScreenFrame';
import type { ScreenProps } from '../../core/navigation';
import { useStores } from '../../core/stores';
import { strings } from '../../core/strings';
import { FontSizes, palette, Specs, spacing } from '../../core/theme';
import { KeyboardScroll } from '../../platform/KeyboardScroll';
import { walkedByArrows } from '../../platform/optionKeys';
import type { Subject } from './HistoryStore';
import type { ActionHistoryModel } from './steps';
import { Timeline } from './Timeline';

interface Params {
  data: Subject;
  /** The workflow that the request belongs to. */
  name: string;
}

/**
 * Serves twice: as visible text and as the radio group's accessible label.
 */
const HINT = 'Please select the person to revert the request.';

/** Where a manager sends a request back to an earlier step of its way. */
export const SelectiveRevertScreen = observer(({ navigation, route }: ScreenProps<Params>) => {
  const { data, name = '' } = route.params;
  const { GlobalStore } = useStores();
  const { revertData } = GlobalStore;
  // Null until the remarks field is mounted, which waits for a non-empty list of steps, hence the
  // optional calls below.
  const remarks = useRef<FieldHandle>(null);

  const { retry } = useLoaded(async () => data && GlobalStore.getRevertData(data));

  const choose = (chosen: ActionHistoryModel) => {
    // Every step is rewritten in one pass, so at most one stays chosen, and tapping the chosen one
    // clears it. With step 2 chosen, a tap on step 3 gives false for 2 and true for 3; a second
    // tap on 3 leaves none. Steps are compared by identity, so the argument must be an object out
    // of revertData, not a copy.
    for (const step of revertData) step.selectedAction = step === chosen && !step.selectedAction;
  };
  const [revert] = useOnePress(async () => {
    const comments = String(remarks.current?.getValue() ?? '');
    // Trimming serves only this check: blanks alone are refused, but ' Once more ' is sent with
    // its spaces.
    if (!comments.trim()) {
      remarks.current?.setError?.('Please enter remarks');
      return together(() => [remarks.current]).focus();
    }
    const [step] = GlobalStore.getSelectiveJob;
    if (!step || !data) {
      AlertUtils.showAlert('TAVU', 'You have no person to revert the request', [{ text: strings.Alert.ok }]);
      return;
    }
    const { job_id, step_no } = step;
    // For step 3 with job 72 in process '172' this sends job_id 72 and revert_from_step_number 3;
    // the process comes from the route, the job and step number from the chosen step.
    const body = { process_id: data.process_id, job_id, comments, revert_from_step_number: step_no };
    await GlobalStore.selectiveRevert(body, navigation, name);
  });
  return (
    <ScreenFrame navigation={navigation} title="Selective Revert" loading={GlobalStore.isShowLoading}>
      <KeyboardScroll contentContainerStyle={styles.content}>
        <Text style={styles.hint}>{HINT}</Text>
        {retry && <LoadFailed onRetry={retry} />}
        <View {...walkedByArrows} role="radiogroup" aria-label={HINT}>
          <Timeline
            steps={revertData}
            choice={(step) =>
              step.canRevert && (
                <CustomRadio
                  name={step.employee_name}
                  isSelected={step.selectedAction}
                  selectValue={() => choose(step)}
                />
              )
            }
          />
        </View>
        {revertData.length > 0 && (
          <View style={styles.form}>
            <Text role="heading" aria-level={2} style={styles.heading}>
              Add Remark
            </Text>
            <FloatingLabelInput
              placeHolder={strings.Common.Remarks}
              returnKeyType="done"
              handleRef={remarks}
            />
            <FormFooterButton
              firstButtonClick={navigation.goBack}
              secondButton="Revert"
              secondButtonClick={revert}
            />
          </View>
        )}
      </KeyboardScroll>
    </ScreenFrame>
  );
});

const styles = StyleSheet.create({
  content: { paddingBottom: spacing[5] },
  hint: {
    ...Specs.fontRegular,
    color: palette.TEXT,
    fontSize: FontSizes.fourTeen,
    paddingHorizontal: spacing[4],
  },
  form: { paddingHorizontal: spacing[4], paddingTop: spacing[5] },
  heading: { ...Specs.fontSemibold, fontSize: FontSizes.sixTeen },
});
