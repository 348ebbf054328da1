/*
 * Holds one month as the text of its first day and lets the user change it in a sheet. A tap on
 * the box copies the held month to draft, marks in the sheet change draft alone, and OK writes it
 * to the field before the screen is told. Separately, an effect empties the field when the start
 * or the minimum given by the parent moves away from it.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useRef, useState } from 'react';
import { Images } from '../../../assets/Images';
import { dayToDate, formatDay, toMonth } from '../../../core/dates';
import { CustomFilterModal } from '../choosers/CustomFilterModal';
import { MonthChooser } from '../choosers/MonthChooser';
import { ChooserBox, fieldName } from '../forms/FieldFrame';
import type { FieldEvents, FieldProps } from '../forms/fields';
import { useField, useFieldHandle } from '../forms/useField';

/** A month of a year. Screens hear of it as the moment at which its first day begins. */
export const MonthInput = observer((props: FieldProps<'monthInput'> & FieldEvents) => {
  const { id = '', name, placeHolder, model, filter, dateFormet = 'YYYY-MM-DD' } = props;
  const preset = toMonth(props.initialDateValue);
  const opensOn = toMonth(props.initialDate);
  const minimum = toMonth(props.minimumDate);
  const { field, setValue } = useField({
    id,
    model,
    seed: preset,
    empty: '',
    parse: (stored) => toMonth(stored) || undefined,
  });
  /** The month marked in the open sheet. */
  const [draft, setDraft] = useState<string>();

  // The effect learns from its dependencies that something changed, but not what, so the former
  // values are kept here. On mount they equal the current ones and nothing is emptied.
  const last = useRef({ preset, opensOn, minimum });
  useEffect(() => {
    const before = last.current;
    last.current = { preset, opensOn, minimum };
    // With a new preset the field is left alone, even if the start or minimum moved in the same
    // render. That move is already recorded in last and is not looked at again.
    if (preset !== before.preset) return;
    // A start that disappears counts as a move in a filter, but not in a form.
    const isMoved = opensOn !== before.opensOn && (filter || !!opensOn);
    // Year-first text sorts by date: '2025-03-01' is less than '2025-04-01', while an equal month
    // is kept. With no minimum the comparison is false.
    const isTooEarly = minimum !== before.minimum && field.value < minimum;
    if (field.value && (isMoved || isTooEarly)) setValue('');
  }, [preset, opensOn, minimum]);

  const getValue = () => {
    // Asking for the value also validates: an empty field gets its error here, unless it is a
    // filter.
    if (field.value) return formatDay(field.value, dateFormet);
    if (!filter) field.error = 'Please select a date';
    return undefined;
  };
  const control = useFieldHandle(id, { getValue, hasError: () => !!field.error }, props.handleRef);

  const submit = () => {
    // Undefined closes the sheet, while an empty text means open with no month marked. The
    // constant draft keeps its value for the rest of this call.
    setDraft(undefined);
    if (!draft) return;
    setValue(draft);
    props.onChange?.(dayToDate(draft));
    props.onChangeWithId?.(id, dayToDate(draft));
  };

  const label = fieldName(name, placeHolder);
  return (
    <>
      <ChooserBox
        ref={control}
        name={label}
        caption={props.TopHeaderTitleHide ? undefined : name}
        label={label}
        value={formatDay(field.value, props.showDateFormat ?? 'DD-MM-YYYY')}
        placeHolder={placeHolder}
        icon={Images.calender}
        active={draft !== undefined}
        locked={props.editable}
        waits={props.waits}
        filter={filter}
        error={field.error}
        onPress={() => setDraft(field.value)}
      />
      <CustomFilterModal
        isVisible={draft !== undefined}
        label={label}
        onCancelPress={() => setDraft(undefined)}
        onOkPress={submit}
      >
        <MonthChooser
          month={draft}
          opensOn={opensOn}
          minimum={minimum}
          maximum={toMonth(props.maximumDate)}
          onChoose={setDraft}
        />
      </CustomFilterModal>
    </>
  );
});
