import type { RootStore } from '../../../RootStore';
import { ownRequest } from '../../../workflow/workflowTesting';
import { PreApprovalDetails } from './PreApprovalDetails';

const call = jest.fn();
const path = 'api-lta/lta/v1/preapproval-work';
const open = () =>
  new PreApprovalDetails({
    AuthStore: { getParticulars: async () => true },
    GlobalStore: { call },
  } as unknown as RootStore);

test.each([
  [{ status: 422, data: { reason: ['The reason is missing.'] } }, 'The reason is missing.'],
  [{ status: 422, data: { work_date: 'Not a holiday', reason: 'Missing' } }, 'Not a holiday'],
  [{ status: 422, data: { reason: [''] } }, 'Something went wrong'],
  [{ status: 422, data: {} }, 'Something went wrong'],
  [{ status: 400, data: { reason: 'Not a holiday' } }, 'Not a holiday'],
  [{ status: 500, message: 'SQL' }, 'Internet server error'],
])('the answer %j shows "%s"', async (answer, message) => {
  call.mockResolvedValueOnce(answer);
  const request = Object.assign(open(), { from_date: '2024-05-01' });
  expect(await request.save('add')).toEqual({ status: false, message });
});

test('a withdrawal puts its remark', async () => {
  call.mockResolvedValueOnce({ status: 200 });
  await Object.assign(open(), { row: ownRequest(7), withdraw: 'Mistake' }).save('withdraw');
  expect(call).toHaveBeenLastCalledWith('put', `${path}/7/withdraw`, { withdraw_remark: 'Mistake' });
});
