/*
 * Checks what happens to a filled-in form when the save goes wrong. Most tests open a request that
 * was sent back, tell the demo server how to answer the next call to a path, and press the button.
 * Afterwards they compare what the screen says with what the server received. That record includes
 * refused requests, so an empty list means that nothing left the phone. The special answer has to
 * be ordered after the form has loaded and before the button is pressed.
 */
import type { Page } from 'playwright-core';
import { ServiceEnum } from '../app/services/ServiceEnum';
import { signIns } from '../demo/people';
import {
  attach,
  choose,
  expectToast,
  heading,
  hearFault,
  openReverted,
  openWaiting,
  pdf,
  phoneOf,
  press,
  type,
} from './gestures';
import { appForTests, idle } from './harness';

/* What people have filled in is sent while the API fails, or answers otherwise than it usually does. */

const app = appForTests();

/** Opens the form of the request that has come back to the employee. */
async function editReverted(page: Page, tile: string) {
  // The button can be there before the saved values are, so the wait for idle comes last. Typing
  // earlier could be overwritten by the answer.
  await press(page, tile);
  await press(await openReverted(page), 'Edit');
  await page.getByRole('button', { name: 'Update' }).waitFor();
  await idle(page);
}

/** Presses as somebody does who is in a hurry. */
const pressTwice = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).dblclick();

test('a refused save keeps the form, and goes out again as it was, its document stored once', async () => {
  const page = await phoneOf(app, signIns.employee);
  await editReverted(page, 'Gift Noting');
  await attach(page, page, pdf('receipt.pdf'));
  // Holds for one request, so the second press below gets the usual answer without any further
  // setting.
  await app.demo.next(ServiceEnum.giftNotingDown, 'refuse', { status: 422, reason: 'The books are closed' });
  await pressTwice(page, 'Update');
  await expectToast(page, 'The books are closed');
  await pressTwice(page, 'Update');
  await expectToast(page, 'Request has been updated');
  await heading(page, 'Gift Noting');
  // Two double presses must leave exactly two requests: one refused, one accepted, and nothing in
  // `more`. The second equals the first in every field, so the form lost nothing, and the single
  // upload shows that the stored document was used again.
  const [refused, accepted, ...more] = await app.demo.sent(ServiceEnum.giftNotingDown);
  expect(refused).toMatchObject({ document_name: 'receipt.pdf' });
  expect(accepted).toEqual(refused);
  expect(more).toEqual([]);
  expect(await app.demo.sent(ServiceEnum.UploadDocument)).toHaveLength(1);
});

test('amounts pasted as people write them are sent whole', async () => {
  const page = await phoneOf(app, signIns.employee);
  // Without these permissions the browser can refuse the page its clipboard.
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  const paste = async (name: string, text: string) => {
    // `JSON.stringify` turns the text into a quoted literal, so quotes or backslashes in it cannot
    // break the script.
    await page.evaluate(`navigator.clipboard.writeText(${JSON.stringify(text)})`);
    const field = page.getByRole('textbox', { name, exact: true });
    // Selecting everything first makes the paste replace the old value. A real paste is needed
    // here, since `fill` would set the value without passing through the clipboard.
    await field.press('Control+A');
    await field.press('Control+V');
  };
  await editReverted(page, 'Benevolent Fund Request');
  await paste('Advance Amount *', '₹ 1,20,000');
  // two digits are all that it takes: the old number stays
  await paste('Number Of Installment *', '120');
  await page.getByText('Please enter at most 2 digits').waitFor();
  await press(page, 'Update');
  await expectToast(page, 'Successfully');
  const [request] = await app.demo.sent(ServiceEnum.benevolentFund);
  // The Indian grouping 1,20,000 arrives as 120000, and the instalments are still the 12 from
  // before the refused paste.
  expect(request).toMatchObject({ advance_amount: '120000', no_of_instalments: '12' });

  await press(page, 'Home');
  await editReverted(page, 'Mobile Handset');
  // The dot after "Rs" must not be taken for a decimal point, which would turn 450 into .450.
  await paste('Amount *', 'Rs. 450');
  await press(page, 'Update');
  await expectToast(page, 'Successfully');
  expect(await app.demo.sent(ServiceEnum.MobileHandsetReimbursementRequest)).toMatchObject([
    { amount: '450' },
  ]);
});

