/*
 * Plays two property processes through the app with several signed-in phones against one demo
 * server. In both tests the employee files a return, the managers pass it on, and the employee
 * then confirms the approved return by a second request. The id read after filing ties the phones
 * together: the other roles find their card by it. Steps on different phones therefore have to
 * stay in order, since a card can be opened by a manager only after the request before it has been
 * accepted.
 */
import type { Page } from 'playwright-core';
import { ProcessId } from '../app/core/constants';
import { signIns } from '../demo/people';
import {
  attach,
  choose,
  chooseDay,
  decide,
  expectToast,
  newestId,
  openCard,
  openWaiting,
  pdf,
  phoneOf,
  press,
  readDocument,
  review,
} from './gestures';
import { appForTests, idle } from './harness';

const { employee, manager, reviewer, approver } = signIns;

const app = appForTests();

/** Begins a return, and answers all questions that ask for a text. */
async function answerAll(page: Page, tile: string) {
  // Starts from a screen that shows the tile. The wait before the boxes are listed matters because
  // `all()` takes what is there at that moment and does not wait; fields that appear later, after
  // a choice, get no answer here.
  await press(page, tile);
  await press(page, 'Add request');
  await idle(page);
  for (const [index, box] of (await page.getByRole('textbox').all()).entries())
    await box.fill(`Answer ${index + 1}`);
}

async function reopen(page: Page, tile: string) {
  await press(page, 'Home');
  await press(page, tile);
  await idle(page);
}

/** Has a reviewed return approved. */
async function approve(process: string, tile: RegExp, id: string) {
  // Both reviews have to be through before the approver looks, as the approver decides last.
  await review(app, process, id, manager, reviewer);
  const page = await phoneOf(app, approver);
  await openWaiting(page, tile);
  await decide(page, await openCard(page, id), 'Approve');
}

test('a movable return that came back is corrected, approved and confirmed with its document', async () => {
  const [page, first] = await Promise.all([phoneOf(app, employee), phoneOf(app, manager)]);
  const offer = pdf('offer.pdf');
  await answerAll(page, 'Movable Property');
  // Sent with every text answered but the declaration not ticked and no document attached. The two
  // refusals come one after the other: first the mandatory fields, then, once the box is ticked,
  // the document.
  await press(page, 'Submit');
  await expectToast(page, 'Please fill Mandatory fields');
  await page.getByRole('checkbox', { name: /^I ASHA VERMA S\/D\/W\/O\. RAM VERMA/ }).click();
  await press(page, 'Submit');
  await page.getByText('Please Attach Document').waitFor();
  await attach(page, page, offer);
  await press(page, 'Submit');
  await expectToast(page, 'Successfully Apply Movable.');
  const id = await newestId(page);

  // The anchors keep the pattern from matching "Movable Property Confirmation" as well.
  await openWaiting(first, /^Movable Property$/);
  await decide(first, await openCard(first, id), 'Revert');
  await reopen(page, 'Movable Property');
  await press(await openCard(page, id), 'Edit');
  await page.getByLabel('Remarks', { exact: true }).fill('Corrected');
  await press(page, 'Update');
  await expectToast(page, 'Successfully update Movable.');
  // The corrected return keeps its id, so the same one serves for the second round.
  await approve(ProcessId.movableProperty, /^Movable Property$/, id);

  await reopen(page, 'Movable Property Confirmation');
  await press(await openCard(page, id), 'Add request');
  await press(page, 'Submit');
  await expectToast(page, 'Request has been submitted');
  await press(first, 'Home');
  await press(first, 'Movable Property Confirmation');
  await idle(first);
  // The confirmation is a request of its own, so its card is found by the newest id and not by
  // that of the return.
  const card = await openCard(first, await newestId(first));
  // "Corrected" was typed into the return, not into the confirmation, so finding it here shows
  // that the values were carried over. The same goes for the document below, which was attached
  // once, to the return.
  await card.getByRole('group', { name: 'Remarks' }).getByText('Corrected').waitFor();
  expect(await readDocument(first, card)).toBe(String(offer.buffer));
});

test('an immovable return says what "Others" are, and the manager reads the choice confirmed', async () => {
  const [page, first] = await Promise.all([phoneOf(app, employee), phoneOf(app, manager)]);
  const mode = 'Mode of acquisition/disposal';
  await answerAll(page, 'Immovable Property');
  await chooseDay(page, 'Probable date of acquisition/disposal of property.', '2027-01-15');
  await choose(page, mode, 'Gift by relative');
  await choose(page, 'Whether free-hold or lease hold', 'Others');
  const sources = 'In cases of acquisition, source or sources from which financed/proposed to be financed';
  await choose(page, sources, 'Others');
  // Two choices of "Others" open two text fields with the same label, told apart by position.
  // Neither existed when the texts were answered. Filling just the first must still be refused,
  // which shows that the second is mandatory too.
  await page.getByLabel('Others', { exact: true }).first().fill('Shared');
  await page.getByRole('checkbox').click();
  await attach(page, page, pdf('deed.pdf'));
  await press(page, 'Submit');
  await expectToast(page, 'Please fill Mandatory fields');
  await page.getByLabel('Others', { exact: true }).last().fill('A fund');
  await press(page, 'Submit');
  await expectToast(page, 'Immovable Property added successfully.');
  const id = await newestId(page);
  await approve(ProcessId.immovableProperty, /^Immovable Property$/, id);

  await reopen(page, 'Immovable Property Confirmation');
  await press(await openCard(page, id), 'Add request');
  // Waits for the value of the approved return before changing it. This proves that the form
  // starts from that return, and keeps the new choice from being made before the old one has
  // arrived.
  await page.getByRole('combobox', { name: mode }).getByText('Gift by relative').waitFor();
  await choose(page, mode, 'Friends Outright Purchase');
  await press(page, 'Submit');
  await expectToast(page, 'Request has been submitted');
  await openWaiting(first, 'Immovable Property Confirmation');
  const card = await openCard(first, await newestId(first));
  // The manager has to see the value of the confirmation, not "Gift by relative" from the return.
  await card.getByRole('group', { name: mode }).getByText('Friends Outright Purchase').waitFor();
});
