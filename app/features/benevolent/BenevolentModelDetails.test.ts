import { toDay } from '../../core/dates';
import { NetworkOps } from '../../services/NetworkOps';
import { ACTIVE_HOST } from '../../services/ServiceEnum';
import { choose } from '../../workflow/options';
import { ownRow } from '../../workflow/requests/rows';
import { stores } from '../../workflow/workflowTesting';
import { BenevolentModelDetails } from './BenevolentModelDetails';

const service = 'api-cnb/cb/v1/benevolent-fund';
const stored = {
  reason_type_id: 2,
  advance_amount: 60000,
  no_of_instalments: 10,
  remark: 'Surgery',
  request_date: '2026-11-15',
  dossier_id: 77,
};
const document = {
  benevolent_fund_dossier_path: 'x/estimate.pdf',
  benevolent_fund_dossier_doc_name: 'estimate.pdf',
};
const row = ownRow('')({ job_id: 7, job_uniq_id: 'BF-7' });

jest.spyOn(stores.AuthStore, 'getParticulars').mockResolvedValue(true);
const post = jest.spyOn(NetworkOps, 'post').mockResolvedValue({ status: 200 });
const put = jest.spyOn(NetworkOps, 'put').mockResolvedValue({ status: 200 });
const answerWith = (advance: object) =>
  jest.spyOn(NetworkOps, 'get').mockImplementation(async (path) => ({
    status: 200,
    data: path === `${service}-reasons` ? [{ id: 2, reason_type: 'Medical treatment' }] : [advance],
  }));

Object.assign(stores.AuthStore, {
  empMasterId: 5001,
  designation_id: 35,
  designationName: 'Manager',
  division_id: 21,
  division: 'Human Resources',
  cpfNumber: 'CPF5001',
  dateOfJoining: '2015-01-01',
  joiningModeName: 'Direct Recruitment',
  basic_salary: 40000,
  bankAccountNumber: '320188445001',
});
const employee = {
  employee_master_id: 5001,
  designation_id: 35,
  designation_name: 'Manager',
  division_id: 21,
  division_name: 'Human Resources',
  cpf_no: 'CPF5001',
  doj: '2015-01-01',
  appointment_type: 'Direct Recruitment',
  basic_pay: 40000,
  bank_acc_no: '320188445001',
};

test('a new request needs its reason, and is sent without blanks around what was typed', async () => {
  answerWith({});
  const request = new BenevolentModelDetails(stores);
  await request.open('add');
  Object.assign(request, { advance_amount: '0', no_of_instalments: ' 12 ', remark: ' Surgery ' });
  expect(await request.save('add')).toEqual({ status: false, message: 'Please fill Mandatory fields' });
  expect(post).not.toHaveBeenCalled();

  choose(request.reason_type_id, 2);
  expect(await request.save('add')).toEqual({ status: true });
  expect(post.mock.lastCall?.slice(0, 2)).toEqual([
    service,
    {
      ...employee,
      benevolent_fund_master_id: null,
      reason_other: null,
      request_date: toDay(new Date()),
      reason_type_id: 2,
      advance_amount: '0',
      no_of_instalments: '12',
      remark: 'Surgery',
      document_name: '',
      document_path: '',
      document_server_name: '',
    },
  ]);
});

test.each([
  ['add', 'Fund closed'],
  ['edit', 'In words'],
] as const)('a refusal to %s is explained "%s"', async (mode, message) => {
  answerWith(stored);
  const request = new BenevolentModelDetails(stores);
  await request.open(mode, row);
  choose(request.reason_type_id, 2);
  Object.assign(request, { advance_amount: '500', no_of_instalments: '5', remark: 'Surgery' });
  const refusal = { status: 422, message: 'In words', data: 'Fund closed' };
  (mode === 'add' ? post : put).mockResolvedValueOnce(refusal);
  expect(await request.save(mode)).toEqual({ status: false, message });
});

test.each([
  [
    'with its document',
    document,
    {
      document_name: 'estimate.pdf',
      document_path: 'x/estimate.pdf',
      document_server_name: ACTIVE_HOST,
    },
  ],
  [
    'without one',
    { request_date: '15/11/2026' },
    { document_name: '', document_path: '', document_server_name: '' },
  ],
])('a stored request %s is changed under the id that people see', async (_, its, sent) => {
  answerWith({ ...stored, ...its });
  const request = new BenevolentModelDetails(stores);
  await request.open('edit', row);
  expect(await request.save('edit')).toEqual({ status: true });
  expect(put.mock.lastCall?.slice(0, 2)).toEqual([
    `${service}/BF-7`,
    { ...employee, ...stored, advance_amount: '60000', no_of_instalments: '10', ...sent },
  ]);
});

test.each([
  [{ sanction_amount: 60000, fund_available: '1' }, '60000', 'Yes'],
  [{ sanction_amount: '500', fund_available: 2 }, '500', 'No'],
  [{ sanction_amount: 0, fund_available: 0 }, '0', 'No'],
  [{ sanction_amount: null }, '--', '--'],
])('of %j people read "%s" and "%s"', async (granted, sanction, fund) => {
  answerWith({ ...stored, ...granted });
  const request = new BenevolentModelDetails(stores);
  await request.open('view', row);
  expect(request).toMatchObject({ sanction, fund });
});
