/*
 * Files travel, overtime and newspaper claims and follows them to the managers, with the
 * arithmetic of the amounts as the main concern. Claims are entered through the form, except for
 * the long overtime claim, which is posted straight to the server. The managers' side then tries
 * the limits: an amount above the claim is refused, and one equal to it goes through. Dates are
 * worked out from the demo's current day, so the tests do not depend on when they run.
 */
import dayjs from 'dayjs';
import type { Locator, Page } from 'playwright-core';
import { ProcessId } from '../app/core/constants';
import { ServiceEnum } from '../app/services/ServiceEnum';
import { signIns } from '../demo/people';
import { day } from '../demo/state';
import {
  attach,
  choose,
  chooseDay,
  chooseTime,
  decide,
  expectToast,
  group,
  hearFault,
  newestId,
  openCard,
  openWaiting,
  pdf,
  phoneOf,
  post,
  press,
  readDocument,
  review,
  textIn,
  type,
} from './gestures';
import { appForTests, idle } from './harness';

const app = appForTests();

/** Fills in and adds a row of a section; the dialog is the last one open. */
async function addRow(page: Page, section: string, work: () => Promise<unknown>) {
  // Several sections have a "+ Add" button, so the press is confined to the named one. The wait at
  // the end keeps the next step from finding the dialog that is still closing.
  await press(group(page, section), '+ Add');
  await work();
  await press(page, 'Add');
  await page.getByRole('dialog').waitFor({ state: 'detached' });
}

/**
 * The box is looked for inside `place`, but the sheet is looked for on the whole page, because it
 * opens as a dialog outside the line it belongs to. With the page as place, the first match is the
 * box of the claim itself, ahead of those in its lines. The month has to be written as the sheet
 * shows it, such as "January 2025".
 */
async function chooseMonth(page: Page, place: Page | Locator, half: string, month: string) {
  await place.getByRole('combobox', { name: half, exact: true }).first().click();
  const sheet = page.getByRole('dialog').last();
  await press(sheet, month);
  await press(sheet, 'Submit');
}

test('a travel claim is kept as a draft, completed, settled and approved', async () => {
  const [page, manager] = await Promise.all([phoneOf(app, signIns.employee), phoneOf(app, signIns.manager)]);
  await press(page, 'Travel Reimburse');
  await press(page, 'Add request');
  // The rows below are dated within this span, day -9 to day -7.
  await chooseDay(page, 'From Date *', day(-9));
  await chooseDay(page, 'To Date *', day(-7));
  await choose(page, 'Travel Reimbursement For *', 'Tour/Training');
  await addRow(page, 'Particulars of Journey and Halts *', async () => {
    await choose(page, 'Type *', 'Arrival');
    await type(page, 'Station *', 'Lucknow');
    await chooseDay(page, 'Date *', day(-9));
    await type(page, 'Hour *', '6');
  });
  await choose(page, 'Kind Of Journey I.E. Rail (Mail Or Passenger) Steamer, Air, Road *', 'By Train');
  await addRow(page, 'Kind Of Journey *', async () => {
    await choose(page, 'Class *', 'Sleeper');
    await type(page, 'Number Of Fares *', '1');
    await type(page, 'Amount *', '1500');
  });
  await type(page, 'Daily Allowance Amount *', '500');
  await addRow(page, 'Actual expenses towards hotel', async () => {
    await type(page, 'Name Of Hotel', 'Ashok');
    await type(page, 'Bill No.', '7');
    await type(page, 'Amount', '1000');
    await chooseDay(page, 'Bill Date', day(-7));
  });
  await type(page, '@Rs.', '200');
  await type(page, 'Deductions', '100');
  await type(page, 'Purpose of Journey *', 'Annual review');
  await type(page, 'Remarks *', 'As approved');
  await type(page, 'Bill No *', '88');
  // The words are checked against the sum after deductions: 4200 less 100 is 4100.
  expect(await textIn(page, 'Actual Expenses *')).toBe('4200');
  expect((await textIn(page, 'Rupees')).trim()).toBe('Four Thousand One Hundred');
  // The draft is accepted although both document groups marked with a star are still empty. They
  // are filled after the draft is opened again, before the update sends the claim on.
  await press(page, 'Save as Draft');
  await expectToast(page, 'Request has been submitted');

  const id = await newestId(page);
  await press(await openCard(page, id), 'Edit');
  await attach(
    page,
    group(page, 'Approved Tour Diary/ Tour Office Order/ Attendance Certificate *'),
    pdf('diary.pdf'),
  );
  await attach(page, group(page, 'Respective Bills *'), pdf('bills.pdf'));
  await press(page, 'Update');
  await expectToast(page, 'Request has been updated');

  await openWaiting(manager, 'Travel Reimburse');
  const card = await openCard(manager, id);
  await type(card, 'Advance Of T.A Of Rs *', '500');
  await chooseDay(manager, 'Dated On *', day());
  await chooseDay(manager, 'Effective Date *', day());
  await card.getByRole('textbox', { name: 'Remarks' }).fill('Seen');
  // Pressed before an approved amount has been typed, and refused with the message about the
  // limit. 4100, the claim after its deduction, is then accepted, so the limit itself is allowed.
  await press(card, 'Review');
  await card.getByText('Amount Approved cannot be greater than Net Amount').waitFor();
  await type(card, 'Amount Approved *', '4100');
  await decide(manager, card, 'Review');
  await review(app, ProcessId.travelCard, id, signIns.reviewer);
  expect(await readDocument(page, await openCard(page, id))).toContain('bills.pdf');
});

