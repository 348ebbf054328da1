import { openAlert } from '../../../platform/alert';
import { showToast } from '../../../platform/toast';
import { NetworkOps } from '../../../services/NetworkOps';
import { ACTIVE_HOST } from '../../../services/ServiceEnum';
import { ownRequest, stores } from '../../../workflow/workflowTesting';
import { NewspaperClaimModel } from './NewspaperClaimModel';

jest.mock('../../../platform/toast');
jest.mock('../../../platform/alert');

const service = 'api-cnb/cb/v1/newspaper-allowance';
jest.spyOn(stores.AuthStore, 'getParticulars').mockResolvedValue(true);
const get = jest.spyOn(NetworkOps, 'get');
const post = jest.spyOn(NetworkOps, 'post').mockResolvedValue({ status: 201 });
const put = jest.spyOn(NetworkOps, 'put').mockResolvedValue({ status: 200 });

const memo = { path: 'x/memo.pdf', docName: 'memo.pdf' };
const bills = { path: 'x/bills.pdf', docName: 'bills.pdf' };
const period = { for_period: '2026-04-01', to_period: '2026-06-01' };

/** The first line, as its fields fill it. */
const line = (for_period_in: string, to_period_in: string, bill_amount_in = '120') => ({
  responsible_employee_codes0: { newspaper_name_in: 'The Post', for_period_in, to_period_in, bill_amount_in },
});

/** A new claim that could be sent, but for what a case changes. */
const claimWith = (changes: object = {}) =>
  Object.assign(new NewspaperClaimModel(stores), {
    ...period,
    billNo: '4410',
    declaration_in: '1',
    attachment: memo,
    bills,
    ...line('2026-04-01', '2026-06-01'),
    ...changes,
  });

beforeEach(() => jest.clearAllMocks());

test.each([
  ['2026-04-01', '2026-04-01', 90],
  ['2026-04-01', '2026-06-01', 270],
  ['2026-01-01', '2026-12-01', 1080],
  ['2026-01-01', '', 0],
])('%s to %s entitles to %i', (for_period, to_period, amount) => {
  expect(claimWith({ for_period, to_period }).eligibleAmount).toBe(amount);
});

test.each([
  ['Please select same Newspaper reimbursement year', { to_period: '2027-01-01' }],
  ['Please select same Newspaper reimbursement year', { to_period: '' }],
  ['For month is grater than to month in newspaper year', { to_period: '2026-03-01' }],
  ['Please fill Mandatory fields', { for_period: '', to_period: '', billNo: '' }],
  ['Please Fill all the value.', { billNo: '' }],
  ['Please Fill all the value.', { declaration_in: '0', ...line('', '') }],
  ['Please select same Periodical year', line('2026-04-01', '')],
  ['For month is grater than to month', line('2026-06-01', '2026-05-01')],
  ['Periodical year must be match with Newspaper reimbursement year', line('', '')],
  ['Periodical month not with in reimbursement year ', line('2026-03-01', '2026-05-01')],
  ['Periodical month not with in reimbursement year ', line('2026-04-01', '2026-07-01')],
  ['Upload Cash Memo / Memos ', { attachment: undefined, bills: undefined }],
  ['Please Upload Bills', { bills: undefined }],
])('"%s" stops a claim', async (message, changes) => {
  expect(await claimWith(changes).save('add')).toEqual({ status: false, message });
  expect(post).not.toHaveBeenCalled();
});

test('there are one to four lines, each with an id of its own', () => {
  jest.useFakeTimers();
  const claim = new NewspaperClaimModel(stores);
  claim.addMore();
  expect(showToast).toHaveBeenCalledWith('Please select Reimbursement year ', 'error');
  Object.assign(claim, period);
  for (let press = 0; press < 4; press += 1) claim.addMore();
  jest.runAllTimers();
  expect(openAlert).toHaveBeenCalledTimes(1);
  claim.deleteLine('responsible_employee_codes2');
  claim.addMore();
  expect(claim.lines.map((id) => id.slice(-1))).toEqual(['0', '1', '3', '4']);
  jest.useRealTimers();
});

