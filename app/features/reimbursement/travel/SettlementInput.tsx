import { observable } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useEffect, useRef, useState } from 'react';
import type { FieldHandle } from '../../../components/common/forms/fields';
import type { FormHandle } from '../../../components/common/forms/formHandle';
import { ModelForm } from '../../../components/common/forms/ModelForm';
import { slashDate } from '../../../core/dates';
import { useStores } from '../../../core/stores';
import { strings } from '../../../core/strings';
import { showToast } from '../../../core/Utils';
import { ServiceEnum } from '../../../services/ServiceEnum';
import { AmountField, amountProblem } from '../../../workflow/approval/AmountInput';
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
  const amountField = useRef<FieldHandle>(null);
  const form = useRef<FormHandle>(null);
  const [entry] = useState(() =>
    observable({
      ta_advance: '',
      adjusted_entry: undefined as string | undefined,
      date_dated: '',
      effective_date: '',
    }),
  );

  useEffect(() => {
    handleRef((action, hasRemarks) => {
      const approved = String(amountField.current?.getValue() ?? '');
      const problem = hasRemarks && isGrant(action) && amountProblem(amount, approved, details);
      if (problem) amountField.current?.setError?.(problem);
      const { ta_advance, adjusted_entry = 0, date_dated, effective_date } = entry;
      const isComplete = !!ta_advance && !!date_dated && !!effective_date;
      if (!isComplete) {
        form.current?.getForm();
        showToast(strings.CommonMessages.FillMandatoryFields);
      }
      if (problem || !isComplete) return false;
      const body = {
        id,
        amount_approved: approved || undefined,
        ta_advance,
        adjusted_entry,
        date_dated: slashDate(date_dated),
        effective_date: slashDate(effective_date),
      };
      return { before: () => GlobalStore.call('patch', `${ServiceEnum.TravelAllowance}/${id}`, body) };
    });
  });

  return (
    <>
      <AmountField label={amount.label} initialValue={details.amount_approved} handleRef={amountField} />
      <ModelForm
        inside="card"
        model={entry}
        fields={() => [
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
    </>
  );
});
