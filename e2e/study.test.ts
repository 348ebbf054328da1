/*
 * Plays two stories from end to end on the phones of demo people, through the helpers in gestures.
 * In the first, a higher study permission passes manager, reviewer and approver, and the incentive
 * is then claimed against its id. In the second, a manager writes a question, builds a survey
 * around it, and an employee answers. Each half needs what the half before it stored, so the steps
 * cannot change places. Both tests share one app, which is not reset between them.
 */
import { ProcessId } from '../app/core/constants';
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
  review,
  textIn,
  type,
} from './gestures';
import { appForTests, idle } from './harness';

const app = appForTests();

test('a course that no list has is permitted by all hands, and its incentive claimed', async () => {
  const [page, approver] = await Promise.all([
    phoneOf(app, signIns.employee),
    phoneOf(app, signIns.approver),
  ]);
  await press(page, 'Higher Study Request');
  await press(page, 'Add request');
  await choose(page, 'Name of The Course *', 'Others');
  await choose(page, 'Name of The University/Institution *', 'University of Delhi');
  await chooseDay(page, 'From Date *', day(10));
  // From day 10 to day 410 are 400 days: one year and about 35 days more, which the approver's
  // card shows as "1 Years 1 Months", without the days left over.
  await chooseDay(page, 'To Date *', day(410));
  await choose(page, 'Is Higher Studies Incentives *', 'Yes');
  // Submits too early on purpose: "Others" is chosen but the course has no name yet. The same
  // press succeeds once the name is typed.
  await press(page, 'Submit');
  await expectToast(page, 'Please fill Mandatory fields');
  await type(page, 'Enter Course Name', 'Data Science');
  await press(page, 'Submit');
  await expectToast(page, 'Successfully Added Higher Study');
  const permission = await newestId(page);

  await review(app, ProcessId.higherStudyEr, permission, signIns.manager, signIns.reviewer);
  await openWaiting(approver, 'Higher Study Request');
  const request = await openCard(approver, permission);
  await request
    .getByRole('group', { name: 'Duration of the Course' })
    .getByText('1 Years 1 Months')
    .waitFor();
  await decide(approver, request, 'Approve');

  await press(page, 'Back');
  await press(page, 'Higher Study Incentive');
  await press(page, 'Add request');
  // The claim refers to the permission by its id, so the approval above has to come first.
  await choose(page, 'Ref.Request ID *', permission);
  await idle(page);
  expect(await textIn(page, 'Name Of Course')).toBe('Data Science');
  await press(page, 'Submit');
  await expectToast(page, 'Please Upload Document');
  const degree = pdf('degree.pdf');
  await attach(page, page, degree);
  await press(page, 'Submit');
  await expectToast(page, 'Successfully Apply Higher Study.');
  expect(await readDocument(page, await openCard(page, await newestId(page)))).toBe(String(degree.buffer));
});

test('a survey lives its life: a question, the survey, the answers', async () => {
  const [manager, page] = await Promise.all([phoneOf(app, signIns.manager), phoneOf(app, signIns.employee)]);
  await openWaiting(manager, 'Survey Questionnaire');
  await press(manager, 'Add request');
  await choose(manager, 'Type of Survey *', 'Training Needs');
  await type(manager, 'Enter Question *', 'Which day suits you?');
  await choose(manager, 'Answer Type', 'Multiple choice');
  // The serial number counts from 1 while the index counts from 0: Monday gets 1 and Friday gets
  // 2.
  for (const [index, name] of ['Monday', 'Friday'].entries()) {
    await press(manager, '+ Add');
    const dialog = manager.getByRole('dialog');
    await type(dialog, 'S. No. *', String(index + 1));
    await type(dialog, 'Option *', name);
    await press(dialog, 'Add');
  }
  await press(manager, 'Submit');
  await expectToast(manager, 'Successfully Apply Questionnaire.');

  await press(manager, 'Back');
  // The pattern takes "Survey" alone or with a number behind it, as in "Survey 2", but neither
  // "Survey Questionnaire" nor "Survey Participate".
  await manager.getByRole('button', { name: /^Survey( \d+)?$/ }).click();
  await press(manager, 'Add request');
  await type(manager, 'Name of Survey', 'Training days');
  await choose(manager, 'Type of Survey *', 'Training Needs');
  for (const [field, option] of [
    ['Office Type', 'Head Office'],
    ['Category', 'General'],
  ] as const) {
    await manager.getByRole('combobox', { name: field, exact: true }).click();
    const sheet = manager.getByRole('dialog');
    await sheet.getByRole('checkbox', { name: option, exact: true }).click();
    // Pressed inside the sheet, because the form behind it has a "Submit" of its own.
    await press(sheet, 'Submit');
  }
  await chooseDay(manager, 'Survey Start Date', day());
  await chooseDay(manager, 'Survey End Date', day(20));
  await press(manager, '+ Add');
  await choose(manager, 'Questionnaire', 'Which day suits you?');
  await press(manager.getByRole('dialog'), 'Add');
  await type(manager, 'Initiator Remarks', 'For planning');
  await press(manager, 'Submit');
  await expectToast(manager, 'Successfully Apply Survey.');

  await press(page, 'Survey Participate');
  // The lower case is deliberate: "training" has to find "Training days".
  await type(page, 'Search survey by name', 'training');
  // The id comes from the manager's list, and the employee's search has to show a card with that
  // same id.
  const survey = await newestId(manager);
  await press(await openCard(page, survey), 'Open');
  await type(page, 'Which day suits you?', 'Friday');
  await press(page, 'Submit');
  await expectToast(page, 'Thank you for taking part');
  await press(await openCard(page, survey), 'View');
  expect(await textIn(page, 'Which day suits you?')).toBe('Friday');
});
