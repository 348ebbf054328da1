import type { FieldDescriptor, FieldList, FieldOf } from '../../components/common/forms/fields';
import { isYes } from '../../core/answers';
import { ProcessId } from '../../core/constants';
import { useStores } from '../../core/stores';
import { strings } from '../../core/strings';
import { ServiceEnum } from '../../services/ServiceEnum';
import type { SupplementProps } from '../../workflow/approval/decision';
import { type CellOf, cell, dateCell, rowCell, statusCell } from '../../workflow/requests/cells';
import { choice, date, lockedIf, numeric, text } from '../../workflow/requests/formFields';
import { requestScreens } from '../../workflow/requests/RequestScreens';
import { CasteInput } from './CasteInput';
import { CpfClaimDetails } from './CpfClaimDetails';

const { Cpf } = strings;

const NOTE = `1. Purposes of a CPF part final withdrawal or temporary advance, and the documents that each needs:
- Housing purposes: none
- Marriage: none
- Withdrawal of 90% of the balance one year before retirement: none
- Temporary advance: pay slip
2. Income tax (TDS) is deducted when the service is less than 5 years (60 months).
3. Documents to upload before submitting: UAN KYC, pay slip of the current month, CPF slip.`;

const fields = (claim: CpfClaimDetails): FieldList => {
  const known = (id: keyof CpfClaimDetails, name: string, placeHolder = name): FieldOf<'input'> => ({
    ...text(id, name, placeHolder),
    editable: true,
    isNotrequire: true,
    errorMessage: claim[id] ? undefined : 'This feild is required .',
  });
  const formerAdvance = (id: string, name: string, placeHolder: string): FieldDescriptor => ({
    ...text(id, name, placeHolder),
    editable: true,
    isNotrequire: true,
  });
  const day = (id: string, name: string) => ({ ...date(id, name), editable: true, isNotrequire: true });
  const pan = known(
    'pan_card',
    'Permanent Account Number(PAN)\n(Only In Case Of Service Less Than 5yrs) *',
    'Permanent Account Number(PAN)',
  );
  return [
    choice('is_tenure', 'Tenure Transfer'),
    choice('claim_type_id', 'Claim Applied For'),
    known('member_name', 'Name Of The Member', 'Name of the member'),
    known('designation_posting', 'Designation & Place Of Posting'),
    text('father_name', "Father's Name/Husband's Name *", "Father's Name/Husband's Name"),
    day('dob', 'Date Of Birth'),
    known('basic_pay', 'Basic Pay'),
    known('cpf', 'CPF Account Number'),
    known('UAN', 'Universal Account Number (UAN)'),
    known('mobile_no', 'Mobile Number'),
    known('aadhar_no', 'Aadhaar Number'),
    day('doj', 'Date Of Joining The QEB'),
    day('retirement_date', 'Retirement/Date Of Leaving Service'),
    claim.isShortService ? pan : { ...pan, errorMessage: undefined },
    choice('purpose_cpf_withdraw_id', 'Purpose Of CPF Part Withdrawal/Temporary Advance *'),
    lockedIf(!claim.hasOtherPurpose, {
      ...text('other_purpose', 'Other Purpose', 'Other Purpose'),
      isNotrequire: !claim.hasOtherPurpose,
    }),
    numeric('amount', 'Amount *', 'Amount'),
    formerAdvance(
      'installment',
      'No. Of Installments In Which Advance Is To Be Recovered',
      'No. Of Installments',
    ),
    choice('temp_advance', 'Temporary Advance Last Drawn, If Any *'),
    formerAdvance('advance_amount', 'Amount Of Advance *', 'Amount Of Advance'),
    formerAdvance('amount_repaid', 'Amount Re-Paid *', 'Amount Re-Paid'),
    formerAdvance('balance_amount', 'Balance Outstanding *', 'Balance Outstanding'),
    {
      ...numeric(
        'amount_previously',
        'Amount Of 90% Part Final Drawn Previously Before Retirement, If Any',
        'Amount of advance',
      ),
      maxLength: 20,
      isNotrequire: true,
    },
    { id: 'attachments', type: 'attachment', ErrorNotRequired: true },
    {
      id: 'declared_not_employed',
      type: 'checkbox',
      name: 'The member hereby declares that he has not been employed for two months.',
    },
    {
      id: 'declared_liable',
      type: 'checkbox',
      name: 'In case the amount is used for any purpose other than stated above, I am liable to return the entire amont with penal interest.',
    },
    {
      id: 'certified_true',
      type: 'checkbox',
      name: 'Certified that the particulars are true to the best of my knowledge.',
    },
    { id: 'note', type: 'input', isInputHide: true, isHeader: true, isHeaderText: 'NOTE:', headerName: NOTE },
  ];
};

const claimType = cell('Claim Applied For', ({ details }) => Object(details?.cpf_claim_type).claim_type_name);
const purpose = cell(
  'Purpose Of CPF Part Withdrawal',
  ({ details }) => Object(details?.purpose_of_cpf_withdraw).cpf_withdraw_reason,
);
const amount = cell('Amount', 'amount');

/** Shown once a manager has answered. */
const casteDispute: CellOf = (row) => {
  const { caste_certificate_verified: answer } = row.raw;
  return answer == null ? undefined : cell(Cpf.any_caste, () => (isYes(answer) ? 'Yes' : 'No'))(row);
};

const CasteDispute = (props: SupplementProps) => {
  const { GlobalStore } = useStores();
  const { id, raw } = props.row;
  const path = `${ServiceEnum.cpfRequestCasteCertificateVerified}/${id}`;
  return (
    <CasteInput
      {...props}
      answer={Number(isYes(raw.caste_certificate_verified))}
      send={(caste_certificate_verified) => GlobalStore.call('put', path, { caste_certificate_verified })}
    />
  );
};

export const [CpfClaimScreen, CpfClaimMssScreen, CpfClaimFormScreen] = requestScreens({
  workflow: 'cpfClaim',
  process: ProcessId.cpfClaim,
  title: Cpf.title,
  routes: { own: 'cpfClaim', form: 'cpfClaimApply' },
  own: ({ CpfStore }) => CpfStore.cpfClaimData,
  waiting: ({ CpfStore }) => CpfStore.cpfClaimDataMss,
  addsNone: true,
  card: {
    own: [claimType, purpose, amount],
    waiting: [
      rowCell('CPF', 'cpf'),
      rowCell('Basic Pay', 'basic_pay'),
      rowCell('Designation', 'designation_posting'),
      claimType,
      cell('PAN', 'pan_card'),
      dateCell('Retirement', 'retirement_date'),
      purpose,
      cell('Aadhaar Number', 'aadhar_no'),
      amount,
      statusCell,
      casteDispute,
    ],
  },
  approval: { Supplement: CasteDispute },
  form: {
    Model: CpfClaimDetails,
    fields,
    done: { add: 'CPF Settlement Request data saved Successfully', edit: 'Successfully Updated ' },
  },
});
