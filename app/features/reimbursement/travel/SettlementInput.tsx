import { observable } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useImperativeHandle, useRef, useState } from 'react';
import type { FormHandle } from '../../../components/common/forms/formHandle';
import { ModelForm } from '../../../components/common/forms/ModelForm';
import { together } from '../../../components/common/forms/useField';
import { slashDate } from '../../../core/dates';
import { useStores } from '../../../core/stores';
import { strings } from '../../../core/strings';
import { showToast } from '../../../core/Utils';
import { ServiceEnum } from '../../../services/ServiceEnum';
import { amountField, amountProblem } from '../../../workflow/approval/AmountInput';
import { isGrant, type SupplementProps } from '../../../workflow/approval/decision';
import { dayFrom2000, digits, numeric, optional } from '../../../workflow/requests/formFields';

const amount = {
  label: 'Amount Approved ',
  max: 'net_amount',
  tooMuch: 'Amount Approved cannot be greater than Net Amount',
};

/** What a manager settles in a travel claim, whatever the decision: the amount, the advance and its entry in the books. */
export const SettlementInput = observer(({ row, handleRef }: SupplementProps) => {
  const { GlobalStore } = useStores();
  const { details = {}, id } = row;
  const form = useRef<FormHandle>(null);
  const [entry] = useState(() =>
    observable({
      amount_approved: '',
      ta_advance: '',
      adjusted_entry: undefined as string | undefined,
      date_dated: '',
      effective_date: '',
    }),
  );

  useImperativeHandle(handleRef, () => ({
    ...together(() => [form.current]),
    check(action) {
      const { amount_approved, ta_advance, adjusted_entry = 0, date_dated, effective_date } = entry;
      form.current?.getForm();
      const problem = isGrant(action) && amountProblem(amount, amount_approved, details);
      form.current?.fields.input_amount_approved?.setError?.(problem || '');
      if (!ta_advance || !date_dated || !effective_date)
        showToast(strings.CommonMessages.FillMandatoryFields);
      const body = {
        id,
        amount_approved: amount_approved || undefined,
        ta_advance,
        adjusted_entry,
        date_dated: slashDate(date_dated),
        effective_date: slashDate(effective_date),
      };
      return { before: () => GlobalStore.call('patch', `${ServiceEnum.TravelAllowance}/${id}`, body) };
    },
  }));

  return (
    <ModelForm
      inside="card"
      model={entry}
      fields={() => [
        { ...amountField(amount.label, details.amount_approved), id: 'amount_approved', type: 'input' },
        { ...numeric('ta_advance', 'Advance Of T.A Of Rs *', 'Advance Of T.A Of Rs'), maxLength: 6 },
        optional({
          ...digits('adjusted_entry', 'Adjusted Vid Journal Entry No.', 'Adjusted Vid Journal Entry No.'),
          maxLength: 6,
        }),
        dayFrom2000('date_dated', 'Dated On *'),
        dayFrom2000('effective_date', 'Effective Date *'),
      ]}
      handleRef={form}
    />
  );
});
