/*
 * Plays medical requests from both sides, with the employee's phone and the manager's desk open at
 * the same time where a request changes hands. The card is returned and sent again, the claim is
 * built up from a draft and then limited by what it adds up to, and the authorisation is one that
 * already waits for the manager. The id read from the employee's list links the two sides, and
 * documents are compared with the content that was attached.
 */
import { signIns } from '../demo/people';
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

/**
 * Both names serve twice: as the button on the employee's dashboard and as the tile on the
 * manager's side.
 */
const CARD = 'Medical Identity Card';
const ALLOWANCE = 'Medical Allowance';

const app = appForTests();

test('a card is for the dependants, and its photo survives a revert', async () => {
  const [page, desk] = await Promise.all([phoneOf(app, signIns.employee), phoneOf(app, signIns.manager)]);
  await press(page, CARD);
  await press(page, 'Add request');
  await press(page, 'Delete row');
  await press(page, 'Undo');
  // The row's button is back only if Undo has restored the row.
  await page.getByRole('button', { name: 'Delete row' }).waitFor();
  await type(page, 'Initiator Remarks', 'First card');
  const photo = pdf('family.pdf');
  await attach(page, page, photo);
  await press(page, 'Submit');
  await expectToast(page, 'Successfully Apply Medical Card.');
  const id = await newestId(page);

  await openWaiting(desk, CARD);
  await decide(desk, await openCard(desk, id), 'Revert', 'Please add your mother');
  await press(page, 'Back');
  await press(page, CARD);
  await press(await openCard(page, id), 'Edit');
  // Nothing is attached on this second sending, so the photo read at the end must be the one from
  // the first.
  await press(page, 'Update');
  await expectToast(page, 'Successfully update Medical Card.');
  const card = await openCard(page, id);
  await card.getByText('Mother').waitFor();
  expect(await readDocument(page, card)).toBe(String(photo.buffer));
});

test('a claim grows from an empty draft, and managers pass no more than it claims', async () => {
  const [page, desk] = await Promise.all([phoneOf(app, { id: '100111' }), phoneOf(app, signIns.manager)]);
  await press(page, ALLOWANCE);
  await press(page, 'Add request');
  // Nothing has been filled in yet; a draft is accepted without the mandatory fields that Update
  // asks for later.
  await press(page, 'Save as Draft');
  await expectToast(page, 'Request has been submitted');
  const id = await newestId(page);
  await press(await openCard(page, id), 'Edit');

  const dialog = page.getByRole('dialog');
  // More than one list has a "+ Add" button, so the press is confined to the group of the list
  // that is meant.
  await press(page.getByRole('group', { name: 'Tests Undertaken On' }), '+ Add');
  await chooseDay(page, 'Date *', day(-3));
  await choose(page, 'Type *', 'PATHOLOGY');
  await type(dialog, 'Fees *', '150.75');
  await press(dialog, 'Add');
  // `dialog` is looked up anew at each use and stands for the next row's dialog too, so the first
  // has to be gone before that one opens.
  await dialog.waitFor({ state: 'detached' });
  await press(page.getByRole('group', { name: '+ Add' }), '+ Add');
  await type(dialog, 'Cash Memo No. *', 'A-1');
  await chooseDay(page, 'Purchase Date *', day(-3));
  await type(dialog, 'Name Of Medicine *', 'Cetirizine');
  await choose(page, 'Qty *', '30');
  await type(dialog, 'Price *', '300');
  await type(dialog, 'Pharmacy Name *', 'City Chemist');
  await press(dialog, 'Add');
  await dialog.waitFor({ state: 'detached' });
  // 150.75 and 300 make 450.75, and the field shows 450: the fraction is dropped, not rounded up.
  // The quantity of 30 does not multiply the price.
  expect(await page.getByRole('textbox', { name: 'Total Amount Claimed' }).inputValue()).toBe('450');

  await type(page, 'If Married, The Place Where Wife/Husband Is Employee *', 'State Bank');
  await type(page, 'Name Of The Patient *', 'REKHA');
  await choose(page, 'Relationship *', 'Spouse');
  await choose(page, 'Age *', '36');
  await type(page, 'Place At Which Patient Fell Ill *', 'New Delhi');
  await attach(page, page.getByRole('group', { name: 'Attach Enclosures' }), pdf('bills.pdf'));
  // All but the declaration is filled in, and that alone must hold the claim back.
  await press(page, 'Update');
  await expectToast(page, 'Fill All the Mandatory Filelds');
  await page.getByRole('checkbox', { name: /I hereby declare/ }).click();
  await press(page, 'Update');
  await expectToast(page, 'Successfully Update Medical Allowance.');

  await openWaiting(desk, ALLOWANCE);
  const card = await openCard(desk, id);
  await chooseDay(desk, 'Effective Date *', day());
  // One more than the 450 claimed, the smallest whole amount that has to be refused.
  await type(card, 'Amount Sanctioned *', '451');
  // `decide` waits for a message of success, so the attempt that is to be refused is spelled out
  // by hand.
  await card.getByRole('textbox', { name: 'Remarks' }).fill('Seen');
  await press(card, 'Review');
  await expectToast(desk, 'Amount Sanctioned cannot be greater than Amount Claimed');
  await type(card, 'Amount Sanctioned *', '400');
  await decide(desk, card, 'Review');
  await idle(desk);
  // The card is looked up and opened again, since the list may have been drawn anew after the
  // review.
  const reviewed = await openCard(desk, id);
  await reviewed.getByRole('group', { name: 'Amount Passed' }).getByText('400').waitFor();
});

test('an authorisation is found by its employee, and reviewed with a document', async () => {
  const page = await phoneOf(app, signIns.manager);
  await openWaiting(page, 'Medical Authorization For Serving Employee');
  const others = page.getByText('100111', { exact: true });
  // Another employee's entry has to be there first; otherwise its absence after the search would
  // prove nothing.
  await others.first().waitFor();
  await type(page, 'Request Id/Employee Id', '100112');
  await others.first().waitFor({ state: 'detached' });

  const card = await openCard(page, await newestId(page));
  await type(card, 'Document Name', 'Estimate');
  const estimate = pdf('estimate.pdf');
  await attach(page, card, estimate);
  // `count` does not wait, but the open card has already shown its other controls by now.
  expect(await card.getByRole('button', { name: 'Revert' }).count()).toBe(0);
  await decide(page, card, 'Review');
  // The document is reached through the finished review step, and its link is then looked for on
  // the whole page.
  await card.getByRole('button', { name: 'Reviewed' }).click();
  expect(await readDocument(page, page)).toBe(String(estimate.buffer));
});