test('a save that a field refuses leads to that field, past what may stay empty', async () => {
  const page = await phoneOf(app, signIns.employee);
  await editReverted(page, 'LTC Bharat Darshan/Hometown');
  const income = '4. My Parent(s) monthly income is Rs. *';
  await type(page, income, '-3000');
  await press(page, 'Update');
  // The fault names the field by its full label, so the form went past other empty fields to the
  // one with the minus.
  expect(await hearFault(page)).toEqual([income, 'Please enter a number without a minus']);
  expect(await app.demo.sent(ServiceEnum.LtcHometown)).toEqual([]);
});

test('whoever has left a form before its answer came stays where he is', async () => {
  const page = await phoneOf(app, signIns.employee);
  await editReverted(page, 'NOC Visa');
  // The two seconds have to outlast the three key presses below, or the answer would come while
  // the form is still open.
  await app.demo.next('noc-visa/', 'late', { ms: 2000 });
  await press(page, 'Update');
  // the overlay stops fingers, but neither a keyboard nor a swipe from the edge
  await page.getByRole('button', { name: 'Home' }).press('Enter');
  await page.getByRole('button', { name: 'Sports And Culture Activity' }).press('Enter');
  await page.getByRole('button', { name: 'Add request' }).press('Enter');
  // The outcome is still told on the new screen, but the late answer must not navigate: the
  // heading stays that of the form opened since.
  await expectToast(page, 'Successfully Update NOC for Visa.');
  await heading(page, 'Apply Sports And Culture Activity');
});

test('a session that ends while a request is sent leads to the sign-in', async () => {
  const page = await phoneOf(app, signIns.employee);
  await editReverted(page, 'NOC For Leave Country');
  // Done once the form is open, as loading it needs a valid session. The phone still holds its
  // token and learns of the end from the refused update.
  await app.demo.call('POST', 'demo/expire-tokens');
  await press(page, 'Update');
  await page.getByRole('button', { name: 'Login with MPIN' }).waitFor();
  // the request was refused, not lost
  await expectToast(page, 'Your session has ended');
  // `count()` does not wait, so it comes after the toast, when the refusal has been dealt with.
  expect(await page.getByRole('alert').count()).toBe(0);
});

test('a refused sanction stays in the panel, and a decision that is answered without a word is told all the same', async () => {
  const page = await phoneOf(app, signIns.manager);
  await openWaiting(page, /^Benevolent Fund Request/);
  const card = page.getByRole('listitem').first();
  await card.getByRole('button').first().click();
  await press(card, 'Add Sanction Fund');
  const dialog = page.getByRole('dialog');
  await type(dialog, 'Number Of Installment *', '12');
  await type(dialog, 'Sanction Amount *', '50000');
  await dialog.getByRole('combobox', { name: 'Recovery Start Month *' }).click();
  // The calendar opens on top of the sanction dialog, so it is the last of the two.
  const calendar = page.getByRole('dialog').last();
  // Every month has a 15th, so the choice works whatever month is shown.
  await calendar.getByRole('button', { name: /^15 / }).click();
  await press(calendar, 'Submit');
  await choose(page, 'Fund Available *', 'Yes');
  await press(dialog, 'Add');
  await type(card, 'Remarks', 'Seen');

  // Ordered after "Add" and met by "Review": the sanction is sent along with the decision, and
  // ahead of it.
  await app.demo.next(ServiceEnum.AddSanctionFund, 'refuse', { reason: 'The fund is being counted' });
  await pressTwice(page, 'Review');
  await expectToast(page, 'The fund is being counted');
  // When the sanction fails, the decision must not go out, or the request would be reviewed
  // without its fund.
  expect(await app.demo.sent(ServiceEnum.ReviewLeave)).toEqual([]);
  await app.demo.next(ServiceEnum.ReviewLeave, 'noContent');
  // Nothing is typed again, so the panel has kept both sanction and remarks. The answer has no
  // content, and the message therefore comes from the app.
  await pressTwice(page, 'Review');
  await expectToast(page, 'Done successfully');
  expect(await app.demo.sent(ServiceEnum.ReviewLeave)).toHaveLength(1);
});
