/** @jest-environment node */
import { afterAll, afterEach, beforeAll, expect, it } from '@jest/globals';
import { ProcessId } from '../../../../app/core/constants';
import { ServiceEnum } from '../../../../app/services/ServiceEnum';
import { type Demo, startDemo } from '../../../client';
import { DEARNESS_ALLOWANCE, findEmployee, signIns } from '../../../people';
import { day } from '../../../state';
import { EARNED, masterId, workdays } from './rules';

/**
 * One demo server is shared by all tests here, so the reset after each test is what keeps their
 * leaves and balances apart.
 */
let api: Demo;

beforeAll(async () => {
  api = await startDemo();
});
afterEach(() => api.reset());
afterAll(() => api.close());

/**
 * One whole working day of casual leave, at least 100 days ahead and so clear of the sample
 * leaves, the latest of which starts about 45 days from today.
 */
const application = {
  leave_master_id: 601,
  ...workdays(100, 1),
  session_nid: '0',
  session_id: '0',
  reason_id: 1,
  address: '14 Lodhi Road',
  contact_details: '98100',
  is_outstation_leave: '0',
  duration: '1',
  responsible_employee_codes: [],
};
/**
 * Session 1 is the first half of the day and 2 the second. The duration sent along is 1 - 0.5 =
 * 0.5.
 */
const half = (session: string) => ({
  ...application,
  session_nid: session,
  session_id: session,
  duration: '0.5',
});

it('takes an approved leave off the balance, and gives it back when it is cancelled', async () => {
  const employee = await api.signIn(signIns.employee.id);
  // Casual leave is the first of the terms, hence the first in the list.
  const casual = async () => Object((await employee.get(ServiceEnum.LeavesAvailable)).data).list[0].balance;
  // Relies on the list starting with the leave filed last.
  const newest = async () => Object((await employee.get(ServiceEnum.MyLeave)).data).list[0];
  const before = await casual();

  expect(await employee.post(ServiceEnum.MyLeave, application)).toMatchObject({ status: 200 });
  const { id } = await newest();
  const decision = { process_id: ProcessId.appliedLeave, job_id: id, comments: 'Fine' };
  // The order is that of the route: each manager can act only once the one before has passed the
  // leave on.
  for (const [who, path] of [
    ['manager', ServiceEnum.ReviewLeave],
    ['reviewer', ServiceEnum.ReviewLeave],
    ['approver', ServiceEnum.ApproveLeave],
  ] as const) {
    // Checked before each decision, because a waiting leave lowers what can still be applied for
    // but not the balance shown.
    expect(await casual()).toBe(before);
    const manager = await api.signIn(signIns[who].id);
    expect(await manager.post(path, decision)).toMatchObject({ status: 200 });
  }
  expect(await casual()).toBe(before - 1);

  // The leave lies in the future, so it can still be cancelled. Cancelling needs the availed id
  // from the row, not the job id used for the decisions.
  const { can_cancel, leave_availed_master_id } = await newest();
  expect(can_cancel).toBe(true);
  await employee.post(`${ServiceEnum.MyLeave}/${leave_availed_master_id}/cancel`, { remarks: 'Postponed' });
  expect(await casual()).toBe(before);
  expect(await newest()).toMatchObject({ process_status_name: 'Cancelled', can_cancel: false });
});

it('refuses leaves that overlap, but for the two halves of a day', async () => {
  const employee = await api.signIn(signIns.employee.id);
  const apply = async (body: object) => (await employee.post(ServiceEnum.MyLeave, body)).status;
  expect(await apply(half('1'))).toBe(200);
  // The same half again overlaps, and so does the whole day that follows; only the other half is
  // still free.
  expect(await apply(half('1'))).toBe(422);
  expect(await apply(application)).toBe(422);
  expect(await apply(half('2'))).toBe(200);
});

/** The days of earned leave that the employee may have paid out. */
async function encashable(): Promise<number> {
  const { data } = await (await api.signIn(signIns.employee.id)).get(ServiceEnum.Encashableleaves);
  return Object(data).list[0].balance;
}

it('spends no day twice, also while requests wait', async () => {
  const employee = await api.signIn(signIns.employee.id);
  const encash = async (number_of_leaves: number) => {
    const body = { leave_type_id: EARNED, number_of_leaves, remarks: 'School fees' };
    return (await employee.post(ServiceEnum.LeaveEncashment, body)).status;
  };
  const takeDay = async () =>
    (await employee.post(ServiceEnum.MyLeave, { ...application, leave_master_id: masterId(EARNED) })).status;

  // If 20 days can be paid out, 19 are asked for and one is left. Two more are refused, a day's
  // leave takes the last one, and then even one is refused. Nothing is approved on the way, so it
  // is the waiting requests that hold the days.
  expect(await encash((await encashable()) - 1)).toBe(200);
  expect(await encash(2)).toBe(422);
  expect(await takeDay()).toBe(200);
  expect(await encash(1)).toBe(422);
  expect(await encashable()).toBe(0);
});

it('credits the missing days that managers grant, which raises the benefits by their pay', async () => {
  const { employee, manager, reviewer, noMpin, approver } = signIns;
  const asha = await api.signIn(employee.id);
  const benefit = async () => {
    const { data } = await asha.get(`${ServiceEnum.GetRetirementBenefit}?separation_date=${day()}`);
    return Object(data)[0].total_earned_leave;
  };
  const before = [await encashable(), await benefit()];
  // Five days are asked for, but the approver settles on three below, and three is what must be
  // credited.
  await asha.post(ServiceEnum.leaveBalance, { leave_type_id: EARNED, no_of_days: '5', remarks: 'Missing' });
  const { data } = await asha.get(`${ServiceEnum.EssProcess}/${ProcessId.leaveBalanceNew}`);
  const { job_id } = Object(data)[0];
  const decision = { process_id: ProcessId.leaveBalanceNew, job_id, comments: 'Fine' };
  // The dispatcher names the next reviewer by master id, which is why `noMpin` acts right after
  // the dispatch.
  const next = { next_reviewer_employee_master_id: findEmployee(noMpin.id)?.master };
  // The update of the approved days must come before the final approval, since the credit is made
  // at the moment of approval from the figure stored by then.
  for (const [{ id }, path, body] of [
    [manager, ServiceEnum.ReviewLeave, decision],
    [reviewer, ServiceEnum.DispatchLeave, { ...decision, ...next }],
    [noMpin, ServiceEnum.ReviewLeave, decision],
    [approver, `${ServiceEnum.leaveBalance}/${job_id}/update-status`, { id: job_id, approved_balance: '3' }],
    [approver, ServiceEnum.ApproveLeave, decision],
  ] as const)
    expect(await (await api.signIn(id)).post(path, body)).toMatchObject({ status: 200 });

  // A day's pay is a thirtieth of 40000 plus the dearness allowance, so three days add a tenth of
  // that sum.
  const dayOfPay = (40000 + DEARNESS_ALLOWANCE) / 30;
  expect([await encashable(), await benefit()]).toEqual([before[0] + 3, before[1] + 3 * dayOfPay]);
});
