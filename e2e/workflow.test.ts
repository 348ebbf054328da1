/*
 * Takes requests through their workflow and checks what people see as well as what reaches the
 * demo API. Where a screen is under test, a step is done by gestures on a phone; where a step only
 * prepares the ground, post and review do it without one. Ids are read back from the newest entry
 * and then used to find the same card on other phones. Failures are prepared just before the
 * action that meets them, with app.demo.next, suffer or a held route. The app is shared but reset
 * before each test, so the tests do not depend on their order.
 */
import type { Locator, Page } from 'playwright-core';
import { ProcessId } from '../app/core/constants';
import { ServiceEnum } from '../app/services/ServiceEnum';
import { signIns } from '../demo/people';
import { day } from '../demo/state';
import {
  answered,
  attach,
  choose,
  chooseDay,
  decide,
  expectToast,
  heading,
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
  suffer,
  type,
} from './gestures';
import { appForTests, idle } from './harness';

const { employee, manager, reviewer, approver, noMpin } = signIns;
const { giftNotingDown, leaveBalanceNew, newspaperAllowanceId } = ProcessId;

const app = appForTests();
// The reset also matters for app.demo.sent: a later test expects an empty list for gifts, although
// earlier tests have sent some.
beforeEach(() => app.demo.reset());

/** The employee's gifts, newest first: the id that people see, and the status. */
async function gifts(): Promise<[id: string, status: number][]> {
  // Asks the API as the employee, so the answer does not depend on what a phone has loaded or
  // filtered.
  const { data } = await (await app.demo.signIn(employee.id)).get(
    `${ServiceEnum.EssProcess}/${giftNotingDown}`,
  );
  const rows = data as { job_uniq_id: string; request_status_id: number }[];
  return rows.map(({ job_uniq_id, request_status_id }) => [job_uniq_id, request_status_id]);
}

/** Declares a gift without a phone, and has it reviewed. */
async function declareGift(wishes_from: string, reviewers: { id: string }[] = []): Promise<string> {
  await post(app, employee, ServiceEnum.giftNotingDown, {
    gifted_date: '01/12/2026',
    wishes_from,
    relationship: 'Friend',
    amount: '900',
    payment_type: 1,
    gift_description: 'A pen',
    remarks: 'As the rules ask',
  });
  // Takes the id of the first row, which is the gift just posted because the newest comes first.
  // With no rows the default gives an empty id instead of an exception.
  const [[id] = ['']] = await gifts();
  // The reviewers act in the order given. With an empty list nobody has acted, and the request
  // still waits for its first reviewer.
  await review(app, giftNotingDown, id, ...reviewers);
  return id;
}

/** Fills the form of a gift, with its receipt. */
async function fillGift(page: Page) {
  await press(page, 'Gift Noting');
  await press(page, 'Add request');
  await idle(page);
  await chooseDay(page, 'Gifted Date *', day(-3));
  await type(page, 'Best Wishes From *', 'Anil Mehta');
  await type(page, 'Relationship With Gifter *', 'Uncle');
  await type(page, 'Amount *', '4500');
  await choose(page, 'Payment Type *', 'In kind');
  await type(page, 'Gift Description *', 'A wrist watch');
  await type(page, 'Initiator Remarks *', 'For my wedding');
  await attach(page, page, receipt);
}

/**
 * Declared below fillGift, which is fine because fillGift reads it only when a test calls it. The
 * tests compare its bytes and its name with what was stored.
 */
const receipt = pdf('receipt.pdf');

