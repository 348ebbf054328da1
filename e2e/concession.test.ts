/*
 * Checks two long forms whose fields and limits depend on one another: a travel concession letter
 * and a house lease. The first test fills the letter step by step on the employee's phone, then
 * lets the manager try too high an amount before a lower one. The second starts at the approver,
 * who rejects a waiting lease, and goes on with the employee who corrects it. Many steps provoke a
 * refusal on purpose, so the order in which fields are filled is part of what is tested.
 */
import type { Page } from 'playwright-core';
import { findEmployee, signIns } from '../demo/people';
import { day } from '../demo/state';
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
  type,
} from './gestures';
import { appForTests, idle } from './harness';

const app = appForTests();

const LTC = 'LTC Bharat Darshan/Hometown';
/**
 * The field is looked up by this exact text, star included, so the slightest change of the form's
 * label has to be made here too.
 */
const BLOCK = 'SUB: PERMISSION TO AVAIL L.T.C. FOR VISITING HOME-TOWN/BHARAT DARSHAN FOR THE BLOCK OF YEAR *';
const CITY =
  'Sir, 1. I intend to avail L.T.C (Home-Town/Bharat Darshan) for self and the members of my family for visiting/in lieu of *';

/** The first option that a field offers. */
async function chooseFirst(page: Page, field: string) {
  await page.getByRole('combobox', { name: field, exact: true }).click();
  // The sheet that comes last in the page is taken, in case another dialog is open beneath it.
  const sheet = page.getByRole('dialog').last();
  // Which years are on offer does not matter to the test, so it names none and takes what comes
  // first.
  await sheet.getByRole('radio').first().click();
  await press(sheet, 'Submit');
  await idle(page);
}

test('a letter grows with its choices, and its manager sanctions no more than it asks for', async () => {
  const [page, desk] = await Promise.all([phoneOf(app, signIns.employee), phoneOf(app, signIns.manager)]);
  await press(page, LTC);
  await press(page, 'Add request');
  await choose(page, 'Request For *', 'LTC-Enchashment');
  await expect(page.getByLabel('For location *').isEditable()).resolves.toBe(false);
  await choose(page, 'Request For *', 'LTC-Bharat Darshan');
  const years = page.getByRole('combobox', { name: BLOCK, exact: true });
  // The years stay locked until the next choice says how the concession is availed; only then can
  // chooseFirst open them.
  await expect(years.isEnabled()).resolves.toBe(false);
  await choose(page, 'Availing LTC For', 'Calender');
  await idle(page);
  await chooseFirst(page, BLOCK);
  await chooseFirst(page, 'For the block years *');
  await choose(page, CITY, 'Jaipur');
  await page.getByRole('checkbox', { name: 'ROHAN VERMA' }).click();
  for (const [field, text] of Object.entries({
    'For location *': 'Pink City',
    '3.It is further declared that my wife/husband who is employed in *': 'None',
    '4. My Parent(s) monthly income is Rs. *': '3000',
    'Is Rs. *': '9000',
    '6. I have separately applied for *': '5',
    'Days leave *': 'Earned Leave',
    Remarks: 'Holidays',
    'Document Name': 'Tickets',
  }))
    await type(page, field, text);
  await chooseDay(page, 'From Date *', day(20));
  await chooseDay(page, 'To Date *', day(25));
  await page.getByLabel(/^7. It is requested/).fill('20000');
  // Nobody types the words: the form has to derive them from the 20000 entered above.
  await expect(page.getByLabel('(Rupees) *').inputValue()).resolves.toBe('Twenty Thousand');
  // Point 9 is still empty too, yet the attachment is reported first. The second Submit then names
  // the empty field, and the third goes through.
  await press(page, 'Submit');
  await expectToast(page, 'please add attachment.');
  await attach(page, page, pdf('tickets.pdf'));
  await press(page, 'Submit');
  await page.getByText('Please enter Enter Company Name').waitFor();
  await page.getByLabel(/^9. It is further/).fill('None');
  await press(page, 'Submit');
  await expectToast(page, 'Ltc Hometown apply successfully.');

  const id = await newestId(page);
  await openWaiting(desk, LTC);
  const card = await openCard(desk, id);
  // The letter joins the chosen city and the typed location into one sentence.
  await card.getByText(/in lieu of Jaipur for location Pink City/).waitFor();
  // The letter asks for 20000, so 25000 must be refused and 15000 accepted. Remarks are filled in
  // as well, which leaves the amount as the reason for the refusal.
  await type(card, 'Amount Sanctioned *', '25000');
  await card.getByRole('textbox', { name: 'Remarks' }).fill('Seen');
  await press(card, 'Review');
  await card.getByText('Amount Sanctioned cannot be greater than Total Amount').waitFor();
  await type(card, 'Amount Sanctioned *', '15000');
  await decide(desk, card, 'Review');
});

test('a rejected lease is corrected, and keeps the documents that it had', async () => {
  const desk = await phoneOf(app, signIns.approver);
  await openWaiting(desk, 'House On Lease');
  const id = await newestId(desk);
  await decide(desk, await openCard(desk, id), 'Reject');

  // The lease has to be in this employee's own list, or openCard could not find it by the id that
  // the approver saw.
  const page = await phoneOf(app, findEmployee('100112') ?? signIns.employee);
  await press(page, 'House On Lease');
  await press(await openCard(page, id), 'Edit');
  // The number is malformed, but the first Update complains about mandatory fields, because the
  // declaration is not ticked. Once it is, the second Update gets as far as the number itself.
  await type(page, 'Owner PAN Number *', 'ABC');
  await press(page, 'Update');
  await expectToast(page, 'Please fill Mandatory fields');
  await page.getByRole('checkbox', { name: /^I solemnly declare/ }).click();
  await press(page, 'Update');
  await expectToast(page, 'Please enter Valid pan details');
  await type(page, 'Owner PAN Number *', 'ABCDE1234F');
  await attach(page, page.getByRole('group', { name: /^Floor Plan/ }), pdf('floor.pdf'));
  await press(page, 'Update');
  await expectToast(page, 'Successfully update House on lease.');
  const card = await openCard(page, id);
  expect(await readDocument(page, card.getByRole('group', { name: 'Floor Document' }))).toContain('floor');
  // Only the floor plan was attached in this edit, so a deed that can still be viewed shows that
  // the update kept the older documents.
  await card.getByRole('group', { name: 'Lease Deed' }).getByText('View Document').waitFor();
});
