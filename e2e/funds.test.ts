/*
 * Tests requests about money, and a change of the profile, through the employee's forms and the
 * managers' panels. Where a step needs no screen, it calls the demo API directly: to add requests,
 * to read a list, or to act for a reviewer who has no phone here. What such calls return, above
 * all ids, then steers the phones. The figures expected on screen follow from the fixed amounts
 * entered and from the demo's data, so a change of either has to be matched here.
 */
import type { Page } from 'playwright-core';
import { ProcessId } from '../app/core/constants';
import { ServiceEnum } from '../app/services/ServiceEnum';
import { findEmployee, signIns } from '../demo/people';
import { day } from '../demo/state';
import {
  answered,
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
  post,
  press,
  readDocument,
  review,
  textIn,
  type,
} from './gestures';
import { appForTests, idle } from './harness';

const BENEVOLENT = 'Benevolent Fund Request';
const PROVIDENT = 'CPF Claim Request';

const app = appForTests();

/** What fields hold, by their names. */
const valuesOf = (page: Page, ...names: string[]) => Promise.all(names.map((name) => textIn(page, name)));

/** Grants 100000 from the fund in 12 instalments. */
async function sanction(page: Page) {
  // The sanction does not depend on the advance that was asked for: the manager's first one grants
  // 100000 on a request for 900000. That is why one helper with fixed figures serves all three
  // calls.
  await press(page, 'Add Sanction Fund');
  await type(page, 'Number Of Installment *', '12');
  await type(page, 'Sanction Amount *', '100000');
  await press(page, 'Calculate EMI');
  const parts = await valuesOf(page, 'Principal Amount', 'Interest Amount', 'EMI Amount');
  // 100000 in 12 parts is 8333.33, shown as 8333. With the interest of 792 that makes an
  // instalment of 9125.
  expect(parts).toEqual(['8333', '792', '9125']);
  await chooseDay(page, 'Recovery Start Month *', day(40));
  await choose(page, 'Fund Available *', 'Yes');
  await press(page.getByRole('dialog'), 'Add');
}

test('an advance from the benevolent fund is corrected, granted by all hands, and seen as granted', async () => {
  const [page, first, last] = await Promise.all([
    phoneOf(app, signIns.employee),
    phoneOf(app, signIns.manager),
    phoneOf(app, signIns.approver),
  ]);
  await press(page, BENEVOLENT);
  await press(page, 'Add request');
  await choose(page, 'Reason *', 'Medical treatment');
  await type(page, 'Advance Amount *', '900000');
  await type(page, 'Number Of Installment *', '12');
  await type(page, 'Remarks *', 'Surgery');
  const estimate = pdf('estimate.pdf');
  await attach(page, page, estimate);
  await press(page, 'Submit');
  await expectToast(page, 'Successfully Apply Benevolent.');
  const id = await newestId(page);

  await openWaiting(first, BENEVOLENT);
  const card = await openCard(first, id);
  expect(await readDocument(first, card)).toBe(String(estimate.buffer));
  await card.getByRole('textbox', { name: 'Remarks' }).fill('Too much');
  // Even a revert is refused while no sanction has been added, so the panel is filled in before
  // the decision is repeated.
  await press(card, 'Revert');
  await expectToast(first, 'Please add Sanction Fund');
  await sanction(first);
  await decide(first, card, 'Revert', 'Too much');

  await press(page, 'Back');
  await press(page, BENEVOLENT);
  await press(await openCard(page, id), 'Edit');
  await type(page, 'Advance Amount *', '100000');
  await press(page, 'Update');
  await expectToast(page, 'Successfully Update Benevolent.');

  await press(first, 'Back');
  await openWaiting(first, BENEVOLENT);
  const corrected = await openCard(first, id);
  // The sanction is entered once more, since the corrected request is decided on a newly opened
  // card.
  await sanction(first);
  await decide(first, corrected, 'Review');

  const next = { id: '100110' };
  // The reviewer passes the request on instead of reviewing it. The next person is addressed by
  // the master id of the employee record, while the sign-in id is what the review after it uses.
  await post(app, signIns.reviewer, ServiceEnum.DispatchLeave, {
    process_id: ProcessId.benevolent,
    job_id: id.replace(/\D/g, ''),
    comments: 'Please see',
    next_reviewer_employee_master_id: findEmployee(next.id)?.master,
  });
  await review(app, ProcessId.benevolent, id, next);
  await openWaiting(last, BENEVOLENT);
  const toApprove = await openCard(last, id);
  // These 8333 come from the manager's sanction. They have to be seen before the approver enters a
  // sanction with the same figures, or the check would prove nothing.
  await toApprove.getByRole('group', { name: 'Principle Amount' }).getByText('8333').waitFor();
  await sanction(last);
  await decide(last, toApprove, 'Approve');

  await press(page, 'Back');
  await press(page, BENEVOLENT);
  await press(await openCard(page, id), 'View');
  expect(await valuesOf(page, 'Sanction', 'Fund')).toEqual(['100000', 'Yes']);
});