test('a request with its document passes through every hand, and its history tells of each', async () => {
  // Not among the usual signIns: this employee gets the request only because the manager adds a
  // reviewer.
  const expert = { id: '100115', name: 'FARHAN SIDDIQUI' };
  const [page, first, extra, last] = await Promise.all([
    phoneOf(app, employee),
    phoneOf(app, manager),
    phoneOf(app, expert),
    phoneOf(app, approver),
  ]);
  await fillGift(page);
  await press(page, 'Submit');
  await expectToast(page, 'Request has been submitted');
  const id = await newestId(page);

  await openWaiting(first, 'Gift Noting');
  const card = await openCard(first, id);
  // Compares the content and not just the name, so a document that was mixed up on the way would
  // be noticed.
  expect(await readDocument(first, card)).toBe(String(receipt.buffer));
  await press(card, 'Add Reviewer');
  await choose(first, 'Office Type', 'Head Office');
  await choose(first, 'Office', 'Head Office, New Delhi');
  await choose(first, 'Employee List', `${expert.name} ${expert.id}`);
  await type(first, 'Reason', 'He knows the rules');
  await press(first, 'Add');
  await expectToast(first, 'Reviewer added successfully');
  // Waits until the manager is back on the list before the next person goes on.
  await heading(first, 'Gift Noting');

  const rules = pdf('rules.pdf');
  await openWaiting(extra, 'Gift Noting');
  const extraCard = await openCard(extra, id);
  await type(extraCard, 'Document Name', 'Rules');
  await attach(extra, extraCard, rules);
  await decide(extra, extraCard, 'Review', 'Allowed');
  // This reviewer acts without a phone, since the test has already shown a review on the screen.
  await review(app, giftNotingDown, id, reviewer);
  await openWaiting(last, 'Gift Noting');
  await decide(last, await openCard(last, id), 'Approve');

  await press(page, 'Home');
  await press(page, 'Gift Noting');
  await press(await openCard(page, id), 'Approved');
  // The order is the order of the steps: the added expert stands third, after the manager who
  // added him and before the regular reviewer.
  const hands = ['ASHA VERMA', 'RAJESH KUMAR', expert.name, 'SUNITA IYER', 'VIKRAM MALHOTRA'];
  const steps = page.getByRole('listitem');
  // allTextContents does not wait for items to appear, so the fifth step, index 4, has to be there
  // first.
  await steps.nth(hands.length - 1).waitFor();
  // Comparing whole lists checks the order and also the number of steps: a sixth entry would fail.
  expect(await steps.allTextContents()).toEqual(hands.map((name) => expect.stringContaining(name)));
  const step = steps.filter({ hasText: expert.name });
  await step.getByRole('button').click();
  await step.getByText('Allowed').waitFor();
  expect(await readDocument(page, step)).toBe(String(rules.buffer));
});

test('a request that comes back is corrected, dispatched to one more employee and granted in part', async () => {
  // Kept as an object because the corrected request is compared with it later: everything except
  // the number of days has to come back unchanged.
  const request = {
    leave_type_id: 2,
    no_of_days: '40',
    remarks: 'Not credited',
    document_name: 'Service record.pdf',
    document_path: 'samples/Service record.pdf',
  };
  await post(app, employee, ServiceEnum.leaveBalance, request);
  const [page, first, dispatcher, last] = await Promise.all([
    phoneOf(app, employee),
    phoneOf(app, manager),
    phoneOf(app, reviewer),
    phoneOf(app, approver),
  ]);
  await press(page, 'Leave Balance New');
  const id = await newestId(page);

  await openWaiting(first, 'Leave Balance');
  await decide(first, await openCard(first, id), 'Revert', 'Four days, not forty');

  await press(page, 'Home');
  await press(page, 'Leave Balance New');
  await press(await openCard(page, id), 'Edit');
  await type(page, 'Number Of Days *', '4');
  await press(page, 'Update');
  await expectToast(page, 'Request has been updated');
  // The update carries the full request again, with 4 in place of 40 and a primary_key, and it is
  // sent exactly once.
  expect(await app.demo.sent(`${ServiceEnum.leaveBalance}/${id}`)).toEqual([
    { ...request, no_of_days: '4', primary_key: expect.any(Number) },
  ]);

  await openWaiting(first, 'Leave Balance');
  const corrected = await openCard(first, id);
  // The request now asks for 4 days, so 5 is one too many and has to be refused, while 4, the
  // limit itself, passes.
  await type(corrected, 'Approved No Of Days *', '5');
  await corrected.getByRole('textbox', { name: 'Remarks' }).fill('Right');
  await press(corrected, 'Review');
  await corrected.getByText('Approved no Of days cannot be greater than total no of days').waitFor();
  await type(corrected, 'Approved No Of Days *', '4');
  await decide(first, corrected, 'Review');

  await openWaiting(dispatcher, 'Leave Balance');
  const toDispatch = await openCard(dispatcher, id);
  await choose(dispatcher, 'Dispatch To', 'NEHA JOSHI');
  await decide(dispatcher, toDispatch, 'Dispatch');
  // The employee chosen for the dispatch has to act before the request can wait for the approver.
  await review(app, leaveBalanceNew, id, noMpin);

  await openWaiting(last, 'Leave Balance');
  const toApprove = await openCard(last, id);
  // Grants 3 of the 4 days, so the figure checked below can come neither from the request nor from
  // the earlier reviews.
  await type(toApprove, 'Approved No Of Days *', '3');
  await decide(last, toApprove, 'Approve');
  const approved = await openCard(last, id);
  await approved.getByRole('group', { name: 'Approved No Of Days' }).getByText('3').waitFor();
  // Without exact, the name would also match longer ones that contain "Approved".
  await approved.getByRole('button', { name: 'Approved', exact: true }).waitFor();
});

