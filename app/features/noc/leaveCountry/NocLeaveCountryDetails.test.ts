import { NetworkOps } from '../../../services/NetworkOps';
import { ownRequest, stores } from '../../../workflow/workflowTesting';
import { NocLeaveCountryDetails } from './NocLeaveCountryDetails';

const service = 'api-er/er/v1/noc-leave';
const put = jest.spyOn(NetworkOps, 'put').mockResolvedValue({ status: 200 });

const stored = {
  noc_leave_country_uniq_id: 'NL-7',
  passport_issue_date: '2021-03-05',
  passport_expiry_date: '2031-03-04',
  leave_sanction_from: '2026-12-10',
  leave_sanction_to: '2026-12-20',
  visa_details: [
    {
      id: 3,
      visa_no: 'JP-1',
      from_country_id: 1,
      from_country: 'India',
      to_country_id: 5,
      to_country: 'Japan',
      visa_issue_date: '2026-12-01',
      visa_expire_date: null,
      leave_permission_from: '',
      visa_on_arrival: '0',
    },
  ],
  document_name: 'leave.pdf',
  document_path: 'x/leave.pdf',
  declaration: '1',
};

async function opened() {
  jest.spyOn(NetworkOps, 'get').mockImplementation(async (path) => ({
    status: 200,
    data: path.startsWith(service) ? { data: stored } : [],
  }));
  const leave = new NocLeaveCountryDetails(stores);
  await leave.open('edit', ownRequest(45));
  return leave;
}

test('a changed request goes back under the keys that the service takes, also without remarks', async () => {
  expect(await (await opened()).save('edit')).toEqual({ status: true });
  expect(put.mock.lastCall?.slice(0, 2)).toEqual([
    `${service}/NL-7`,
    {
      visa_details: [
        {
          id: '0',
          visa_no: 'JP-1',
          from_country_id: '1',
          to_country_id: '5',
          visa_issue_date: '01/12/2026',
          visa_on_arrival: '0',
        },
      ],
      pass_issue_date: '05/03/2021',
      pass_expire_date: '04/03/2031',
      leave_sanctionedFrom: '10/12/2026',
      leave_sanctionedTo: '20/12/2026',
      declaration: '1',
      remarks: '',
      document_name: 'leave.pdf',
      document_path: 'x/leave.pdf',
      document_server_name: expect.any(String),
      primary_key: 45,
    },
  ]);
});

test.each([
  ['a visa', { nocLeaveCountryDetails: [] }],
  ['a day of the sanctioned leave', { leaveSanctionedTo: '' }],
  ['the declaration', { declaration: '0' }],
])('nothing is sent without %s', async (_, lack) => {
  put.mockClear();
  const leave = Object.assign(await opened(), lack);
  expect(await leave.save('edit')).toEqual({ status: false, message: 'Please fill Mandatory fields' });
  expect(put).not.toHaveBeenCalled();
});
