import { observable } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useImperativeHandle, useRef, useState } from 'react';
import type { FieldOf } from '../../../components/common/forms/fields';
import type { FormHandle } from '../../../components/common/forms/formHandle';
import { ModelForm } from '../../../components/common/forms/ModelForm';
import { asList, GENERIC_FAILURE, isYes } from '../../../core/answers';
import { useStores } from '../../../core/stores';
import { strings } from '../../../core/strings';
import { calculateOTAAmount } from '../../../core/Utils';
import { ServiceEnum } from '../../../services/ServiceEnum';
import { isGrant, type SupplementProps } from '../../../workflow/approval/decision';
import { lockedIf, time } from '../../../workflow/requests/formFields';
import { minutesOf } from './hours';
import type { StoredDay } from './OtaReimbursementDetailsModel';

/** What a reviewer certifies; the approver sees it. */
const REVIEWED = {
  entries_made:
    'Necessary entries have been made in the overtime allowance register maintained for the purpose.',
  period_checked:
    'The period for which OTA are claimed in this bill have been checked with initial records and found correct.',
  actual_earned: 'The person from which OTA are claimed in the bill have actual earned by working overtime.',
};

/** What an approver certifies. */
const APPROVED = {
  is_rate_correct: 'The overtime allowance is claimed at the rates Sanctioned by Competent Authority',
  is_incometax_applied:
    'The OTA have been taken into account in calculating the Income Tax due from the employee noted in this bill',
};

const boxes = (certificates: Record<string, string>): FieldOf<'checkbox'>[] =>
  Object.entries(certificates).map(([id, name]) => ({ id, type: 'checkbox', name }));

/** Hours and minutes, as they are typed where a claim has a day or more. */
const isTime = (hours: string) => /^\d+:[0-5]\d$/.test(hours);

/** The hours of a claim that a manager admits, with what the manager certifies. */
export const HoursInput = observer(({ row, role, handleRef }: SupplementProps) => {
  const { GlobalStore } = useStores();
  const details = Object(row.details);
  const days: StoredDay[] = asList(details.requestDetail);
  const rate = Number(days[0]?.ota_rate_per_hour);
  const claimed = days.reduce((sum, { ota_hour }) => sum + minutesOf(ota_hour), 0);
  // the chooser is for times of day
  const isTyped = claimed >= 24 * 60;
  const isApprover = role === 'approver';
  const form = useRef<FormHandle>(null);
  const [ticks] = useState(() => observable<Record<string, string>>({}));
  const [admitted] = useState(() =>
    observable({
      hours: '',
      problem: '',
      /** The hours without the blanks that may be typed around them. */
      get time() {
        return this.hours.trim();
      },
    }),
  );

  const problemOf = (hours: string) => {
    if (!isTime(hours)) return 'Please enter the hours as HH:MM';
    if (minutesOf(hours) > claimed) return strings.Reimbursement.otaReimbursement.otaMessage;
    // hours without a rate have no amount
    return rate ? '' : GENERIC_FAILURE;
  };

  useImperativeHandle(handleRef, () => ({
    hasError: () => !!admitted.problem,
    focus: () => form.current?.fields.input_hours?.focus?.(),
    check(action) {
      if (!isGrant(action)) admitted.problem = '';
      else if (admitted.time) admitted.problem = problemOf(admitted.time);
      else admitted.problem ||= strings.CommonMessages.FillMandatoryFields;
      if (!isGrant(action) || admitted.problem) return {};
      const certified = Object.keys(isApprover ? APPROVED : REVIEWED).map((key) => [key, ticks[key] === '1']);
      const body = {
        id: row.id,
        admissible_ota_hours: admitted.time.replace(/^0/, '').replace(':', '.'),
        ota_amount: calculateOTAAmount(admitted.time, rate),
        ...Object.fromEntries(certified),
        ...(isApprover && { checked_payment: true }),
      };
      // the service spells it so
      const path = `${ServiceEnum.otaReimbursement}/${isApprover ? 'approver' : 'reviwer'}/${row.id}`;
      return { before: () => GlobalStore.call('put', path, body) };
    },
  }));

  const checkHours = () => {
    // nothing is wrong yet with what is still being typed
    admitted.problem = isTime(admitted.time) ? problemOf(admitted.time) : '';
    if (admitted.problem && !isTyped) admitted.hours = '';
  };
  const label = 'Hours Of OTA (HH:SS)';
  const errorMessage = admitted.problem;
  return (
    <>
      <ModelForm
        inside="card"
        model={ticks}
        fields={() => [
          ...boxes(REVIEWED).map((box) =>
            lockedIf(isApprover, { ...box, initialValue: isApprover && isYes(details[box.id]) }),
          ),
          ...(isApprover ? boxes(APPROVED) : []),
        ]}
      />
      <ModelForm
        inside="card"
        model={admitted}
        handleRef={form}
        fields={() => [
          isTyped
            ? { id: 'hours', type: 'input', placeHolder: label, errorMessage }
            : { ...time('hours', label), name: 'Hours Of OTA', format: 'HH:mm', errorMessage },
          isTime(admitted.time) &&
            !errorMessage && {
              id: 'amount',
              type: 'input',
              headerName: `OTA Amount ${calculateOTAAmount(admitted.time, rate)}`,
              isInputHide: true,
            },
        ]}
        onChangeWithId={checkHours}
      />
    </>
  );
});
