import { signIns } from '../demo/people';
import { workdays } from '../demo/services/requests/leave/rules';
import { choose, expectToast, heading, pickDay, press, type } from './gestures';
import { idle, signIn, startApp, type TestApp } from './harness';

let app: TestApp;

beforeAll(async () => {
  app = await startApp();
});
afterAll(() => app.close());

test('x', async () => {
  const page = await app.newPhone();
  await signIn(page, signIns.employee.id);
  await press(page, 'Leave');
  await press(page, 'Add request');
  await idle(page);
  await choose(page, 'Leave Type', 'HPL/Medical Leave');
  const { from_date, to_date } = workdays(25, 2);
  await pickDay(page, 'From', from_date);
  await pickDay(page, 'To', to_date);
  await choose(page, 'Is Medical', 'Medical Leave');
  await choose(page, 'Reason', 'Illness');
  await type(page, 'Complete Address During Leave Period *', 'Shimla');
  await type(page, 'Contact Details During Leave Period *', '98100');
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), press(page, 'Upload Document')]);
  await chooser.setFiles({ name: 'note.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4 x') });
  await press(page, 'Submit');
  await expectToast(page, 'Leave applied successfully.');
  console.log(await page.locator('body').ariaSnapshot());
  await press(page, 'Applied Leaves').catch(()=>page.getByRole('tab', {name:'Applied Leaves'}).click());
  await idle(page);
  console.log(await page.locator('body').ariaSnapshot());
  const boss = await app.newPhone();
  await signIn(boss, signIns.manager.id);
  await boss.getByRole('tab').nth(1).click().catch(()=>{});
  console.log((await boss.locator('body').ariaSnapshot()).slice(0, 1500));
  await boss.getByRole('button', { name: /^Leave Request/ }).click();
  await idle(boss);
  console.log((await boss.locator('body').ariaSnapshot()).slice(0, 1500));
  await boss.getByRole('listitem').first().getByRole('button').first().click();
  await idle(boss);
  console.log((await boss.locator('body').ariaSnapshot()).slice(0, 3500));
  await press(boss, 'View Document');
  await new Promise(r=>setTimeout(r,500));
  console.log((await boss.locator('body').ariaSnapshot()).slice(-800));
});
