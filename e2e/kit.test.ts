/*
 * Tries the form fields one by one in the gallery, on a single phone page that all tests share. A
 * test therefore begins by going to its own page of the gallery: `show` only moves there, while
 * `open` also reloads, so that nothing entered earlier is left, and hands back the empty example.
 * What a field holds is read as a screen reader or a user would get it, and uploads are counted at
 * the demo server.
 */
import type { Locator, Page } from 'playwright-core';
import type { FieldType } from '../app/components/common/forms/fields';
import { ServiceEnum } from '../app/services/ServiceEnum';
import { attach, chooseDay, expectToast, hearFault, pdf, press, type } from './gestures';
import { idle, startApp, type TestApp } from './harness';

let gallery: TestApp;
let page: Page;

beforeAll(async () => {
  gallery = await startApp('gallery');
  page = await gallery.newPhone();
});
afterAll(() => gallery.close());

/** Opens a page of the gallery. */
async function show(name: string) {
  // Only the part after the # changes, so the browser stays in the loaded app and does not start
  // it again.
  await page.goto(`${page.url().split('#')[0]}#${name}`);
  await page.getByRole('heading', { name, exact: true }).waitFor();
  await idle(page);
}

/** Opens a page of the gallery anew and returns the part in which the field is empty. */
async function open(name: string) {
  await show(name);
  // A change of the # alone keeps the running app and what was entered in it; the reload starts
  // the app afresh.
  await page.reload();
  await idle(page);
  return page.getByRole('group', { name: 'Empty', exact: true });
}

/** How a screen reader hears each field once it is filled. */
const spoken: Record<FieldType, string[]> = {
  input: ['textbox "Purpose *"'],
  picker: ['combobox "Leave Type": Earned Leave'],
  reason: ['combobox "Reason": Official tour', 'textbox "Comment"'],
  checkbox: ['checkbox "I undertake to refund any difference', '[checked]'],
  MultiRadio: ['radiogroup "Residence"', 'radio "Own house"\n', 'radio "Rented" [checked]'],
  dateInput: ['combobox "Date of purchase *": 02-03-2025'],
  from_to_date: ['combobox "From Date *": 02-03-2025', 'combobox "To Date *": 14-03-2025'],
  naitveDateInput: ['combobox "Date of birth": 02-03-1985'],
  monthInput: ['combobox "Month of claim": March 2025'],
  from_to_month: ['combobox "From": 01/2025', 'combobox "To" [disabled]: 03/2025'],
  timeInput: ['combobox "In Time *": 09:05 am'],
  inOutTimePicker: ['group "Recorded In Time": Recorded In Time 09:05'],
  attachment: ['group "Bill *"', 'Bill of March.pdf 0.5 MB', 'button "Remove document"'],
  multiAttachment: ['group "Documents"', 'listitem', 'button "Delete row"', 'button "View Document"'],
  findEmp: ['group "Link Officer In Absence"', 'textbox "Employee code": "100102"'],
  reportingOfficer: ['group "Reporting Officer"', 'textbox "Reporting Officer": RAVI MEHTA'],
  addOwner: ['group "Owner Details"', 'textbox "Owner Address"', 'button "Add Owner"'],
  addForm: ['group "Journeys"', 'button "+ Add Journey"', 'group "Place of visit": Place of visit Chennai'],
  addViewFooter: ['listitem', 'button "Delete row"', 'group "Fare": Fare 1250'],
  addViewTable: ['listitem', 'checkbox "Transport Allowance" [checked]', 'checkbox "Washing"\n'],
  addExpense: ['listitem', 'textbox "Newspaper"', 'combobox "From": 01/2025', 'textbox "Amount": "450"'],
  View: ['group "Office": Office Regional Office, Mumbai'],
  button: ['button "Calculate"'],
  withdraw: ['heading "Withdrawal Remark"', 'textbox "Withdrawal Remark"', 'button "Withdraw"'],
};

