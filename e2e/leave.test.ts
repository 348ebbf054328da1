/*
 * Takes leave requests through the app as the people involved see them. In the first test an
 * employee applies, a manager and a reviewer pass the request on and an approver settles it, each
 * step needing the id that the employee's list shows; the balance read at the start is compared at
 * the end. The second test withdraws a request that had been returned to the employee.
 */
import type { Page } from 'playwright-core';
import { ProcessId } from '../app/core/constants';
import { signIns } from '../demo/people';
import { workdays } from '../demo/services/requests/leave/rules';
import {
  attach,
  choose,
  chooseDay,
  decide,
  expectToast,
  newestId,
  openCard,
  openReverted,
  openWaiting,
  pdf,
  phoneOf,
  press,
  readDocument,
  review,
  type,
} from './gestures';
import { appForTests, idle } from './harness';

const app = appForTests();

/**
 * Kept here so that the approver's download can be compared with the very content that was
 * attached.
 */
const certificate = pdf('note.pdf');

/** Applies for two working days of medical leave. */
async function apply(page: Page) {
  // The dates come from the demo's own leave rules, so none are fixed here.
  const { from_date, to_date } = workdays(25, 2);
  await press(page, 'Add request');
  await idle(page);
  await choose(page, 'Leave Type', 'HPL/Medical Leave');
  await chooseDay(page, 'From', from_date);
  await chooseDay(page, 'To', to_date);
  await choose(page, 'Is Medical', 'Medical Leave');
  await choose(page, 'Reason', 'Illness');
  await type(page, 'Complete Address During Leave Period *', 'Shimla');
  await type(page, 'Contact Details During Leave Period *', '9810412233');
  await attach(page, page, certificate);
  await press(page, 'Submit');
}

test('a leave goes from hand to hand with its document, and comes off the balance once approved', async () => {
  const [page, manager, approver] = await Promise.all([
    phoneOf(app, signIns.employee),
    phoneOf(app, signIns.manager),
    phoneOf(app, signIns.approver),
  ]);
  await press(page, 'Leave');
  const balance = page.getByRole('group', { name: 'HPL/Medical Leave' });
  // `parseFloat` reads only a number at the start, so the text of the group has to begin with the
  // balance.
  const before = Number.parseFloat((await balance.textContent()) ?? '');
  await apply(page);
  await expectToast(page, 'Leave applied successfully.');
  // The same two days again: the server names the leave in the way, and the form stays open until
  // Cancel.
  await apply(page);
  await expectToast(page, /You already have a leave in this time: LV-\d+/);
  await press(page, 'Cancel');

  await page.getByRole('tab', { name: 'Applied Leaves' }).click();
  const id = await newestId(page);

  await openWaiting(manager, 'Leave Request');
  await decide(manager, await openCard(manager, id), 'Review');
  // The reviewer needs no phone. The call carries only the digits of the id, so LV-12 is sent as
  // 12.
  await review(app, ProcessId.appliedLeave, id, signIns.reviewer);
  await openWaiting(approver, 'Leave Request');
  const card = await openCard(approver, id);
  expect(await readDocument(approver, card)).toBe(String(certificate.buffer));
  await decide(approver, card, 'Approve');

  // Leaving the screen and opening it again shows the new balance: two days cost four, so 20 would
  // become 16.
  await press(page, 'Home');
  await press(page, 'Leave');
  // a day of medical leave takes two of half pay
  await balance.filter({ hasText: String(before - 4) }).waitFor();
});

test('a withdrawal opens on its one question', async () => {
  const page = await phoneOf(app, signIns.employee);
  await press(page, 'Leave');
  await page.getByRole('tab', { name: 'Applied Leaves' }).click();
  await press(await openReverted(page), 'Withdraw');
  const remark = page.getByRole('textbox', { name: 'Withdrawal Remark' });
  await remark.waitFor();
  await idle(page);
  const { height = 0 } = page.viewportSize() ?? {};
  // Only the upper edge of the field has to lie within the screen, without any scrolling by the
  // test.
  expect((await remark.boundingBox())?.y).toBeLessThan(height);
  await remark.fill('We stay at home');
  await press(page, 'Withdraw');
  await expectToast(page, 'Request has been withdrawn successfully.');
});