test('a decision that lacks something leads to the first that is missing, which says so', async () => {
  await app.demo.call('POST', 'demo/fill', { process_id: newspaperAllowanceId, count: 1 });
  const page = await phoneOf(app, approver);
  await openWaiting(page, 'Newspaper Reimbursement');
  const card = await openCard(page, await newestId(page));
  await press(card, 'Approve');
  // Both the amount and the remarks are missing. The fault that is heard belongs to the amount,
  // the first of the two, while the remarks show their own message on the card.
  expect(await hearFault(page)).toEqual(['Amount Sanctioned *', 'Please enter Amount Sanctioned']);
  await card.getByText('Please enter approver remarks').waitFor();
});

test('an approver rejects, approves post facto, or sends back to an earlier step', async () => {
  // Declared one after the other, so the list that is read at the end, newest first, has them in
  // reverse: unclear, late, rejected.
  const rejected = await declareGift('A supplier', [manager, reviewer]);
  const late = await declareGift('An uncle', [manager, reviewer]);
  const unclear = await declareGift('Somebody', [manager, reviewer]);
  const page = await phoneOf(app, approver);
  await openWaiting(page, 'Gift Noting');
  await decide(page, await openCard(page, rejected), 'Reject');
  await decide(page, await openCard(page, late), 'Post Facto');

  await press(await openCard(page, unclear), 'Selective Revert');
  await page.getByRole('radio', { name: 'RAJESH KUMAR' }).click();
  await type(page, 'Remarks', 'Who is the giver?');
  await press(page, 'Revert');
  await expectToast(page, 'Request reverted successfully');
  await heading(page, 'Gift Noting');

  // Only the first three rows count, as the employee may have older gifts. The pairs tie each
  // decision to the status it leaves: 10 after the revert, 4 after the post facto approval, 6
  // after the rejection.
  expect((await gifts()).slice(0, 3)).toEqual([
    [unclear, 10],
    [late, 4],
    [rejected, 6],
  ]);
  // The manager has reviewed this request before and now does so again, as it went back to that
  // step and not to the employee.
  await review(app, giftNotingDown, unclear, manager);
});