// Each line is looked for as a piece of Playwright's aria snapshot, which writes one element per
// line with its states behind the name. A line that ends in a newline, such as the one for "Own
// house", thus also proves that no [checked] follows.
test.each(Object.entries(spoken))('%s is heard by its name and value', async (name, lines) => {
  await show(name);
  const heard = await page.getByRole('group', { name: 'Filled', exact: true }).ariaSnapshot();
  for (const line of lines) expect(heard).toContain(line);
});

test('each end of a range of dates limits the other', async () => {
  // The returned empty part is not used here; the call is for the reload, which brings back the
  // stored range of 2 to 14 March 2025.
  await open('from_to_date');
  const range = page.getByRole('group', { name: 'Filled', exact: true });
  const sheet = page.getByRole('dialog');
  const day = (name: string) => sheet.getByRole('button', { name, exact: true });

  // a stored range may move to later days
  await range.getByLabel('From Date *').click();
  // The 15th lies after the stored end, the 14th, and can be picked as a start all the same.
  expect(await day('15 March 2025').isDisabled()).toBe(false);
  await day('10 March 2025').click();
  await press(sheet, 'Submit');
  await range.getByLabel('To Date *').click();
  // The start is now the 10th, so the day before it is closed to the end.
  expect(await day('9 March 2025').isDisabled()).toBe(true);
  await day('20 March 2025').click();
  await press(sheet, 'Submit');
  await range.getByLabel('From Date *').click();
  // The end has been picked as the 20th in this visit, and from then on it does limit the start.
  expect(await day('21 March 2025').isDisabled()).toBe(true);
  // Cancel has to drop this choice: the range still reads 10 to 20 March afterwards.
  await day('12 March 2025').click();
  await press(sheet, 'Cancel');
  expect(await range.ariaSnapshot()).toMatch(/10-03-2025[\s\S]+20-03-2025/);
});

test('a phone that lies on its side shows six weeks, and that the dialog of a row goes on', async () => {
  // The page is shared with the tests that follow, so its upright size is kept and put back at the
  // end.
  const upright = page.viewportSize();
  await page.setViewportSize({ width: 844, height: 390 });
  // Asks the browser what lies at the middle of the button, 4 pixels above its lower edge. For a
  // button at left 100, top 300, 40 wide and 44 high that is the point 120, 340. The answer is
  // false if something else covers that point, or if it lies outside the screen, where
  // `elementFromPoint` gives null.
  const isInView = (button: Locator) =>
    button.evaluate((node) => {
      const { left, top, width, height } = node.getBoundingClientRect();
      return node.contains(document.elementFromPoint(left + width / 2, top + height - 4));
    });
  await show('dateInput');
  await page.getByRole('group', { name: 'Filled', exact: true }).getByRole('combobox').first().click();
  // March 2025 begins on a Saturday and has 31 days, so it spreads over six weeks and its last day
  // stands in the sixth.
  expect(await isInView(page.getByRole('button', { name: '31 March 2025' }))).toBe(true);
  await press(page, 'Cancel');

  await show('addForm');
  await page.getByRole('button', { name: '+ Add Journey' }).first().click();
  const add = page.getByRole('dialog').getByRole('button', { name: 'Add', exact: true });
  expect(await isInView(add)).toBe(false);
  // Playwright scrolls a button into view before it clicks, so this passes only if the dialog can
  // be scrolled down to it.
  await add.click();
  await press(page, 'Close');
  if (upright) await page.setViewportSize(upright);
});

test('a picker searches its options and keeps the old choice until another is submitted', async () => {
  const field = await open('picker');
  const box = field.getByRole('combobox', { name: 'Leave Type' });
  const sheet = page.getByRole('dialog', { name: 'Select Leave Type' });
  await box.click();
  await sheet.getByRole('radio', { name: 'Casual Leave' }).click();
  await press(sheet, 'Submit');
  // the arrow at its end opens it as well
  const { width = 0 } = (await box.boundingBox()) ?? {};
  // The position counts from the upper left corner of the box: with a width of 350 the click lands
  // at 340, near the right end.
  await box.click({ position: { x: width - 10, y: 20 } });
  await type(sheet, 'Search', 'half');
  expect(await sheet.getByRole('radio').allTextContents()).toEqual(['Half Pay Leave on medical certificate']);
  // The chosen Casual Leave is filtered out of sight now. The sheet has to stay open on this
  // Submit, since the next step clicks in it.
  await press(sheet, 'Submit');
  await sheet.getByRole('radio').click();
  await press(sheet, 'Cancel');
  expect(await box.textContent()).toBe('Casual Leave');
});

