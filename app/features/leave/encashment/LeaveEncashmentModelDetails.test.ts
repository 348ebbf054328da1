import type { RootStore } from '../../../RootStore';
import { choose } from '../../../workflow/options';
import { ownRequest } from '../../../workflow/workflowTesting';
import { LeaveEncashmentModelDetails } from './LeaveEncashmentModelDetails';

const call = jest.fn();
const path = 'api-lta/lta/v1/leave-encashment';

const types = [
  { leave_type_id: 2, leave_type_title: 'Earned Leave', balance: 23 },
  { leave_type_id: 3, leave_type_title: 'Half Pay Leave', balance: 0 },
];

async function openRequest(stored?: object) {
  call.mockReset();
  if (stored) call.mockResolvedValueOnce({ status: 200, data: stored });
  call.mockResolvedValueOnce({ status: 200, data: { list: types } });
  const request = new LeaveEncashmentModelDetails({
    AuthStore: { getParticulars: async () => true },
    GlobalStore: { call },
  } as unknown as RootStore);
  await request.open(stored ? 'withdraw' : 'add', stored && ownRequest(7));
  call.mockReset().mockResolvedValue({ status: 200 });
  return request;
}

test.each([
  { picked: 2, balance: 23, posted: 2 },
  { picked: 3, balance: 0, posted: 3 },
])('with leave type $picked picked, the balance is $balance and $posted is sent', async (type) => {
  const request = Object.assign(await openRequest(), { Leave_Encashed: '04', remarks: 'Fees', check1: '1' });
  choose(request.leave_type, type.picked);
  expect(request.balance_leave).toBe(type.balance);
  expect(await request.save('add')).toEqual({ status: true });
  const body = { leave_type_id: type.posted, number_of_leaves: '04', remarks: 'Fees' };
  expect(call).toHaveBeenCalledWith('post', path, body);
});

test('nothing is sent without the undertaking, nor without a type of leave', async () => {
  const request = await openRequest();
  const message = 'Please confirm the instructions';
  expect(await request.save('add')).toEqual({ status: false, message });
  request.check1 = '1';
  expect(await request.save('add')).toEqual({ status: false, message: 'Please fill Mandatory fields' });
  expect(call).not.toHaveBeenCalled();
});

test('a stored request shows its own balances and is withdrawn with a reason', async () => {
  const stored = { leave_type_id: '2', balance: 30, before_balance: 0, after_balance: 0, leave_encashed: 5 };
  const request = await openRequest(stored);
  expect(request).toMatchObject({
    balance_leave: 30,
    before_Balance: '',
    after_Balance: 0,
    Leave_Encashed: 5,
    reason: '',
  });

  request.reason = 'Not needed';
  expect(await request.save('withdraw')).toEqual({ status: true });
  expect(call).toHaveBeenLastCalledWith('patch', `${path}/7/withdraw`, { reason: 'Not needed' });
});
