/*
 * Walks through the screens on which an employee looks things up, and checks what search and
 * filter leave in the lists. Each test signs in on a new phone, while the app and its demo server
 * are shared by the whole file. Results are judged by the number of list items, and documents by a
 * phrase in the downloaded text.
 */
import { signIns } from '../demo/people';
import { choose, heading, phoneOf, press, readDocument, type } from './gestures';
import { appForTests, idle } from './harness';

const app = appForTests();

test('holidays, policies and documents are found by search or filter, and open', async () => {
  const page = await phoneOf(app, signIns.employee);
  // Playwright's `count` does not wait for items to appear, so a list has to be settled before
  // this is called.
  const entries = () => page.getByRole('listitem').count();
  await press(page, 'My Holidays');
  await press(page, 'Christmas Day');
  await heading(page, 'Description');
  await press(page, 'Close');
  await press(page, 'Home');

  await press(page, 'Policies & Circulars');
  await idle(page);
  const all = await entries();
  const search = (text: string) => type(page, 'Search policy by name or circular number', text);
  await search('rules');
  const some = await entries();
  await search('travel allowance');
  expect(await entries()).toBe(1);
  // Going back from one hit to the earlier words must give the earlier number, so a search narrows
  // the whole list and not the last result.
  await search('rules');
  expect([await entries(), some < all]).toEqual([some, true]);
  await search('');
  await press(page, 'Filter');
  await type(page, 'Circular Number', 'conduct');
  await press(page, 'Apply Filter');
  await page.getByRole('button', { name: 'Conduct Rules' }).click();
  expect(await entries()).toBe(1);
  expect(await readDocument(page, page, 'Download Attachment')).toContain('Conduct Rules');
  await press(page, 'Home');

  await press(page, 'Documents/Letters Attachments');
  await idle(page);
  // The second round starts from the list already narrowed to Leave Balance, so its single Gift
  // Noting item shows that a new choice replaces the old one.
  for (const process of ['Leave Balance', 'Gift Noting']) {
    await press(page, 'Filter');
    await choose(page, 'Process Name', process);
    await press(page, 'Apply Filter');
    await page.getByRole('button', { name: process }).waitFor();
    expect(await entries()).toBe(1);
  }
  await page.getByRole('button', { name: 'Gift Noting' }).click();
  expect(await readDocument(page, page)).toContain('Gift Noting Order');
});

test('the directory finds an employee while one types, and shows the card', async () => {
  const page = await phoneOf(app, signIns.employee);
  await press(page, 'Directory');
  const search = (text: string) => type(page, 'Search by employee name or code', text);
  await search('nobody');
  await page.getByText('No Employee Data Found').waitFor();
  await search('100104');
  await page.getByRole('button', { name: 'VIKRAM MALHOTRA' }).click();
  await page
    .getByRole('group', { name: 'Official Email' })
    .getByText('vikram.malhotra@tavu.example')
    .waitFor();
  // The card was opened from a search, and its result must still be there on return.
  await press(page, 'Back');
  await page.getByRole('button', { name: 'VIKRAM MALHOTRA' }).waitFor();
});

test('advances are filtered by type, and open with their document', async () => {
  const page = await phoneOf(app, signIns.employee);
  await press(page, 'Advances');
  await idle(page);
  await press(page, 'Filter');
  await choose(page, 'Advance Type', 'Vehicle');
  await press(page, 'Apply Filter');
  await idle(page);
  expect(await page.getByRole('listitem').count()).toBe(1);
  await page.getByRole('button', { name: 'Vehicle Advance' }).click();
  await page.getByRole('group', { name: 'Advance Amount' }).getByText('₹1,25,000').waitFor();
  expect(await readDocument(page, page, 'Download Attachment')).toContain('Vehicle Advance');
});