test('a list of options is one stop of the tab key, and arrows walk through it', async () => {
  const field = await open('picker');
  await field.getByRole('combobox', { name: 'Leave Type' }).press('Enter');
  const sheet = page.getByRole('dialog', { name: 'Select Leave Type' });
  await sheet.getByRole('textbox', { name: 'Search' }).focus();
  const heard: (string | null)[] = [];
  // Tab enters the list at its first option, two arrows go down to the third and Space chooses it.
  // The next Tab leaves the list for Cancel, and Shift+Tab comes back to the chosen option, not to
  // the first. ArrowUp then moves the focus to the second without choosing it, which is why the
  // third is still checked at the end.
  for (const key of ['Tab', 'ArrowDown', 'ArrowDown', 'Space', 'Tab', 'Shift+Tab', 'ArrowUp', 'Shift+Tab']) {
    await page.keyboard.press(key);
    heard.push(
      await sheet
        .locator(':focus')
        .evaluate((control) => control.getAttribute('aria-label') ?? control.textContent),
    );
  }
  const [casual, earned, halfPay] = await sheet.getByRole('radio').allTextContents();
  expect(heard).toEqual([casual, earned, halfPay, halfPay, 'Cancel', halfPay, earned, 'Search']);
  expect(await sheet.getByRole('radio', { checked: true }).textContent()).toBe(halfPay);
});

test('a list of thousands is drawn as far as it is seen, by keyboard and search as well', async () => {
  const field = await open('picker with 3000 options');
  await field.getByRole('combobox', { name: 'City' }).click();
  const sheet = page.getByRole('dialog', { name: 'Select City' });
  const option = (name: string) => sheet.getByRole('radio', { name, exact: true });
  await option('City 1').waitFor();
  // Only a small part of the 3000 options may exist in the page at a time.
  expect(await sheet.getByRole('radio').count()).toBeLessThan(100);
  await option('City 2').focus();
  await page.keyboard.press('Space');
  expect(await option('City 2').isChecked()).toBe(true);
  // This option is far below the part drawn so far, so the search has to look through the data and
  // not through what is on the screen.
  await type(sheet, 'Search', 'city 2999');
  await option('City 2999').click();
  await press(sheet, 'Submit');
  expect(await field.getByRole('combobox', { name: 'City' }).textContent()).toBe('City 2999');
});

test('a file that is too large or of another type is refused and leaves the picked one alone', async () => {
  const field = await open('attachment');
  // The name's letters and emoji take more bytes than `padEnd` counts, which makes 250,008 bytes
  // in all. Shown as 0.3 MB, that counts a megabyte as a million bytes; with 1,048,576 it would
  // round to 0.2.
  await attach(page, field, pdf('बिल 🧾.pdf', 250_000));
  await field.getByText('बिल 🧾.pdf').waitFor();
  await field.getByText('0.3 MB').waitFor();
  // One byte more than a million, the smallest size over the limit. The name is plain ASCII, so
  // here characters and bytes are the same number.
  await attach(page, field, pdf('scan.pdf', 1_000_001));
  await expectToast(page, 'File size should not be more than 1 MB.');
  // The content still begins like a PDF; only the name and the stated type differ.
  await attach(page, field, { ...pdf('notes.txt'), mimeType: 'text/plain' });
  await expectToast(page, 'PDF or JPEG format only');
  await field.getByText('बिल 🧾.pdf').waitFor();
  await press(field, 'Remove document');
  expect(await field.getByText('बिल 🧾.pdf').count()).toBe(0);
});

