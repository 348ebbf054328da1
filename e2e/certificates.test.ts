/*
 * Takes a visa request and a passport request from the employee's form through the decisions on
 * them and back into the form. Both tests use the same app handle, and each person who works on
 * screen has a phone of their own. The id read after a submit links the steps: the manager's
 * phone, the direct calls and the later edit find the request by it. The success toast is awaited
 * before that id is read, so that the newest request is the one just sent.
 */
import { ProcessId } from '../app/core/constants';
import { ServiceEnum } from '../app/services/ServiceEnum';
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
  post,
  press,
  readDocument,
  review,
  type,
} from './gestures';
import { appForTests, idle } from './harness';

const app = appForTests();

test('a manager reads both journeys of a visa request, and the employee takes one back', async () => {
  const [page, manager] = await Promise.all([phoneOf(app, signIns.employee), phoneOf(app, signIns.manager)]);
  await press(page, 'NOC Visa');
  await press(page, 'Add request');
  await chooseDay(page, 'Issued Date *', day(-1));
  await chooseDay(page, 'Expiry Date *', day(30));
  const row = page.getByRole('dialog', { name: 'Visa Details' });
  await press(page, '+ Add');
  await choose(page, 'From Country *', 'India');
  await choose(page, 'To Country *', 'Japan');
  await type(row, 'Reason *', 'Cherry trees');
  // On Arrival is still unset here, so the dialog has to refuse and keep what was entered: nothing
  // is typed again before the second Add.
  await press(row, 'Add');
  await row.getByText('Please enter value').waitFor();
  await choose(page, 'On Arrival *', 'Yes');
  await chooseDay(page, 'Propose From Date *', day(30));
  await press(row, 'Add');
  await press(page, '+ Add');
  await choose(page, 'From Country *', 'Japan');
  await choose(page, 'To Country *', 'India');
  await type(row, 'Reason *', 'Back home');
  // With No, the journey is added without a Propose From Date, which was filled in for the first
  // journey after its Yes.
  await choose(page, 'On Arrival *', 'No');
  await press(row, 'Add');
  const ticket = pdf('ticket.pdf');
  await attach(page, page.getByRole('group', { name: 'Supportive Document' }), ticket);
  await type(page, 'Initiator Remarks *', 'Holidays');
  await press(page, 'Submit');
  await expectToast(page, 'Successfully Apply NOC for Visa.');
  const id = await newestId(page);

  await openWaiting(manager, 'NOC Visa');
  const card = await openCard(manager, id);
  await card.getByText('Cherry trees').waitFor();
  await card.getByText('Back home').waitFor();
  await decide(manager, card, 'Revert', 'The way back needs no visa');

  await press(page, 'Back');
  await press(page, 'NOC Visa');
  await press(await openCard(page, id), 'Edit');
  await page
    .getByRole('listitem')
    .filter({ hasText: 'Back home' })
    .getByRole('button', { name: 'Delete row' })
    .click();
  await press(page, 'Update');
  await expectToast(page, 'Successfully Update NOC for Visa.');
  const mine = await openCard(page, id);
  // The edit did not touch the attachment, so the update must have kept the same content.
  expect(await readDocument(page, mine)).toBe(String(ticket.buffer));
  await press(mine, 'View');
  // The count below does not wait. The journey that stays has to be visible first, or a view that
  // is not yet drawn would also give 0.
  await page.getByText('Cherry trees').waitFor();
  expect(await page.getByText('Back home').count()).toBe(0);
});

test('an approved passport request is changed, and starts on its way anew', async () => {
  const page = await phoneOf(app, signIns.employee);
  await press(page, 'NOC Passport');
  await press(page, 'Add request');
  await choose(page, 'Passport Application', 'Renewal');
  await chooseDay(page, 'Issued Date', day(-1));
  await chooseDay(page, 'Expiry Date', day(30));
  await type(page, 'Initiator Remarks', 'It expires');
  await press(page, 'Submit');
  await expectToast(page, 'Please fill Mandatory fields');
  const photo = { ...pdf('me.png'), mimeType: 'image/png' };
  await attach(page, page.getByRole('group', { name: 'Upload Photo *' }), photo);
  await press(page, 'Submit');
  await expectToast(page, 'Successfully Added NOC for Passport');
  const id = await newestId(page);

  await review(app, ProcessId.nocPassport, id, signIns.manager, signIns.reviewer);
  // The job id is made of all digits of the request's id, run together: "X/12" would give "12",
  // but "X1/23" would give "123".
  const decision = { process_id: ProcessId.nocPassport, job_id: id.replace(/\D/g, ''), comments: 'Granted' };
  await post(app, signIns.approver, ServiceEnum.ApproveLeave, decision);
  await press(page, 'Back');
  await press(page, 'NOC Passport');
  await press(await openCard(page, id), 'Edit');
  await chooseDay(page, 'Expiry Date', day(60));
  await press(page, 'Update');
  await expectToast(page, 'Updated Successfully');
  await idle(page);
  await page.getByRole('listitem').filter({ hasText: id }).getByText('Pending Review').waitFor();
});
