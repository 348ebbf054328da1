import { observer } from 'mobx-react-lite';
import { useImperativeHandle, useRef } from 'react';
import { FloatingLabelInput } from '../../components/common/fields/FloatingLabelInput';
import type { FieldHandle, FieldProps } from '../../components/common/forms/fields';
import { together } from '../../components/common/forms/useField';
import type { Envelope } from '../../core/answers';
import { useStores } from '../../core/stores';
import type { RootStore } from '../../RootStore';
import type { Json, RequestRow } from '../requests/rows';
import { isGrant, type SupplementProps } from './decision';

/** An amount, or a number of days, that the manager grants. */
export interface AmountDescription {
  label: string;
  /** The keys of the request's details that hold the amount granted so far and the amount asked for. */
  from: string;
  max: string;
  /** The message above the maximum, where it is not the common one. */
  tooMuch?: string;
  send(stores: RootStore, row: RequestRow, amount: string): Promise<Envelope>;
}

/**
 * The amount of most claims: it is kept under one key, by which the claim's own service takes it. An empty one is
 * not sent.
 */
export const sanctionedAmount = (
  service: string,
  max: string,
  label = 'Amount Sanctioned',
  key = 'amount_sanctioned',
): AmountDescription => ({
  label,
  from: key,
  max,
  send: ({ GlobalStore }, { id }, amount) =>
    GlobalStore.call('patch', `${service}/${id}`, { id, [key]: amount || undefined }),
});

/** The message that an amount deserves, if any. */
export function amountProblem(
  { label, max, tooMuch }: Pick<AmountDescription, 'label' | 'max' | 'tooMuch'>,
  text: string,
  details: Json,
): string | undefined {
  if (Number.isNaN(whole(text))) return `Please enter ${label}`;
  if (whole(text) <= 0) return `${label} can't be zero`;
  if (whole(text) > whole(details[max])) {
    return tooMuch ?? `${label} cannot be greater than  Total Amount`;
  }
  return undefined;
}

export const AmountInput = observer(
  ({ row, amount, handleRef }: SupplementProps & { amount: AmountDescription }) => {
    const stores = useStores();
    const field = useRef<FieldHandle>(null);
    const { details = {} } = row;

    useImperativeHandle(handleRef, () => ({
      ...together(() => [field.current]),
      check(action) {
        const text = String(field.current?.getValue() ?? '');
        field.current?.setError?.((isGrant(action) && amountProblem(amount, text, details)) || '');
        return { before: () => amount.send(stores, row, text) };
      },
    }));

    return <FloatingLabelInput {...amountField(amount.label, details[amount.from])} handleRef={field} />;
  },
);

/** The field for an amount granted. Whoever draws it tells what is wrong with the amount. */
export const amountField = (label: string, granted: unknown): FieldProps<'input'> => ({
  headerName: `${label} *`,
  placeHolder: label,
  initialValue: String(granted ?? ''),
  keyboardType: 'numeric',
  isNumber: true,
  maxLength: 6,
  isNotrequire: true,
});

/** Amounts are compared as whole numbers, read from the start of their text. */
export const whole = (value: unknown) => Number.parseInt(String(value), 10);
