import { toJS } from 'mobx';
import { NetworkOps } from '../../services/NetworkOps';
import { choose, chosen } from '../../workflow/options';
import { ownRequest, stores } from '../../workflow/workflowTesting';
import { CpfClaimDetails } from './CpfClaimDetails';

const service = 'api-cnb/cb/v1/cpf-settlement-request';
const purposes = [1, 2, 6].map((id) => ({ id, cpf_withdraw_reason: `Purpose ${id}` }));
const stored = {
  id: 70,
  cpf_settlement_uniq_id: 'PF-7',
  is_tenure: false,
  claim_type_id: 2,
  father_name: 'OM PRAKASH',
  mobile_no: '1',
  purpose_cpf_withdraw_id: '2',
  amount: 400000,
  temp_advance: '0',
  advance_amount: 500,
  declared_liable: true,
  attachments: [
    { cpf_settlement_dossier_doc_name: 'slip.pdf', cpf_settlement_dossier_path: 'documents/slip.pdf' },
  ],
};

const post = jest.spyOn(NetworkOps, 'post').mockResolvedValue({ status: 201 });
const put = jest.spyOn(NetworkOps, 'put').mockResolvedValue({ status: 200 });
const answers: Record<string, unknown> = {
  'cpf-withdraw-purpose': purposes,
  'cpf-claim-types': [1, 2].map((id) => ({ id, claim_type_name: `Type ${id}` })),
  list: { uan: '1009', mobile_no: '9810412233', aadhar_no: null },
  '7': stored,
};

beforeEach(() => {
  jest.spyOn(NetworkOps, 'get').mockImplementation(async (path) => {
    const data = answers[path.split('?')[0]?.split('/').pop() ?? ''];
    return data ? { status: 200, data } : { status: 500 };
  });
  Object.assign(stores.AuthStore, {
    empMasterId: 5001,
    empName: 'ASHA VERMA',
    designationName: 'Manager',
    office: 'New Delhi',
    fatherName: 'RAM VERMA',
    dob: '1991-01-31',
    basic_salary: 56100,
    basicSalary: 56100,
    cpfNumber: 'CPF5001',
    dateOfJoining: '2015-02-01',
    retirement_date: '2051-01-31',
  });
});

async function claimFor(mode: 'add' | 'edit') {
  const claim = new CpfClaimDetails(stores);
  await claim.open(mode, mode === 'edit' ? ownRequest(7) : undefined);
  return claim;
}

test.each([
  [40000, '142080'],
  ['56100', '199267.19999999998'],
  ['', ''],
])('with a basic pay of %j the first type of claim asks for %s', async (basicSalary, amount) => {
  Object.assign(stores.AuthStore, { basicSalary });
  const claim = await claimFor('edit');
  expect(claim.amount).toBe('400000');
  choose(claim.claim_type_id, 1);
  expect(claim.amount).toBe(amount);
  expect(claim.purpose_cpf_withdraw_id.map(({ value }) => value)).toEqual([1]);
  expect(chosen(claim.purpose_cpf_withdraw_id)?.value).toBe(1);

  choose(claim.claim_type_id, 2);
  expect(claim.amount).toBe('');
  expect(claim.purpose_cpf_withdraw_id.map(({ value }) => value)).toEqual([2, 6]);
  expect(await claim.save('edit')).toEqual({ status: false, message: 'Please fill Mandatory fields' });
});

test('a stored claim keeps its answers, and has what is known of the employee today', async () => {
  const claim = await claimFor('edit');
  expect(claim.uniqueId).toBe('PF-7');
  expect(await claim.save('edit')).toEqual({ status: true });
  expect(toJS(put.mock.lastCall?.slice(0, 2))).toEqual([
    `${service}/7`,
    {
      is_tenure: '0',
      claim_type_id: '2',
      member_name: 'ASHA VERMA',
      designation_posting: 'Manager & New Delhi',
      father_name: 'OM PRAKASH',
      dob: '1991-01-31',
      basic_pay: '56100',
      cpf: 'CPF5001',
      UAN: '1009',
      mobile_no: '9810412233',
      doj: '2015-02-01',
      retirement_date: '2051-01-31',
      purpose_cpf_withdraw_id: '2',
      amount: '400000',
      temp_advance: '0',
      advance_amount: '500',
      declared_not_employed: '0',
      declared_liable: '1',
      certified_true: '0',
      user_id: 5001,
      attachments: [{ file_name: 'slip.pdf', file_path: 'documents/slip.pdf' }],
      cpfSettlementRequestId: '70',
    },
  ]);
});

test.each([
  [0, '188'],
  [false, '188'],
  ['1', '678'],
])('a claim whose tenure transfer is %j goes through process %s', (is_tenure, process) => {
  expect(stores.CpfStore.cpfClaimData.source.detail.process?.({ is_tenure })).toBe(process);
});

test('a purpose that is no longer on offer stays with its claim, and a refusal tells the broken rule', async () => {
  const purpose_of_cpf_withdraw = { cpf_withdraw_reason: 'Purpose 9' };
  answers['7'] = { ...stored, purpose_cpf_withdraw_id: 9, purpose_of_cpf_withdraw };
  const claim = await claimFor('edit');
  answers['7'] = stored;
  const data = { reason: 'In words', validation_errors: { amount: ['By a rule'] } };
  put.mockResolvedValueOnce({ status: 422, data });
  expect(await claim.save('edit')).toEqual({ status: false, message: 'By a rule' });
  expect(put.mock.lastCall?.[1]).toMatchObject({ purpose_cpf_withdraw_id: '9' });
});

test('another purpose must be named, and is still sent once it is not asked for', async () => {
  const claim = await claimFor('add');
  expect(claim).toMatchObject({ father_name: 'RAM VERMA', hasOtherPurpose: false });
  claim.amount = '5000';
  choose(claim.purpose_cpf_withdraw_id, 6);
  expect(await claim.save('add')).toEqual({ status: false, message: 'Please fill Mandatory fields' });

  claim.other_purpose = 'Repairs';
  choose(claim.purpose_cpf_withdraw_id, 2);
  expect(await claim.save('add')).toEqual({ status: true });
  expect(post.mock.lastCall?.[1]).toMatchObject({
    purpose_cpf_withdraw_id: '2',
    other_purpose: 'Repairs',
    temp_advance: '1',
  });
  expect(post.mock.lastCall?.[1]).not.toHaveProperty('attachments');
});

test.each([
  ['2022-02-28', false],
  ['2022-03-02', true],
  ['01/03/2024', true],
  [undefined, false],
])('who joined on %s has served less than five years by 1 March 2027: %s', async (dateOfJoining, isShort) => {
  jest.useFakeTimers({ now: new Date(2027, 2, 1), doNotFake: ['queueMicrotask'] });
  Object.assign(stores.AuthStore, { dateOfJoining });
  expect((await claimFor('add')).isShortService).toBe(isShort);
  jest.useRealTimers();
});
