/*
 * Handles claims on the provident fund, from the check of the body to the record, the list and the
 * names behind the coded answers. One store keeps claims of two processes and `processOf` picks
 * between them by `is_tenure`. The arrays `types` and `purposes` tie the parts together: their
 * positions give the ids that the two lookup routes hand out, that `body` accepts and that the
 * record turns back into names.
 */
import { ProcessId } from '../../../app/core/constants';
import { ServiceEnum } from '../../../app/services/ServiceEnum';
import { ok, type Service } from '../../answers';
import { expect, type Stored } from '../../expect';
import { fatherOf, papersOf } from '../../people';
import { usualRoutes } from '../../requestRoutes';
import { defineRequests } from '../../workflow';

/**
 * The accepted values of `claim_type_id` and `purpose_cpf_withdraw_id` have to match the lengths
 * of `types` and `purposes`, since an id is a position counted from 1.
 */
const body = {
  is_tenure: ['0', '1'],
  claim_type_id: ['1', '2'],
  member_name: 'text',
  designation_posting: 'text',
  father_name: 'text',
  dob: 'YYYY-MM-DD?',
  basic_pay: 'number',
  cpf: 'text?',
  UAN: 'text?',
  mobile_no: 'text?',
  aadhar_no: 'text?',
  doj: 'YYYY-MM-DD?',
  retirement_date: 'YYYY-MM-DD?',
  pan_card: 'text?',
  purpose_cpf_withdraw_id: ['1', '2', '3', '4', '5', '6'],
  other_purpose: 'text?',
  amount: 'number',
  installment: 'number?',
  temp_advance: ['0', '1'],
  advance_amount: 'number?',
  amount_repaid: 'number?',
  balance_amount: 'number?',
  amount_previously: 'number?',
  declared_not_employed: ['0', '1'],
  declared_liable: ['0', '1'],
  certified_true: ['0', '1'],
  user_id: 'number',
  attachments: [{ file_name: 'text?', file_path: 'text?' }],
} as const;

const sample: Stored<typeof body> = {
  is_tenure: '0',
  claim_type_id: '2',
  purpose_cpf_withdraw_id: '3',
  amount: '250000',
  temp_advance: '1',
  declared_not_employed: '0',
  declared_liable: '1',
  certified_true: '1',
  attachments: [{ file_name: 'pay slip.pdf', file_path: 'samples/pay slip.pdf' }],
};

const claims = defineRequests<Stored<typeof body>>({
  process: ProcessId.cpfClaim,
  alsoProcesses: [ProcessId.statusCPF],
  // '0' leads to `cpfClaim` and '1' to `statusCPF`, so the first two samples fall under one
  // process and the third under the other.
  processOf: ({ is_tenure }) => (is_tenure === '0' ? ProcessId.cpfClaim : ProcessId.statusCPF),
  name: 'CPF Claim',
  prefix: 'PF',
  particulars: (employee) => ({ father_name: fatherOf(employee) }),
  samples: [
    sample,
    { ...sample, purpose_cpf_withdraw_id: '2', amount: '400000' },
    { ...sample, is_tenure: '1', purpose_cpf_withdraw_id: '6', other_purpose: 'Repairs after the flood' },
  ],
});

/**
 * The order carries meaning here and in `purposes`: an entry moved or put in the middle would
 * rename claims already stored.
 */
const types = ['Temporary Advance', 'Part Final Withdrawal'];
const purposes = [
  'Temporary advance of three months of pay',
  'Purchase of a house',
  'Marriage in the family',
  'Higher education',
  '90% before retirement',
  'Other',
];

export const service: Service = {
  routes: {
    ...usualRoutes(claims, {
      path: ServiceEnum.CpfDetails,
      body,
      ofUpdate: { cpfSettlementRequestId: 'number' },
      record: ({ data: { attachments, ...claim }, employee, id, uniqueId }) => {
        // A claim without attachments gives an empty list; `files[0]` is then undefined, and
        // spreading it adds nothing.
        const files = (attachments ?? []).map(({ file_name, file_path }) => ({
          cpf_settlement_dossier_doc_name: file_name,
          cpf_settlement_dossier_path: file_path,
        }));
        // Order decides who wins: the employee's papers come first as defaults, the claim's own
        // answers replace them, and the ids follow so that no answer can replace those. The first
        // file appears twice, flat in the record and in `attachments`. Claim type '2' reads
        // `types[1]`, 'Part Final Withdrawal', and purpose '3' reads `purposes[2]`, 'Marriage in
        // the family'.
        return {
          pan_card: papersOf(employee).pan_no,
          aadhar_no: papersOf(employee).aadhar_no,
          retirement_date: employee.retires,
          ...claim,
          ...files[0],
          id,
          cpf_settlement_uniq_id: uniqueId,
          attachments: files,
          cpf_claim_type: { claim_type_name: types[Number(claim.claim_type_id) - 1] },
          purpose_of_cpf_withdraw: {
            cpf_withdraw_reason: purposes[Number(claim.purpose_cpf_withdraw_id) - 1],
          },
        };
      },
      list: {
        filter: { process_status_id: 'number?', from_date: 'DD/MM/YYYY?', to_date: 'DD/MM/YYYY?' },
        names: { uniqueId: 'cpf_settlement_uniq_id', employee_id: 'emp_number' },
        // `caste_certificate_verified` is null until the PUT route below has set it. A stored 0
        // stays 0, because `??` replaces just null and undefined.
        more: ({ data, employee }) => ({
          cpf: papersOf(employee).cpf_number,
          basic_pay: employee.basic,
          designation_posting: `${employee.designation.name} & ${employee.office.name}`,
          is_tenure: data.is_tenure,
          caste_certificate_verified: data.caste_certificate_verified ?? null,
        }),
        answer: (List, totalCount) => ({ list_type: 'approver', totalCount, List }),
      },
    }),
    [`PUT ${ServiceEnum.cpfRequestCasteCertificateVerified}/:id`]: ({ employee, params, body: form }) => {
      const { caste_certificate_verified } = expect(form, { caste_certificate_verified: [0, 1] });
      // it comes after the decision, when the claim may be with somebody else
      claims.open(params.id, employee).data.caste_certificate_verified = caste_certificate_verified;
      return ok();
    },
    // Adding 1 to the index undoes the subtraction in the record, so an id picked from this list
    // finds the same name again.
    [`GET ${ServiceEnum.ClaimAppliedFor}`]: () =>
      ok(purposes.map((cpf_withdraw_reason, index) => ({ id: index + 1, cpf_withdraw_reason }))),
    [`GET ${ServiceEnum.PurposeOfClaim}`]: () =>
      ok(types.map((claim_type_name, index) => ({ id: index + 1, claim_type_name }))),
  },
};
