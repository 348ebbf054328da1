import { observer } from 'mobx-react-lite';
import { useEffect, useRef, useState } from 'react';
import { readBound, writeBound } from '../../../core/bound';
import { toDay } from '../../../core/dates';
import type { FieldEvents, FieldHandle, FieldProps } from '../forms/fields';
import { SideBySide } from '../forms/SideBySide';
import { FieldRegistry, together, useField, useFieldHandle } from '../forms/useField';
import { DateInput } from './DateInput';

type Props = FieldProps<'from_to_date'> & FieldEvents;

/**
 * Two dates side by side. To is never before From: the day chosen for one limits the other. A stored To limits
 * nothing, for the whole range may move to later days; it goes when From comes to lie behind it.
 */
export const FromToDatePicker = observer((props: Props) => {
  const { id, model, fromKey = '', toKey = '', filter } = props;
  const from = useEnd(props, 'selectedFromDate');
  const to = useEnd(props, 'selectedToDate');
  const [lastTo, setLastTo] = useState('');
  useEffect(() => {
    // an id that is the key of an end holds that day alone
    if (id === fromKey || id === toKey || (from.day === from.stored && to.day === to.stored)) return;
    writeBound(model, id, { selectedFromDate: from.day, selectedToDate: to.day });
  }, [from.day, to.day]);
  useFieldHandle(
    id,
    {
      getValue: () => ({
        [fromKey]: from.handle.current?.getValue(),
        [toKey]: to.handle.current?.getValue(),
      }),
      ...together(() => [from.handle.current, to.handle.current]),
    },
    props.handleRef,
  );

  const fromCaption = filter ? 'From' : props.fromName ? 'From Date *' : props.fromHeaderName;
  const toCaption = filter ? 'To' : props.toName ? 'To Date *' : props.toHeaderName;
  const shared = { ...props, model: undefined, onChange: undefined };
  return (
    // the halves answer to the range, not to the form
    <FieldRegistry.Provider value={undefined}>
      <SideBySide>
        <DateInput
          {...shared}
          id="hiddenId"
          name={fromCaption || 'From'}
          TopHeaderTitleHide={!fromCaption}
          placeHolder={filter ? 'dd/mm/yyyy' : 'From'}
          initialDate={from.day}
          minimumDate={props.toMinimumDate || '1955-02-01'}
          maximumDate={to.day === lastTo ? lastTo : undefined}
          onChangeDate={(half, day) => {
            from.choose(day);
            if (to.day && day > to.day) to.choose('');
            props.onChangeDate?.(half, day, 'for_date');
          }}
          handleRef={from.handle}
        />
        <DateInput
          {...shared}
          id="hiddenId1"
          name={toCaption || 'To'}
          TopHeaderTitleHide={!toCaption}
          placeHolder={filter ? 'dd/mm/yyyy' : 'To'}
          initialDate={to.day}
          minimumDate={from.day}
          maximumDate={props.toMaxDate}
          onChangeDate={(half, day) => {
            to.choose(day);
            setLastTo(day);
            props.onChangeDate?.(half, day, 'to_date');
          }}
          handleRef={to.handle}
        />
      </SideBySide>
    </FieldRegistry.Provider>
  );
});

/** One end of the range. The model holds it under a key of its own, and in the record of both ends. */
function useEnd({ id, model, ...props }: Props, end: 'selectedFromDate' | 'selectedToDate') {
  const record = readBound(model, id);
  const stored = toDay(typeof record === 'object' && record ? Reflect.get(record, end) : undefined);
  const { field, setValue } = useField({
    id: end === 'selectedFromDate' ? props.fromKey : props.toKey,
    model,
    seed: stored || toDay(props[end]),
    empty: '',
    parse: (day) => toDay(day) || undefined,
  });
  return { day: field.value, stored, choose: setValue, handle: useRef<FieldHandle>(null) };
}
