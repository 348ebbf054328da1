import { observer } from 'mobx-react-lite';
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Checkbox } from '../../components/common/fields/Checkbox';
import { DateInput } from '../../components/common/fields/DateInput';
import type { FieldHandle } from '../../components/common/forms/fields';
import type { Envelope } from '../../core/answers';
import { spacing } from '../../core/theme';
import { showToast } from '../../core/Utils';
import { AmountField, whole } from '../../workflow/approval/AmountInput';
import type { SupplementProps } from '../../workflow/approval/decision';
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
  const fields = useRef<Record<string, FieldHandle | null>>({}).current;
  const keep = (name: string) => (handle: FieldHandle | null) => {
    fields[name] = handle;
  };

  useEffect(() => {
    handleRef(() => {
      const effectiveDate = fields.date?.getValue();
      const amount = fields.amount?.getValue();
      // a text that is no amount counts as none
      if (!(whole(amount) >= 0)) {
        fields.amount?.setError?.(`Please enter ${label}`);
        return false;
      }
      if (!effectiveDate) return false;
      if (whole(amount) > whole(claim.specialist_amount)) {
        showToast(`${label} cannot be greater than  Amount Claimed`);
        return false;
      }
      const kinds = KINDS.map(([key]) => key).filter((key) => fields[key]?.getValue());
      return {
        before: () => send({ kinds, amount: String(amount), effectiveDate: String(effectiveDate) }),
      };
    });
  });

  return (
    <>
      <View style={styles.kinds}>
        {KINDS.map(([key, name]) => (
          <Checkbox key={key} name={name} initialValue={String(claim[key])} handleRef={keep(key)} />
        ))}
      </View>
      <DateInput
        name="Effective Date *"
        placeHolder="DD/MM/YYYY"
        require
        minimumDate="2000-01-01"
        maximumDate="2050-01-01"
        initialDate={String(claim.effective_date ?? '')}
        handleRef={keep('date')}
      />
      <AmountField label={label} initialValue={granted} handleRef={keep('amount')} />
    </>
  );
});

const styles = StyleSheet.create({
  kinds: { columnGap: spacing[4], flexDirection: 'row', flexWrap: 'wrap', paddingTop: spacing[3] },
});
