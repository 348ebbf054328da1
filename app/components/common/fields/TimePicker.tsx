/*
 * Keeps a time of day as HH:mm text and lets the user change it in one of three ways: the phone's
 * dialog, a wheel, or two boxes. Opening puts a starting time into `draft`, and that being defined
 * is what makes the chooser count as open. The ways of confirming meet in `choose`, which closes
 * the chooser, stores the time and tells the host. Dismissing just drops the draft, so the field
 * keeps its former time.
 */
import dayjs from 'dayjs';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Images } from '../../../assets/Images';
import { writeBound } from '../../../core/bound';
import { timeToDate, toTime } from '../../../core/dates';
import { openChooser, Wheel } from '../../../platform/dateTimeChooser';
import { CustomFilterModal } from '../choosers/CustomFilterModal';
import { TimeBoxes } from '../choosers/TimeBoxes';
import { ChooserBox, fieldName } from '../forms/FieldFrame';
import type { FieldEvents, FieldProps } from '../forms/fields';
import { useField, useFieldHandle } from '../forms/useField';

/** A time of day, chosen with the phone's own 24-hour chooser; the browser shows two boxes to type in. */
export const TimePicker = observer((props: FieldProps<'timeInput'> & FieldEvents) => {
  const { id = '', name, placeHolder, model, locale, require = false } = props;
  const { field, setValue } = useField({
    id,
    model,
    seed: toTime(props.initialDate),
    empty: '',
    // A stored value that yields no time is passed on as undefined, not as an empty text.
    parse: (stored) => toTime(stored) || undefined,
  });
  /** The time in the open chooser. */
  const [draft, setDraft] = useState<string>();

  // An optional field without a time gets a single blank as its error. `hasError` trims it, so it
  // does not count as an error, and no message is shown unless the field is required.
  const getValue = () => {
    if (field.value) return field.value;
    field.error = require ? `Please enter ${name ?? ''}` : ' ';
    return undefined;
  };
  const control = useFieldHandle(
    id,
    {
      getValue,
      // Sets the time from outside and writes it to the model, but does not call `onChangeWithId`.
      // An existing error stays.
      setValue: (value) => {
        field.value = toTime(value);
        writeBound(model, id, field.value);
      },
      setError: (text) => {
        field.error = text;
      },
      hasError: () => require && !!field.error.trim(),
    },
    props.handleRef,
  );

  const choose = (time: string) => {
    setDraft(undefined);
    setValue(time);
    props.onChangeWithId?.(id, timeToDate(time));
  };
  // Starts from the field's time, or from the present time when it is empty. The draft is set for
  // the phone's dialog too, since it also marks the box as active.
  const open = () => {
    const start = field.value || toTime(new Date());
    field.error = '';
    setDraft(start);
    openChooser?.({
      mode: 'time',
      value: timeToDate(start),
      onChoose: (time) => choose(toTime(time)),
      onDismiss: () => setDraft(undefined),
    });
  };
  // A half-typed time gives an empty text, and nothing happens: the chooser stays open and the
  // draft is kept.
  const submit = () => {
    const time = toTime(draft);
    if (time) choose(time);
  };

  const label = fieldName(placeHolder, name, 'Time');
  // An empty field skips the formatting, so no date is made from an empty text. With the default
  // pattern 14:05 is shown as "02:05 pm". The modal stays hidden where the platform has its own
  // dialog.
  return (
    <>
      <ChooserBox
        ref={control}
        name={label}
        label={label}
        value={field.value && dayjs(timeToDate(field.value)).format(props.format ?? 'hh:mm a')}
        placeHolder={placeHolder}
        icon={Images.clock}
        active={draft !== undefined}
        locked={props.editable}
        waits={props.waits}
        filter={props.filter}
        error={field.error}
        errorMessage={props.errorMessage}
        showError={require}
        onPress={open}
      />
      <CustomFilterModal
        isVisible={draft !== undefined && !openChooser}
        label={label}
        onCancelPress={() => setDraft(undefined)}
        onOkPress={submit}
      >
        {Wheel ? (
          <Wheel
            mode="time"
            value={timeToDate(toTime(draft))}
            locale={locale}
            onChange={(time) => setDraft(toTime(time))}
          />
        ) : (
          <TimeBoxes time={draft ?? ''} onChange={setDraft} />
        )}
      </CustomFilterModal>
    </>
  );
});
