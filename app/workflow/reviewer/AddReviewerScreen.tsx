/*
 * Draws the history of a request above a form whose pickers open one another: an office type
 * brings its offices, an office its employees, and an employee the place where they work. Choices
 * go through `choose`, which asks the `Corehr` store and writes the answer into the observable
 * `fields`, from which the form is drawn. `add` reads the form, joins it with the employee's
 * record and the request, and leaves the sending to the store. The form waits for the office
 * types, while the history loads beside it and may fail alone.
 */
import { observable } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '../../components/common/basics/Text';
import { useLoaded } from '../../components/common/basics/useLoaded';
import { useOnePress } from '../../components/common/basics/useOnePress';
import { LoadFailed } from '../../components/common/cards/LoadFailed';
import { Form } from '../../components/common/forms/Form';
import { FormFooterButton } from '../../components/common/forms/FormFooterButton';
import type { PickerOption } from '../../components/common/forms/fields';
import type { FormHandle } from '../../components/common/forms/formHandle';
import { ScreenFrame } from '../../components/common/frames/ScreenFrame';
import { GENERIC_FAILURE } from '../../core/answers';
import type { ScreenProps } from '../../core/navigation';
import { useStores } from '../../core/stores';
import { FontSizes, Specs, spacing } from '../../core/theme';
import { showToast } from '../../core/Utils';
import { KeyboardScroll } from '../../platform/KeyboardScroll';
import type { Subject } from '../history/HistoryStore';
import { Timeline } from '../history/Timeline';
import { AddReviewerForm, offer, showPlace } from './reviewerFields';

interface Params {
  /**
   * Goes into the body as `process_id` and, from its `id`, as `job_id`.
   */
  item: Subject;
  /** The workflow that the request belongs to. */
  type: string;
}

/** Where a manager hands a request to one more reviewer. */
export const AddReviewerScreen = observer(({ navigation, route }: ScreenProps<Params>) => {
  const { item, type = '' } = route.params;
  const { Corehr, GlobalStore } = useStores();
  // MobX makes observable copies of the plain fields, so options and locks set here stay with this
  // visit, and `AddReviewerForm` keeps its empty pickers for the next.
  const [fields] = useState(() => observable([...AddReviewerForm]));
  const form = useRef<FormHandle>(null);

  const { loaded, retry } = useLoaded(async () => {
    const types = await Corehr.getOfficeTypeDetails();
    if (types) offer(fields, 'reviewer_office_type_id', types);
    return types;
  });
  // the history is only shown: a reviewer can be added without it
  const history = useLoaded(async () => item && GlobalStore.getRevertData(item));

  // The form holds only the id of an employee. The full record, with the ids and names of the
  // place, is found in the list that the store holds.
  const findEmployee = (id: unknown) => Corehr.employeList.find(({ value }) => value === id);

  /** Offers what a choice has opened. Where that cannot be had, the choice can be made again. */
  const open = (id: string, options: PickerOption[] | undefined) => {
    // A failed look-up counts as no options: the picker is locked and those after it are emptied,
    // so nothing of the earlier choice remains. A list that comes back empty does the same without
    // a toast.
    offer(fields, id, options ?? []);
    if (!options) showToast(GENERIC_FAILURE);
  };
  const choose = async (picker: unknown, value: string | number) => {
    if (picker === 'reviewer_office_type_id') {
      open('reviewer_office_id', await Corehr.getOfficeDetails(value));
    }
    if (picker === 'reviewer_office_id') {
      open('employee_master_id', await Corehr.getEmployeesDeatils(value));
    }
    const employee = picker === 'employee_master_id' && findEmployee(value);
    if (employee) showPlace(fields, employee);
  };

  const [add] = useOnePress(async () => {
    // Without a form or its values all four are undefined, and the check below ends the press
    // without sending.
    const { comments, employee_master_id, reviewer_office_id, reviewer_office_type_id } =
      form.current?.getForm() ?? {};
    // The place is sent from this record and not from the form, where `showPlace` has put the ids
    // as text: 21 stands there as '21'.
    const employee = findEmployee(employee_master_id);
    if (!item || !comments || !employee || !reviewer_office_id || !reviewer_office_type_id) return;
    const body = {
      comments,
      reviewer_designation_id: employee.designation_id,
      reviewer_division_id: employee.division_id,
      reviewer_section_id: employee.section_id,
      reviewer_office_id,
      reviewer_office_type_id,
      employee_master_id,
      process_id: item.process_id,
      job_id: item.id,
    };
    await Corehr.addReviewer(body, navigation, type);
  });
  return (
    <ScreenFrame
      navigation={navigation}
      title="Add Reviewer"
      loading={Corehr.isLoading || GlobalStore.isShowLoading}
    >
      {retry && <LoadFailed onRetry={retry} />}
      {loaded && (
        <KeyboardScroll contentContainerStyle={styles.content}>
          {history.retry && <LoadFailed onRetry={history.retry} />}
          <Timeline steps={GlobalStore.revertData.filter((step) => step.approved_on)} />
          <View style={styles.form}>
            <Text role="heading" aria-level={2} style={styles.heading}>
              Add Reviewer Details
            </Text>
            <Form
              inside="page"
              formData={fields}
              handleRef={form}
              onChange={(picker, _id, _label, value) => {
                // Other kinds of value open nothing. The form does not wait for the look-up.
                if (typeof value === 'string' || typeof value === 'number') void choose(picker, value);
              }}
              renderFooterComponent={
                <FormFooterButton
                  firstButtonClick={navigation.goBack}
                  secondButton="Add"
                  secondButtonClick={add}
                />
              }
            />
          </View>
        </KeyboardScroll>
      )}
    </ScreenFrame>
  );
});

const styles = StyleSheet.create({
  content: { paddingBottom: spacing[5] },
  form: { gap: spacing[3], paddingHorizontal: spacing[4], paddingTop: spacing[5] },
  heading: { ...Specs.fontSemibold, fontSize: FontSizes.sixTeen },
});
