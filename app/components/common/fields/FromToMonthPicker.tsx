/*
 * Renders two month fields and presents them to the form as one field, whose value is an object
 * with the entries fromKey and toKey. A month chosen in the first goes into chosenFrom, which
 * unlocks the second and, where no prop sets them, supplies its opening month and its limits. Each
 * half binds to the model under its own key, while the screen hears of both under the id of the
 * range.
 */
import { useRef, useState } from 'react';
import { readBound } from '../../../core/bound';
import { dayToDate, toMonth } from '../../../core/dates';
import type { FieldEvents, FieldHandle, FieldProps } from '../forms/fields';
import { SideBySide } from '../forms/SideBySide';
import { FieldRegistry, together, useFieldHandle } from '../forms/useField';
import { MonthInput } from './MonthInput';

type Props = FieldProps<'from_to_month'> & FieldEvents;

/**
 * Month index 11 is December, so any day of May 2024 gives 1 December 2024 and a range stays
 * within one year by default.
 */
const lastMonthOf = (day: Date) => new Date(day.getFullYear(), 11, 1);

/** Two months side by side. To opens once From has been chosen, now or in what the model holds. */
export function FromToMonthPicker(props: Props) {
  const { id = '', fromKey = '', toKey = '', filter, toInitialDate } = props;
  // Read on mount and not again: a From that reaches the model later does not open To, and neither
  // does forPeriod.
  const [chosenFrom, setChosenFrom] = useState(() => {
    const held = toMonth(readBound(props.model, fromKey));
    return held ? dayToDate(held) : undefined;
  });
  const from = useRef<FieldHandle>(null);
  const to = useRef<FieldHandle>(null);
  useFieldHandle(
    id,
    {
      // Both halves are asked even if the first is empty, so each can show its own error.
      getValue: () => ({ [fromKey]: from.current?.getValue(), [toKey]: to.current?.getValue() }),
      ...together(() => [from.current, to.current]),
    },
    props.handleRef,
  );
  const shared = {
    ...props,
    TopHeaderTitleHide: !filter,
    onChangeWithId: (_half: string, month: unknown) => props.onChangeWithId?.(id, month),
  };
  return (
    // the halves answer to the range, not to the form
    <FieldRegistry.Provider value={undefined}>
      <SideBySide>
        <MonthInput
          {...shared}
          id={fromKey}
          name="From"
          placeHolder={props.placeHolderTo ?? 'From Month/Year'}
          initialDate={toInitialDate}
          initialDateValue={props.forPeriod}
          minimumDate={props.toMinimumDate ?? new Date(1990, 5, 1)}
          maximumDate={props.toMaximumDate ?? lastMonthOf(new Date())}
          onChange={(month) => {
            if (!(month instanceof Date)) return;
            // The first half uses the callback, placeholder and limits with To in their names, and
            // the second half those with From.
            props.onChangeTo?.(month);
            // The redraw moves the start and minimum of To, and MonthInput may then empty it.
            // Without toInitialDate each new From empties To; with a fixed one, From May 2024
            // drops a To of April 2024, but From March keeps it.
            setChosenFrom(month);
          }}
          handleRef={from}
        />
        <MonthInput
          {...shared}
          id={toKey}
          name="To"
          placeHolder={props.placeHolderFrom ?? 'To Month/Year'}
          editable={props.editable || !chosenFrom}
          waits={!props.editable}
          initialDate={toInitialDate ?? chosenFrom}
          initialDateValue={props.toPeriod}
          minimumDate={props.fromMinimumDate ?? chosenFrom ?? new Date(1990, 0, 1)}
          maximumDate={props.fromMaximumDate ?? lastMonthOf(chosenFrom ?? new Date())}
          onChange={(month) => {
            if (month instanceof Date) props.onChangeFrom?.(month);
          }}
          handleRef={to}
        />
      </SideBySide>
    </FieldRegistry.Provider>
  );
}