test('neither a failed answer nor a faster colleague leads to a wrong request or a lost remark', async () => {
  const older = await declareGift('Older');
  const newer = await declareGift('Newer');
  const page = await phoneOf(app, manager);
  await openWaiting(page, 'Gift Noting');

  // The path of a record has only the digits of the id that people see: "GN-12" would become "12".
  const record = `${ServiceEnum.giftNotingDown}/${older.replace(/\D/g, '')}`;
  await app.demo.next(record, 'refuse');
  const unread = await openCard(page, older);
  await unread.getByText('Something went wrong').waitFor();
  // While the record could not be read there is no field for remarks, so nobody can decide on a
  // request whose details are unknown.
  expect(await unread.getByRole('textbox').count()).toBe(0);
  await press(unread, 'Try again');
  await unread.getByRole('group', { name: 'Best Wishes From' }).getByText('Older').waitFor();

  // Prepares four empty answers, one call after the other. The record itself still loads, so the
  // card shows its details but cannot tell which action is due.
  for (let check = 0; check < 4; check += 1) await app.demo.next(ServiceEnum.PageAccess, 'empty');
  const card = await openCard(page, newer);
  await card.getByRole('group', { name: 'Best Wishes From' }).getByText('Newer').waitFor();
  // nobody knows yet whether the request is to be reviewed or dispatched
  expect(await card.getByRole('textbox').count()).toBe(0);
  await press(card, 'Try again');

  // Changes the list behind the page's back: a new gift comes to the top and the manager's own
  // review is done elsewhere, while the card on the phone still offers it.
  await declareGift('Newest');
  await review(app, giftNotingDown, newer, manager);
  // Counted after the review above and before the double click, so that only what the phone sends
  // makes the difference.
  const before = (await app.demo.sent(ServiceEnum.ReviewLeave)).length;
  const remarks = card.getByRole('textbox', { name: 'Remarks' });
  await remarks.fill('All is well');
  // Two quick clicks may send one decision only, hence before + 1 below.
  await card.getByRole('button', { name: 'Review', exact: true }).dblclick();
  await expectToast(page, 'This request waits for SUNITA IYER');
  // The refusal must not cost the manager what was typed.
  expect(await remarks.inputValue()).toBe('All is well');
  expect(await app.demo.sent(ServiceEnum.ReviewLeave)).toHaveLength(before + 1);
});

test('a decision whose answer is lost keeps its card and remarks, until it shows that it has arrived', async () => {
  const id = await declareGift('A friend');
  const page = await phoneOf(app, manager);
  await openWaiting(page, 'Gift Noting');
  const card = await openCard(page, id);
  const remarks = card.getByRole('textbox', { name: 'Remarks' });
  await remarks.fill('All is well');

  // Chromium itself sends again what was cut off once
  await suffer(page, { path: ServiceEnum.ReviewLeave, answer: 'cut' });
  // Waits for the answer of the list as well as for the press, because the page looks again
  // whether the request still waits. Here it does, so card and remarks stay.
  await answered(page, /gift-noting/, () => press(card, 'Review'));
  await expectToast(page, 'No answer came');
  expect(await remarks.inputValue()).toBe('All is well');

  // This time only the answer gets lost while the decision arrives. The toast is the same, but the
  // card then goes, which shows in its remarks field leaving the page.
  await suffer(page, { path: ServiceEnum.ReviewLeave, answer: 'lost' });
  await press(card, 'Review');
  await expectToast(page, 'No answer came');
  await remarks.waitFor({ state: 'detached' });
});

test('a page that arrives after the filter has changed does not count', async () => {
  // With 15 requests and pages of ten, the list needs a second page, the one asked for with
  // start=10.
  await app.demo.call('POST', 'demo/fill', { process_id: leaveBalanceNew, count: 15 });
  const page = await phoneOf(app, manager);
  await openWaiting(page, 'Leave Balance');
  // A placeholder that satisfies the compiler. The function given to the promise runs at once, so
  // release is the real resolver before anything can call it.
  let release = () => {};
  const isFiltered = new Promise<void>((resolve) => {
    release = resolve;
  });
  // Holds the second page back until release is called, which puts its answer safely behind that
  // of the filter.
  await page.route(/start=10&/, async (route) => {
    await isFiltered;
    await route.continue();
  });
  // Starts listening before the scroll. Set up afterwards, it could miss a request that has
  // already gone out.
  const next = page.waitForRequest(/start=10&/);
  await page.getByRole('listitem').nth(9).scrollIntoViewIfNeeded();
  await next;
  // the overlay stops fingers, but no keyboard
  await page.getByRole('button', { name: 'Filter' }).press('Enter');
  await choose(page, 'Status', 'Approved');
  await answered(page, /process_status_id=4/, () => press(page, 'Apply Filter'));
  // Passing release as the action lets the late page go only once somebody listens for its answer.
  await answered(page, /start=10&/, release);
  await idle(page);
  // The filtered list has one item. Rows of the late page, had they been added to it, would raise
  // the count.
  expect(await page.getByRole('listitem').count()).toBe(1);
});

