/*
 * Shows a date in a box and lets the user change it in a sheet with a month calendar. The open
 * sheet works on a draft: undefined means closed, an empty string means open with no day marked.
 * Taps change the draft and are reported through onChange and onChangeWithId; Submit alone writes
 * the draft to the field and calls onChangeDate. A form reads the result through the handle, in
 * the pattern of dateFormet.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Images } from '../../../assets/Images';
import { formatDay, toDay, today, toMonth } from '../../../core/dates';
import { CustomFilterModal } from '../choosers/CustomFilterModal';
import { MonthCalendar } from '../choosers/MonthCalendar';
import { ChooserBox, fieldName } from '../forms/FieldFrame';
import type { FieldEvents, FieldProps } from '../forms/fields';
import { useField, useFieldHandle } from '../forms/useField';

/** A date, chosen from a month calendar in a sheet. */
export const DateInput = observer((props: FieldProps<'dateInput'> & FieldEvents) => {
  const { id = '', name, placeHolder, model, filter, dateFormet = 'YYYY-MM-DD' } = props;
  const { field, setValue } = useField({
    id,
    model,
    seed: toDay(props.initialDate),
    empty: '',
    parse: (stored) => toDay(stored) || undefined,
  });
  /** The day marked in the open sheet. */
  const [draft, setDraft] = useState<string>();
  const mayStayEmpty = filter || props.isNotrequire;

  // Reading also validates: an empty field gets its message here, and hasError reports what the
  // last reading or tap left behind.
  const getValue = () => {
    if (field.value) return formatDay(field.value, dateFormet);
    field.error = mayStayEmpty ? '' : 'Please select date';
    return undefined;
  };
  const control = useFieldHandle(id, { getValue, hasError: () => !!field.error }, props.handleRef);

  const report = (day: string) => {
    props.onChange?.(day);
    props.onChangeWithId?.(id, day);
  };
  const mark = (day: string) => {
    field.error = '';
    // In an optional field a second tap on the marked day clears it, and the sheet stays open. The
    // screen hears of the empty day from onChangeDate on Submit, not from report.
    if (day === draft && mayStayEmpty) {
      setDraft('');
      return;
    }
    setDraft(day);
    report(day);
  };
  const cancel = () => {
    // the screen has heard of the days tapped, and must know that the old one stays
    if (field.value && field.value !== draft) report(field.value);
    setDraft(undefined);
  };
  const submit = () => {
    // Submit with nothing marked hands out and stores an empty string.
    const day = draft ?? '';
    props.onChangeDate?.(id, day);
    setValue(day);
    setDraft(undefined);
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
        showError={props.showError}
        onPress={() => setDraft(field.value)}
      />
      <CustomFilterModal
        isVisible={draft !== undefined}
        label={label}
        onCancelPress={cancel}
        onOkPress={submit}
      >
        <MonthCalendar
          day={draft ?? ''}
          minimum={filter ? undefined : props.minimumDate || toMonth(today())}
          maximum={props.maximumDate}
          onPress={mark}
        />
      </CustomFilterModal>
    </>
  );
});