test('a request of the last page is found by its id', async () => {
  // The extra requests make the list long enough for its last entry to lie beyond what the page
  // shows at first.
  await app.demo.call('POST', 'demo/fill', { process_id: ProcessId.benevolent, count: 45 });
  const { data } = await (await app.demo.signIn(signIns.manager.id)).get(ServiceEnum.BenevolentList);
  // The id is taken from the end of the list as the API returns it, so the page has to find a
  // request that the test never saw on screen.
  const id: string = Object(data).List.at(-1).benevolent_fund_uniq_id;
  const page = await phoneOf(app, signIns.manager);
  await openWaiting(page, BENEVOLENT);
  await press(page, 'Filter');
  await type(page, 'Request Id', id);
  await press(page, 'Apply Filter');
  await openCard(page, id);
  // Finding the card is not enough: the filter must also have removed all others.
  expect(await page.getByRole('listitem').filter({ hasText: 'Request ID' }).count()).toBe(1);
});

test('a claim on the provident fund is changed to three months of pay, and its caste dispute noted', async () => {
  const [page, desk] = await Promise.all([phoneOf(app, signIns.employee), phoneOf(app, signIns.manager)]);
  await press(page, PROVIDENT);
  // This request is not submitted by the test but comes with the demo's data, so the list has to
  // have settled before its newest id is read.
  await idle(page);
  const id = await newestId(page);
  await press(await openCard(page, id), 'Edit');
  await choose(page, 'Claim Applied For', 'Temporary Advance');
  await press(page, 'Update');
  await expectToast(page, 'Successfully Updated');
  const changed = await openCard(page, id);
  // Only the kind of claim was changed. The amount has to follow by itself: three months at 47360
  // make 142080.
  await changed.getByRole('group', { name: 'Amount' }).getByText('142080').waitFor();

  await openWaiting(desk, PROVIDENT);
  const card = await openCard(desk, id);
  await choose(desk, 'Any Caste Dispute', 'Yes');
  await decide(desk, card, 'Review');
  await idle(desk);
  const reviewed = await openCard(desk, id);
  await reviewed.getByRole('group', { name: 'Any Caste Dispute' }).getByText('Yes').waitFor();
});

test('a claim on tenure is decided under its own process, also after its list has come again', async () => {
  const { data } = await (await app.demo.signIn(signIns.manager.id)).get(`${ServiceEnum.CpfDetails}?draw=`);
  const rows: Record<string, string>[] = Object(data).List;
  // The claim has to be both on tenure and open to this manager's review. The fallback merely
  // keeps the destructuring from throwing when no row fits; the test still needs such a row.
  const { cpf_settlement_uniq_id: id = '' } =
    rows.find(({ is_tenure, access }) => is_tenure === '1' && access === 'REVIEW') ?? {};
  const desk = await phoneOf(app, signIns.manager);
  await openWaiting(desk, PROVIDENT);
  const card = await openCard(desk, id);
  await press(desk, 'Filter');
  await choose(desk, 'Status', 'Pending Review');
  // The filter makes the list load again while the card is in use. The press is handed over as a
  // function, so that the answer can be awaited from before the request goes out.
  await answered(desk, /process_status_id=2/, () => press(desk, 'Apply Filter'));
  await decide(desk, card, 'Review');
  // The last review sent must still carry the process of a claim on tenure, although the row
  // behind the card was replaced by the reload.
  expect((await app.demo.sent(ServiceEnum.ReviewLeave)).at(-1)).toMatchObject({ process_id: '678' });
});

test('a change of the profile that needs a proof is not sent without it', async () => {
  const page = await phoneOf(app, signIns.employee);
  await press(page, 'Profile');
  await press(page, 'View Profile');
  await page.getByRole('tab', { name: 'Edit Profile' }).click();
  await press(page, 'Add request');
  await choose(page, 'Request For *', 'Change of Name');
  await type(page, 'Remarks *', 'Since my wedding');
  // Neither a name nor a file is given yet, and the form asks for the name. Both are supplied
  // before the next Submit.
  await press(page, 'Submit');
  await expectToast(page, 'Document Name required *');
  await type(page, 'Document Name', 'Gazette notice');
  const notice = pdf('notice.pdf');
  await attach(page, page, notice);
  await press(page, 'Submit');
  await expectToast(page, 'Successfully apply edit profile.');
  // Comparing the whole content shows that the proof itself arrived with the request, not just its
  // name.
  expect(await readDocument(page, await openCard(page, await newestId(page)))).toBe(String(notice.buffer));
});