test('a document that cannot be stored stops the request, which then goes out once', async () => {
  const page = await phoneOf(app, employee);
  await fillGift(page);
  await app.demo.next(ServiceEnum.UploadDocument, 'refuse');
  await press(page, 'Submit');
  await expectToast(page, 'Something went wrong');
  // The upload comes before the request, so a refused upload must leave nothing sent.
  expect(await app.demo.sent(ServiceEnum.giftNotingDown)).toEqual([]);
  // A double click after the failure tests two things: the form can be submitted again, and it
  // still goes out once.
  await page.getByRole('button', { name: 'Submit' }).dblclick();
  await expectToast(page, 'Request has been submitted');
  expect(await app.demo.sent(ServiceEnum.giftNotingDown)).toEqual([
    expect.objectContaining({ wishes_from: 'Anil Mehta', document_name: receipt.name }),
  ]);
});

test('the card under the finger stays there, and a decision leaves a long list where it stands', async () => {
  await app.demo.call('POST', 'demo/fill', { process_id: leaveBalanceNew, count: 25 });
  const page = await phoneOf(app, manager);
  await openWaiting(page, 'Leave Balance');
  // Only items with a request id count, so other list items on the page cannot shift the
  // positions.
  const cards = page.getByRole('listitem').filter({ hasText: 'LB-' });
  // Position 9 is the tenth card, the end of the first page. Scrolling there and then to 18 loads
  // further pages, and idle lets each settle before the next step.
  for (const position of [9, 18]) {
    await cards.nth(position).scrollIntoViewIfNeeded();
    await idle(page);
  }
  // Turns a position into a locator by id. A locator by position would point to another card as
  // soon as the order changes, whereas "LB-7" stays with its card.
  const headOf = async (position: number) => {
    const [id = ''] = /LB-\d+/.exec((await cards.nth(position).textContent()) ?? '') ?? [];
    return page.getByRole('button', { name: id });
  };
  // Rounded, so that fractions of a pixel do not count as movement. An element without a box gives
  // 0, which the last checks would refuse.
  const top = async (head: Locator) => Math.round((await head.boundingBox())?.y ?? 0);

  const upper = await headOf(15);
  const lower = await headOf(16);
  await upper.click();
  await cards.nth(15).getByRole('button', { name: 'Review', exact: true }).waitFor();
  await lower.scrollIntoViewIfNeeded();
  // Measured after the scroll and before the click. The card above is still open here, so whatever
  // happens to its height must not move the one being touched.
  const place = await top(lower);
  await lower.click();
  await cards.nth(16).getByRole('button', { name: 'Review', exact: true }).waitFor();
  expect(await top(lower)).toBe(place);

  // Taken by id before the decision, because the order of the cards changes with it.
  const next = await headOf(17);
  await type(cards.nth(16), 'Approved No Of Days *', '1');
  await decide(page, cards.nth(16), 'Review');
  await idle(page);
  await page.getByRole('button', { name: 'Hide Details' }).waitFor({ state: 'detached' });
  // the request that is done moves behind those that still wait
  expect(await top(next)).toBeGreaterThan(50);
  expect(await top(next)).toBeLessThan(300);
});
