/*
 * Holds a day as text and lets the user change it in one of three ways: the platform's own dialog,
 * a wheel in a sheet or a calendar in a sheet. All three end in choose, which closes the chooser,
 * tells the screen and stores the day. The draft both marks the day and shows that a chooser is
 * open, so each way out has to go through close.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Images } from '../../../assets/Images';
import { dayToDate, formatDay, toDay, today } from '../../../core/dates';
import { openChooser, Wheel } from '../../../platform/dateTimeChooser';
import { CustomFilterModal } from '../choosers/CustomFilterModal';
import { MonthCalendar } from '../choosers/MonthCalendar';
import { ChooserBox, fieldName } from '../forms/FieldFrame';
import type { FieldEvents, FieldProps } from '../forms/fields';
import { useField, useFieldHandle } from '../forms/useField';

type Props = FieldProps<'naitveDateInput'> & Pick<FieldEvents, 'onChange'>;

/** A date, chosen with the phone's own date chooser; the browser shows the calendar. It is never locked. */
export const NativeDateInput = observer((props: Props) => {
  // Without a minimum the current moment is used, so the choosers are limited to today and later.
  const { id, model, placeHolder, filter, minimumDate = new Date(), maximumDate } = props;
  const { field, setValue } = useField({
    id,
    model,
    seed: toDay(props.initialDate),
    empty: '',
    parse: (stored) => toDay(stored) || undefined,
  });
  /** The day marked in the open chooser. */
  const [draft, setDraft] = useState<string>();
  const [isMissing, setMissing] = useState(false);
  const control = useFieldHandle(
    id,
    {
      // Asking for the value is what turns the missing mark on or, once there is a day, off.
      getValue: () => {
        setMissing(!field.value);
        return formatDay(field.value, props.dateFormet ?? 'YYYY-MM-DD') || undefined;
      },
      // An empty field is no error until its value has been asked for, and closing the chooser
      // resets that.
      hasError: () => !field.value && isMissing,
    },
    props.handleRef,
  );

  const close = () => {
    setDraft(undefined);
    setMissing(false);
  };
  const choose = (day: string) => {
    close();
    // OK on a calendar without a marked day arrives here as an empty text: the chooser closes and
    // the old day stays.
    if (!day) return;
    // The screen is told before the day is stored, so a handler that reads the field still finds
    // the former one.
    props.onChange?.(dayToDate(day));
    setValue(day);
  };
  const open = () => {
    const start = field.value || today();
    // a wheel always stands on a day, a calendar can open without one
    setDraft(openChooser || Wheel ? start : field.value);
    // Where the platform has no dialog this call is skipped, and the sheet below opens because
    // draft is set.
    openChooser?.({
      mode: 'date',
      value: dayToDate(start),
      minimumDate,
      maximumDate,
      onChoose: (date) => choose(toDay(date)),
      onDismiss: close,
    });
  };

  const label = fieldName(placeHolder);
  return (
    <>
      <ChooserBox
        ref={control}
        name={label}
        label={label}
        value={formatDay(field.value, 'DD-MM-YYYY')}
        placeHolder={placeHolder}
        icon={Images.calender}
        active={draft !== undefined}
        filter={filter}
        isMissing={isMissing}
        errorMessage={isMissing && !filter ? `Please enter ${label}` : undefined}
        onPress={open}
      />
      <CustomFilterModal
        isVisible={draft !== undefined && !openChooser}
        label={label}
        onCancelPress={close}
        onOkPress={() => choose(draft ?? '')}
      >
        {Wheel ? (
          <Wheel
            mode="date"
            value={dayToDate(draft || today())}
            minimumDate={minimumDate}
            maximumDate={maximumDate}
            onChange={(date) => setDraft(toDay(date))}
          />
        ) : (
          <MonthCalendar
            day={draft ?? ''}
            minimum={toDay(minimumDate)}
            maximum={toDay(maximumDate)}
            onPress={setDraft}
          />
        )}
      </CustomFilterModal>
    </>
  );
});