test('a row is added once, with its file, when nothing is missing', async () => {
  // The demo server serves the whole file, and the count of uploads below is meant for this test
  // alone.
  gallery.demo.reset();
  const field = await open('addForm');
  await press(field, '+ Add Journey');
  const dialog = page.getByRole('dialog', { name: 'Journeys' });
  await attach(page, dialog, pdf('ticket.pdf'));
  // The place is still missing, so the dialog has to stay open with the file that was picked
  // before.
  await press(dialog, 'Add');
  await dialog.getByText('Please enter Place of visit').waitFor();
  await type(dialog, 'Place of visit', 'القاهرة ✈️ Cairo');
  await chooseDay(page, 'Date', '2025-03-02');
  await type(dialog, 'Fare', '12,5');
  // Two clicks in quick succession must not send the file twice or add a second row; both are
  // counted below.
  await dialog.getByRole('button', { name: 'Add', exact: true }).dblclick();

  await field.getByRole('button', { name: 'View Document' }).waitFor();
  expect(await field.getByRole('listitem').count()).toBe(1);
  await field.getByRole('group', { name: 'Place of visit' }).getByText('القاهرة ✈️ Cairo').waitFor();
  await field.getByRole('group', { name: 'Fare' }).getByText('12,5').waitFor();
  expect(await gallery.demo.sent(ServiceEnum.UploadDocument)).toHaveLength(1);
  await press(field, 'Delete row');
  expect(await field.getByRole('listitem').count()).toBe(0);
});

test('what is typed reaches the screen as it stands, cut to the longest text that the field takes', async () => {
  await open('form with one field');
  const box = page.getByRole('textbox', { name: 'Purpose *' });
  // Number-like texts must not be turned into numbers, and the joined emoji and the Hebrew word
  // must come through whole. The 600 letters come back as the first 500.
  for (const text of ['1e9', '-5', '12,5', '  ', '👩‍👩‍👧 שלום', 'x'.repeat(600)]) {
    await box.fill('');
    await box.focus();
    // The text goes in at once to whatever has the focus, without key presses, hence the emptying
    // and focusing before it.
    await page.keyboard.insertText(text);
    await press(page, 'Submit');
    await page.getByText(JSON.stringify({ purpose: text.slice(0, 500) }), { exact: true }).waitFor();
  }
});

test('a search for an employee that finds nobody or fails leaves the finder usable', async () => {
  const field = await open('findEmp');
  await press(field, 'Find Employee');
  const dialog = page.getByRole('dialog', { name: 'Find Employee' });
  const search = dialog.getByRole('textbox', { name: 'Search employee by name or code' });
  await search.fill('Zz&page=2');
  await search.press('Enter');
  await dialog.getByText('No record found!').waitFor();
  // The search for SUNITA is the one that fails. The next one runs in the same dialog, without
  // closing it in between.
  await gallery.demo.next(ServiceEnum.EmpListSearch, 'refuse');
  await search.fill('SUNITA');
  await search.press('Enter');
  await idle(page);
  await search.fill('RAJESH');
  await search.press('Enter');
  await dialog.getByRole('radio', { name: /RAJESH KUMAR/ }).click();
  await press(dialog, 'Add');
  expect(await field.getByRole('textbox', { name: 'Employee code' }).inputValue()).toBe('100102');
  // Once the dialog has closed, the focus must be back on the button that opened it.
  await field.locator('button:focus').filter({ hasText: 'Find Employee' }).waitFor();
});

test('the first field with an error comes into view and says what is wrong', async () => {
  await open('form');
  // With the purpose filled in, Leave Type is the first field left with an error.
  await page.getByLabel('Purpose *').first().fill('Audit');
  await press(page, 'Submit');
  expect(await hearFault(page)).toEqual(['Leave Type', 'Please enter value']);
  const message = await page.getByText('Please enter value').first().elementHandle();
  // Polled, since scrolling may take a while. If there is no element, top falls back to 0 and the
  // condition stays false.
  await page.waitForFunction((line) => {
    const { top = 0, bottom = 0 } = line?.getBoundingClientRect() ?? {};
    return top > 0 && bottom < innerHeight;
  }, message);
});