test('thirty hours of overtime are granted in full by all three managers', async () => {
  // `day(0)` is the Sunday that begins the current week. Going back at least one more week gives a
  // different past Sunday for each row.
  const sunday = (weeks: number) => dayjs(day()).day(0).subtract(weeks, 'week').format('DD/MM/YYYY');
  const worked = { ota_actual_hour_minute: '04:30', ota_actual_hour: '04.30', ota_rate_per_hour: '330.0' };
  // The dot parts hours from minutes and is no decimal point: six times 4:30 is 27:00, and 3:00
  // more makes 30:00. Added up as decimals the same values would give 28.80.
  const hours = ['04.30', '04.30', '04.30', '04.30', '04.30', '04.30', '03.00'];
  // The rows become an object with the keys 1 to 7, not an array.
  const days = hours.map((ota_hour, index) => [
    index + 1,
    { ...worked, ota_hour, ota_date: sunday(index + 1), ota_amount: '1485' },
  ]);
  const claim = { cpf_number: 'CPF5001', ota_detail: Object.fromEntries(days) };
  await post(app, signIns.employee, ServiceEnum.OtaRequest, claim);

  // The order is that of the approval chain: each manager finds the claim after the one before has
  // decided.
  for (const [who, decision] of [
    [signIns.manager, 'Review'],
    [signIns.reviewer, 'Review'],
    [signIns.approver, 'Approve'],
  ] as const) {
    const page = await phoneOf(app, who);
    await openWaiting(page, 'OTA Reimburse');
    const card = await openCard(page, await newestId(page));
    await type(card, 'Hours Of OTA (HH:SS)', '30:00');
    // 30 hours at 330.0 an hour make 9900. The amount has to follow from the hours that the
    // manager typed.
    await card.getByText('OTA Amount 9900.00').waitFor();
    await decide(page, card, decision);
    await page.context().close();
  }
});

test('overtime is claimed once, and a newspaper claim is sanctioned up to its total', async () => {
  const [page, manager] = await Promise.all([phoneOf(app, signIns.employee), phoneOf(app, signIns.manager)]);
  // The Saturday before the current week. It is in the past on any weekday: if today is a
  // Saturday, it is the one seven days ago.
  const saturday = dayjs(day()).day(0).subtract(1, 'day').format('YYYY-MM-DD');
  const enterDay = async () => {
    await press(page, '+ Add');
    await chooseDay(page, 'Date', saturday);
    await idle(page);
  };
  await press(page, 'OTA Reimburse');
  await press(page, 'Add request');
  await enterDay();
  await chooseTime(page, 'Hours Of OTA (HH:SS)', '02:35');
  await press(page, 'Add');
  // 825 is 2.5 times 330, the hourly rate in the claim posted above. The five minutes past the
  // half hour add nothing; 2:35 in full would come to 852.50.
  await page.getByText('825.00').waitFor();
  await press(page, 'Submit');
  await expectToast(page, 'Request has been submitted');
  await press(page, 'Add request');
  // No hours are entered this time, so the refusal has to come from the date alone.
  await enterDay();
  await press(page, 'Add');
  await expectToast(page, 'Selected Date already applied');
  await press(page.getByRole('dialog'), 'Cancel');

  await press(page, 'Home');
  await press(page, 'Newspaper Reimburse');
  await press(page, 'Add request');
  // January of the current year is never a month still to come.
  const year = dayjs(day()).year();
  await chooseMonth(page, page, 'From', `January ${year}`);
  await chooseMonth(page, page, 'To', `January ${year}`);
  // One press gives a second line, and the loop fills both by position.
  await press(page, 'Add more');
  for (const [index, amount] of ['120', '95'].entries()) {
    const line = page.getByRole('listitem').nth(index);
    await type(line, 'Newspaper', `Paper ${index}`);
    await chooseMonth(page, line, 'From', `January ${year}`);
    await chooseMonth(page, line, 'To', `January ${year}`);
    await type(line, 'Amount', amount);
  }
  await type(page, 'Bill No *', '4410');
  await page.getByRole('checkbox', { name: /^The cash memo/ }).click();
  await attach(page, group(page, 'Upload Cash Memo / Memos *'), pdf('memo.pdf'));
  await attach(page, group(page, 'Bills *'), pdf('bills.pdf'));
  await page.getByText('₹ 90').waitFor();
  const amount = page.getByRole('listitem').nth(1).getByLabel('Amount', { exact: true });
  // A minus would quietly lower the total: 120 and -95 make 25.
  await amount.fill('-95');
  await press(page, 'Submit');
  expect(await hearFault(page)).toEqual(['Amount', 'Please enter a number without a minus']);
  // Nothing has reached the server, so the form itself stopped the claim.
  expect(await app.demo.sent(ServiceEnum.NewspaperAllowance)).toEqual([]);
  await amount.fill('95');
  await press(page, 'Submit');
  await expectToast(page, 'Request has been submitted');

  await openWaiting(manager, 'Newspaper Reimbursement');
  const card = await openCard(manager, await newestId(page));
  // The lines add up to 120 + 95 = 215. So 300 is refused, and 215, exactly the total, is
  // accepted.
  await type(card, 'Amount Sanctioned *', '300');
  await card.getByRole('textbox', { name: 'Remarks' }).fill('Seen');
  await press(card, 'Review');
  await card.getByText(/cannot be greater than\s+Total Amount/).waitFor();
  await type(card, 'Amount Sanctioned *', '215');
  await decide(manager, card, 'Review');
});
