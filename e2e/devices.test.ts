/*
 * Follows two claims from the employee's form to the managers' panels: local travel, and the
 * buy-back of a device. The travel claim passes through draft, completion, revert, correction,
 * review and approval, with the employee, the manager and the approver on phones of their own and
 * the reviewer's step made without one. The same id is used throughout, and a list that was opened
 * before somebody else acted is left and entered again before its card is used. The second test
 * covers a file without a name and the upper limit of the sanctioned amount.
 */
import type { Page } from 'playwright-core';
import { ProcessId } from '../app/core/constants';
import { signIns } from '../demo/people';
import { day } from '../demo/state';
import {
  attach,
  choose,
  chooseDay,
  decide,
  expectToast,
  group,
  newestId,
  openCard,
  openWaiting,
  pdf,
  phoneOf,
  press,
  readDocument,
  review,
  textIn,
  type,
} from './gestures';
import { appForTests, idle } from './harness';

const { employee, manager, reviewer, approver } = signIns;

const app = appForTests();

/** Adds a journey, with the bill of its taxi if there is one. */
async function travel(page: Page, to: string, amount: string, proof?: ReturnType<typeof pdf>) {
  await press(page, '+ Add');
  // Choosing a date or a mode can open further dialogs. The locator is resolved anew at each use,
  // so taking the first keeps it on the journey's own.
  const dialog = page.getByRole('dialog').first();
  await chooseDay(page, 'Date Of Travel *', day(-3));
  await choose(page, 'Mode Of Travel *', 'Four Wheeler');
  await type(dialog, 'Travel From *', 'Head Office');
  await type(dialog, 'Travel To *', to);
  await type(dialog, 'Distance (Km) *', '12');
  await type(dialog, 'Amount *', amount);
  if (proof) await attach(page, dialog, proof);
  await press(dialog, 'Add');
  // The caller goes on with the page behind the dialog, so the journey counts as added once the
  // dialog is gone.
  await dialog.waitFor({ state: 'detached' });
}

test('a local travel claim is drafted, completed, reverted, corrected and approved for less', async () => {
  const [page, first] = await Promise.all([phoneOf(app, employee), phoneOf(app, manager)]);
  await press(page, 'Local Travel Allowance');
  await press(page, 'Add request');
  await travel(page, 'Court', '180.75');
  // A draft may be saved without bill number, remark and tour diary. The Update below refuses the
  // same gaps.
  await press(page, 'Save as Draft');
  await expectToast(page, 'Request has been submitted');
  const id = await newestId(page);

  await press(await openCard(page, id), 'Edit');
  await travel(page, 'Airport', '420', pdf('taxi.pdf'));
  await press(page, 'Update');
  await expectToast(page, 'Fill All the Mandatory Filelds');
  await type(page, 'Bill Number *', '3316');
  await type(page, 'remark *', 'Hearing');
  await attach(page, group(page, 'Approved Tour Diary *'), pdf('diary.pdf'));
  await press(page, 'Update');
  await expectToast(page, 'Request has been updated');

  await openWaiting(first, 'Local Travel Allowance');
  const reverted = await openCard(first, id);
  // The journeys cost 180.75 and 420, together 600.75, and the total is shown without its
  // fraction. The exact match would fail on "600.75".
  await group(first, 'Total Amount (INR)').getByText('600', { exact: true }).waitFor();
  // The taxi bill belongs to the journey added last, so it is looked for in the card's last row.
  expect(await readDocument(first, reverted.getByRole('listitem').last())).toContain('taxi.pdf');
  await decide(first, reverted, 'Revert', 'Which hearing?');

  await press(page, 'Home');
  await press(page, 'Local Travel Allowance');
  await idle(page);
  await press(await openCard(page, id), 'Edit');
  await type(page, 'remark *', 'Hearing of the appeal');
  await press(page, 'Update');
  await expectToast(page, 'Request has been updated');

  await press(first, 'Home');
  await press(first, 'Local Travel Allowance');
  await idle(first);
  const card = await openCard(first, id);
  // The corrected remark proves that this card shows the request after the second update, not the
  // state that was reverted.
  await card.getByText('Hearing of the appeal').waitFor();
  await type(card, 'Amount Passed *', '500');
  await decide(first, card, 'Review');
  await review(app, ProcessId.localTravelAllowanceRequest, id, reviewer);

  const last = await phoneOf(app, approver);
  await openWaiting(last, 'Local Travel Allowance');
  const passed = await openCard(last, id);
  // The manager passed 500 of the 600 claimed. The approver's field has to start from that amount,
  // which nobody typed on this phone.
  expect(await textIn(passed, 'Amount Passed *')).toBe('500');
  await decide(last, passed, 'Approve');
});

test('a document that was only picked goes along with a buy-back, once it has a name', async () => {
  const [page, first] = await Promise.all([phoneOf(app, employee), phoneOf(app, manager)]);
  await press(page, 'Laptop Mobile Handset Buy Back');
  await press(page, 'Add request');
  await choose(page, 'Request For *', 'Laptop');
  await page.getByText('Swift 14').waitFor();
  await type(page, 'remarks *', 'I would like to keep it');
  const documents = group(page, 'Supportive Document *');
  await attach(page, documents, pdf('letter.pdf'));
  await press(page, 'Submit');
  // The file was picked but has no name yet, which holds the request back. Afterwards only the
  // name is typed: the file must not have to be picked again, and the manager reads it below.
  await documents.getByText('Please enter value.').waitFor();
  await type(documents, 'Document Name', 'Letter');
  await press(page, 'Submit');
  await expectToast(page, 'Request has been submitted');

  const id = await newestId(page);
  await openWaiting(first, 'Laptop Mobile Handset Buy Back');
  const card = await openCard(first, id);
  expect(await readDocument(first, card)).toContain('letter.pdf');
  // One more than the limit is refused and the limit itself passes, so 45000 is still allowed.
  await type(card, 'Amount Sanctioned *', '45001');
  await card.getByRole('textbox', { name: 'Remarks' }).fill('Seen');
  await press(card, 'Review');
  await card.getByText('Amount Sanctioned cannot be greater than Approved Amount').waitFor();
  await type(card, 'Amount Sanctioned *', '45000');
  await decide(first, card, 'Review');
});
