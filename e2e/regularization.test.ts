/*
 * Takes one attendance correction through a rejection and a second attempt, then checks the result
 * in the calendar. The same two days go into both requests, first with a wrong time and then with
 * a right one, so the test also shows that rejected days can be applied for again. The employee's
 * and the last approver's phones stay open throughout, while the managers in between act through a
 * helper.
 */
import dayjs from 'dayjs';
import type { Page } from 'playwright-core';
import { ProcessId } from '../app/core/constants';
import { clockOn } from '../demo/clock';
import { findEmployee, signIns } from '../demo/people';
import { day } from '../demo/state';
import {
  choose,
  chooseDay,
  chooseTime,
  decide,
  expectToast,
  newestId,
  openCard,
  openWaiting,
  phoneOf,
  press,
  review,
  type,
} from './gestures';
import { appForTests } from './harness';

const app = appForTests();

/** The last two days on which the clock recorded the employee. */
function lastDaysAtWork() {
  const employee = findEmployee(signIns.employee.id);
  // Looks at yesterday first and goes back 30 days, so the result is newest first and leaves out
  // today. It is shorter than two, or empty, if the clock has too few records.
  return Array.from({ length: 30 }, (_, index) => day(-1 - index))
    .filter((date) => employee && clockOn(employee, date).in_time)
    .slice(0, 2);
}

/** Applies for days on duty that began at a time, and returns the id of the request. */
async function apply(page: Page, days: string[], began: string): Promise<string> {
  // Expects the list of the process to be open. Each day is a row added through its own dialog,
  // and the reason is given once for all of them. The id is read after the toast, when the request
  // exists.
  await press(page, 'Add request');
  for (const date of days) {
    await press(page, '+ Add');
    await chooseDay(page, 'Select Date *', date);
    await choose(page, 'Request Type *', 'On Official Duty');
    await chooseTime(page, 'Regularized In Time', began);
    await chooseTime(page, 'Regularized Out Time', '18:00');
    await press(page, 'Add');
  }
  await type(page, 'Reason For Raising Request *', 'Visit to the site');
  await press(page, 'Submit');
  await expectToast(page, 'Request has been submitted');
  return newestId(page);
}

/** The managers before the last one. */
const passOn = (id: string) =>
  review(app, ProcessId.attendanceRegularization, id, signIns.manager, signIns.reviewer);

test('days that were rejected are corrected, approved at the second go, and right in the calendar', async () => {
  const days = lastDaysAtWork();
  const [page, desk] = await Promise.all([phoneOf(app, signIns.employee), phoneOf(app, signIns.approver)]);
  await press(page, 'Attendance Regularization');
  // 19:00 lies an hour after the fixed out time of 18:00, which gives the approver a reason to
  // reject.
  const wrong = await apply(page, days, '19:00');
  await passOn(wrong);
  await openWaiting(desk, 'Attendance Regularization');
  await decide(desk, await openCard(desk, wrong), 'Reject', 'In the morning, surely');

  // This list was opened before the rejection, so the screen is left and entered again before the
  // card is looked for.
  await press(page, 'Back');
  await press(page, 'Attendance Regularization');
  await press(await openCard(page, wrong), 'Rejected');
  await page.getByText('In the morning, surely').waitFor();
  await press(page, 'Back');

  const right = await apply(page, days, '09:00');
  await passOn(right);
  await press(desk, 'Back');
  await openWaiting(desk, 'Attendance Regularization');
  await decide(desk, await openCard(desk, right), 'Approve');

  await press(page, 'Home');
  await press(page, 'Attendance');
  // The filter is set for each day separately because the two days can lie in different months,
  // such as 1 March and 28 February.
  for (const date of days) {
    // For 4 March 2025 the format gives "2025 March 04-03-2025", which splits into year, month and
    // the date as the list writes it. The empty defaults are there for the type checker.
    const [year = '', month = '', written = ''] = dayjs(date).format('YYYY MMMM DD-MM-YYYY').split(' ');
    await press(page, 'Filter');
    await choose(page, 'Year', year);
    await choose(page, 'Month', month);
    await press(page, 'Apply Filter');
    // Many rows can say "Present", so the row is picked by its date. The press also checks the
    // status: it finds nothing if the day is marked otherwise.
    await press(page.getByRole('listitem').filter({ hasText: written }), 'Present');
    await page.getByRole('dialog').getByText('In Time : 09:00').waitFor();
    await press(page, 'Close');
  }
});