test('a new claim is sent with the total that it shows, also where an amount is missing', async () => {
  const claim = claimWith({ is_disclaimer: '0' });
  claim.addMore();
  Object.assign(claim, {
    responsible_employee_codes1: {
      for_period_in: '2026-05-01',
      to_period_in: '2026-05-01',
      bill_amount_in: '',
    },
  });
  expect(await claim.save('add')).toEqual({ status: true });
  expect(JSON.parse(JSON.stringify(post.mock.lastCall?.[1]))).toEqual({
    employee_ids: [stores.AuthStore.empMasterId],
    newspaper_allowance_detail: [
      {
        newspaper_name_in: 'The Post',
        for_period_in: '2026-04-01',
        to_period_in: '2026-06-01',
        bill_amount_in: '120',
        id: 'responsible_employee_codes01',
        is_active_in: '1',
      },
      {
        for_period_in: '2026-05-01',
        to_period_in: '2026-05-01',
        bill_amount_in: '',
        id: 'responsible_employee_codes11',
        is_active_in: '1',
      },
    ],
    total_amount_in: 120,
    total_entitled_amount_in: 270,
    ...period,
    declaration_in: true,
    bill_no: '4410',
    document_name: 'memo.pdf',
    reference_doc: 'x/memo.pdf',
    reference_doc_number: 'x/memo.pdf',
    document_server_name: ACTIVE_HOST,
    bills: 'x/bills.pdf',
    other: '',
  });
});

test.each([
  ['add', 'In words'],
  ['edit', 'By a rule'],
] as const)('a refusal to %s is explained "%s"', async (mode, message) => {
  const refusal = { status: 422, message: 'In words', data: { bill_no: { unique: 'By a rule' } } };
  (mode === 'add' ? post : put).mockResolvedValueOnce(refusal);
  const claim = claimWith();
  claim.start(mode);
  expect(await claim.save(mode)).toEqual({ status: false, message });
});

test('a stored claim keeps its entitlement until the period is chosen again', async () => {
  const detail = {
    for_period: '04/2026',
    to_period: '06/2026',
    total_entitled_amount: '300',
    bill_no: 4410,
    declaration: 1,
    is_disclaimer: '1',
    employee_newspaper_allowance_dossier_path: 'x/memo.pdf',
    employee_newspaper_allowance_dossier_doc_name: 'memo.pdf',
    bill: 'x/bills.pdf',
    other: null,
  };
  const newspaperAllowance = [
    { newspapername: 'The Post', for_period: '04/2026', to_period: '06/2026' },
    { newspapername: 'Daily', bill_amount: 95, for_period: '05/2026', to_period: '06/2026' },
  ];
  get.mockResolvedValueOnce({ status: 200, data: { detail: [detail], newspaperAllowance } });
  const claim = new NewspaperClaimModel(stores);
  await claim.open('edit', ownRequest(7));
  expect(claim).toMatchObject({ ...period, totalAmount: 95, eligibleAmount: 300 });

  expect(await claim.save('edit')).toEqual({ status: true });
  const [path, body] = put.mock.lastCall ?? [];
  expect(path).toBe(`${service}/7`);
  expect(body).toMatchObject({
    total_amount_in: 95,
    total_entitled_amount_in: 300,
    is_disclaimer: true,
    reference_doc: 'x/memo.pdf',
    bills: 'x/bills.pdf',
  });
  expect(Object(body).newspaper_allowance_detail).toEqual([
    {
      newspaper_name_in: 'The Post',
      for_period_in: '2026-04-01',
      to_period_in: '2026-06-01',
      bill_amount_in: '0',
    },
    expect.objectContaining({ id: 'responsible_employee_codes011', is_active_in: '1' }),
  ]);

  claim.choosePeriod('to');
  expect(claim).toMatchObject({ eligibleAmount: 270, isPeriodChosen: false });
  claim.choosePeriod('from');
  claim.choosePeriod('to');
  expect(claim.isPeriodChosen).toBe(true);
});
