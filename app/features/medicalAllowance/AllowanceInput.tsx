import { observable } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useImperativeHandle, useRef, useState } from 'react';
import type { FormHandle } from '../../components/common/forms/formHandle';
import { ModelForm } from '../../components/common/forms/ModelForm';
import { together } from '../../components/common/forms/useField';
import { asTick, type Envelope } from '../../core/answers';
import { showToast } from '../../core/Utils';
import { amountField, whole } from '../../workflow/approval/AmountInput';
import type { SupplementProps } from '../../workflow/approval/decision';
import { dayFrom2000 } from '../../workflow/requests/formFields';
import type { Json } from '../../workflow/requests/rows';

/** What a claim may be for: the key of its tick in the claim, and the box's label. */
const KINDS = [
  ['is_consultation', 'Consultation/Diet'],
  ['is_nursing', 'Nursing&Accommodation'],
  ['is_cost_medicine', 'Cost of Medicines'],
  ['is_injection', 'Injections/Medical Advice etc.'],
  ['is_xray', 'X-Ray, Pathological Test etc.'],
] as const;

export interface Allowance {
  /** The keys of the ticked kinds. */
  kinds: (typeof KINDS)[number][0][];
  amount: string;
  /** As YYYY-MM-DD. */
  effectiveDate: string;
}

interface Props extends SupplementProps {
  /** The amount's label. */
  label: string;
  /** The claim, with the amounts asked for and granted so far. */
  claim: Json;
  granted: unknown;
  send(allowance: Allowance): Promise<Envelope>;
}

/** What a manager settles in a medical claim, whatever the decision: its kinds, its date and its amount. */
export const AllowanceInput = observer(({ label, claim, granted, send, handleRef }: Props) => {
  const form = useRef<FormHandle>(null);
  const [entry] = useState(() => observable<Record<string, string>>({}));

  useImperativeHandle(handleRef, () => ({
    ...together(() => [form.current]),
    check() {
      form.current?.getForm();
      const { amount = '', effectiveDate = '' } = entry;
      // a text that is no amount counts as none
      const missing = !(whole(amount) >= 0) && `Please enter ${label}`;
      const tooMuch =
        whole(amount) > whole(claim.specialist_amount) && `${label} cannot be greater than  Amount Claimed`;
      if (tooMuch) showToast(tooMuch);
      form.current?.fields.input_amount?.setError?.(missing || tooMuch || '');
      const kinds = KINDS.map(([key]) => key).filter((key) => entry[key] === '1');
      return { before: () => send({ kinds, amount, effectiveDate }) };
    },
  }));

  return (
    <ModelForm
      inside="card"
      model={entry}
      fields={() => [
        ...KINDS.map(
          ([id, name]) => ({ id, type: 'checkbox', name, initialValue: asTick(claim[id]) }) as const,
        ),
        {
          ...dayFrom2000('effectiveDate', 'Effective Date *'),
          placeHolder: 'DD/MM/YYYY',
          initialDate: String(claim.effective_date ?? ''),
        },
        { ...amountField(label, granted), id: 'amount', type: 'input' },
      ]}
      handleRef={form}
    />
  );
});
