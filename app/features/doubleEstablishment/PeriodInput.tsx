import { observer } from 'mobx-react-lite';
import { useImperativeHandle, useRef } from 'react';
import { FromToDatePicker } from '../../components/common/fields/FromToDatePicker';
import type { FieldHandle } from '../../components/common/forms/fields';
import { together } from '../../components/common/forms/useField';
import type { Envelope } from '../../core/answers';
import type { SupplementProps } from '../../workflow/approval/decision';

/** Days as YYYY-MM-DD. */
export interface Period {
  from_date: string;
  to_date: string;
}

interface Props extends SupplementProps {
  from?: string;
  to?: string;
  send(period: Period): Promise<Envelope>;
}

/** Two dates that every decision needs, a rejection too. */
export const PeriodInput = observer((props: Props) => {
  const { from = 'Start Date', to = 'End Date', send, handleRef } = props;
  const field = useRef<FieldHandle>(null);

  useImperativeHandle(handleRef, () => ({
    ...together(() => [field.current]),
    check() {
      const period: Period = Object(field.current?.getValue());
      return { before: () => send(period) };
    },
  }));

  return (
    <FromToDatePicker
      fromKey="from_date"
      toKey="to_date"
      fromHeaderName={from}
      toHeaderName={to}
      handleRef={field}
    />
  );
});
