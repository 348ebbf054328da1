/*
 * Covers the ways into and out of a session: first sign-in, later starts with the MPIN, messages
 * at the start, and sessions or connections that break. The demo server is set up first, mostly
 * before a phone is opened, because the app asks for much of this while it starts. A reload stands
 * for the next start of the app and shows what the phone has kept. Where something must not
 * appear, the tests first wait for a sign that the app has got that far.
 */
import { join } from 'node:path';
import type { Page } from 'playwright-core';
import { ServiceEnum } from '../app/services/ServiceEnum';
import { MPIN, signIns } from '../demo/people';
import { endSession, expectToast, heading, phoneOf, press, sendSignIn, type } from './gestures';
import { appForTests, idle } from './harness';

const { employee, manager, noMpin, newcomer, expired } = signIns;
const app = appForTests();
// The tests leave messages, update levels and ordered answers on the shared server. Without the
// reset these would reach the next test.
beforeEach(() => app.demo.reset());

async function switchSide(page: Page, side: 'ESS' | 'MSS') {
  await press(page, 'Profile');
  await press(page, side);
}

// Each row gives the screen after the first sign-in and the one after a reload. A newcomer with an
// unfinished profile already has an MPIN and is asked for it at the next start, while a person
// without one is sent to create it both times.
test.each([
  ['the profile must be updated', newcomer.id, 'Employee Profile Update', 'Login with MPIN'],
  ['there is no MPIN', noMpin.id, 'Create New MPIN', 'Create New MPIN'],
])('the sign-in and the next start when %s', async (_, id, title, next) => {
  const page = await app.newPhone();
  await press(page, 'Login with Employee ID');
  await sendSignIn(page, id);
  await heading(page, title);
  await idle(page);
  await page.reload();
  await heading(page, next);
});

test('a message to everybody lies over the first screen and stays', async () => {
  await app.demo.call('POST', 'demo/flyer', { message: 'Closed on Friday' });
  // Level 2 is the required update, which would bring up a dialog of its own. The single entry
  // expected below shows that the message takes precedence.
  await app.demo.call('POST', 'demo/update', { update: 2 });
  const page = await app.newPhone();
  const message = page.getByRole('dialog', { name: 'TAVU' });
  await message.getByText('Closed on Friday').waitFor();
  await page.keyboard.press('Escape');
  // That a dialog stays cannot be waited for, so the test allows time for it to close, or for
  // another to open.
  await page.waitForTimeout(600);
  expect(await page.getByRole('dialog').allTextContents()).toEqual(['TAVUClosed on Friday']);
});

test('an update that may wait can be skipped, a required one cannot', async () => {
  await app.demo.call('POST', 'demo/update', { update: 1 });
  const page = await app.newPhone();
  const alert = page.getByRole('dialog', { name: 'TAVU' });
  await press(alert, 'Skip');
  await alert.waitFor({ state: 'detached' });
  await press(page, 'Login with Employee ID');

  await app.demo.call('POST', 'demo/update', { update: 2 });
  // The new level is met at the next start, hence the reload.
  await page.reload();
  // Waits for the button first, since `count()` takes the dialog as it is. One button means that
  // there is no "Skip".
  await alert.getByRole('button', { name: 'Update' }).waitFor();
  expect(await alert.getByRole('button').count()).toBe(1);
});

test('a newcomer completes the profile once and reaches the dashboard', async () => {
  const page = await app.newPhone();
  await press(page, 'Login with Employee ID');
  await sendSignIn(page, newcomer.id);
  await heading(page, 'Employee Profile Update');
  // Listens before the press and awaits after it; the event would be missed if the wait began once
  // the chooser was open.
  const chooser = page.waitForEvent('filechooser');
  await press(page, 'Change photo');
  await (await chooser).setFiles(join(__dirname, '../app/assets/icon.png'));
  await press(page, 'Find Officer');
  await page.getByRole('radio', { name: /100102/ }).click();
  await press(page, 'Close');
  await press(page, 'Submit');
  await expectToast(page, 'Profile Updated Successfully');
  await heading(page, 'Employee Dashboard');

  // The next start leads through the MPIN straight to the dashboard, so the profile is not asked
  // for again.
  await page.reload();
  await type(page, 'MPIN', MPIN);
  await press(page, 'LOGIN');
  await heading(page, 'Employee Dashboard');
});

test('the notifications come page by page while one scrolls', async () => {
  const page = await phoneOf(app, employee);
  await press(page, 'Notifications');
  // The wheel acts on what lies under the mouse, so the pointer has to be over the list before
  // scrolling.
  await page.getByText(/^Circular 348/).hover();
  const oldest = page.getByText(/^Circular 301/);
  // Stops as soon as the oldest entry is there. The limit of 50 turns, each at least 100 ms, makes
  // the test fail at the check below instead of scrolling for ever.
  for (let left = 50; left > 0 && !(await oldest.count()); left -= 1) {
    await page.mouse.wheel(0, 500);
    await page.waitForTimeout(100);
  }
  expect(await oldest.count()).toBe(1);
});

test('a session that ends on the manager side leaves nothing of it to the next employee', async () => {
  const page = await phoneOf(app, manager);
  await press(page, 'Attendance');
  await heading(page, 'Attendance');
  await switchSide(page, 'MSS');
  await heading(page, 'Manager Dashboard');
  // The number is part of the button's name and can vary, so any digits are accepted.
  await page.getByRole('button', { name: /^Notifications \d+$/ }).click();
  await idle(page);

  await endSession(app, page, 'Home');
  await page.getByText('Welcome RAJESH !').waitFor();
  await press(page, 'Not you?');
  await sendSignIn(page, employee.id);
  await heading(page, 'Employee Dashboard');
  await page.getByText('Welcome ASHA !').waitFor();
  await idle(page);
  await press(page, 'Profile');
  await page.getByText(`Employee Number - ${employee.id}`).waitFor();
  // Counted once the employee's own profile is on the screen. A manager's rights left over from
  // the session before would show as this button.
  expect(await page.getByRole('button', { name: 'MSS' }).count()).toBe(0);
});

test('an employee whose new token the server refuses stays signed out', async () => {
  const page = await app.newPhone();
  await press(page, 'Login with Employee ID');
  await sendSignIn(page, expired.id);
  await page.getByText('Something went wrong').waitFor();
  // Lets everything still under way finish, so that a late step to the dashboard would be noticed.
  await idle(page);
  await heading(page, 'Login with Employee ID');
});

test('offline, a form says so, keeps what was typed, and goes on when the phone is back', async () => {
  const page = await phoneOf(app, employee);
  await press(page, 'Profile');
  await press(page, 'View Profile');
  await press(page, 'Settings');
  await press(page, 'Change MPIN');
  await type(page, 'Current MPIN', MPIN);
  await type(page, 'New MPIN', '222222');
  await type(page, 'Confirm New MPIN', '222222');
  await page.context().setOffline(true);
  await press(page, 'Update MPIN');
  await expectToast(page, 'No Internet Connection, Please try again after sometime.');
  // The form has to be free again after the failure. The second press then succeeds without any
  // typing, which proves that the three fields were kept.
  await idle(page);
  await page.context().setOffline(false);
  await press(page, 'Update MPIN');
  await expectToast(page, 'MPIN changed successfully');
});

test('a server that never answers does not keep the app busy for ever', async () => {
  const page = await app.newPhone();
  // a minute passes in a second
  await page.evaluate(() => {
    const send = XMLHttpRequest.prototype.send;
    XMLHttpRequest.prototype.send = function (body) {
      // Shortens the limit just before sending, when the caller has already set it: 60000 ms
      // become 1000. A request without a limit has 0 and stays at 0, so it would still hang. The
      // change lives in this page and would be lost by a reload.
      this.timeout /= 60;
      send.call(this, body);
    };
  });
  await press(page, 'Login with Employee ID');
  await app.demo.next(ServiceEnum.Login, 'never');
  await sendSignIn(page, employee.id);
  await page.getByRole('progressbar', { name: 'Loading' }).waitFor();
  await page.getByText('Something went wrong').waitFor();
  await idle(page);

  // The sign-in itself now succeeds and the menu after it hangs. Both the form and the dashboard
  // must offer a way on after a timeout.
  await app.demo.next(ServiceEnum.essMenu, 'never');
  await press(page, 'LOGIN');
  await press(page, 'Try again');
  await page.getByRole('button', { name: 'Attendance', exact: true }).waitFor();
});

test('an error in one screen leaves the rest of the app in order, and is no way round the MPIN', async () => {
  const page = await phoneOf(app, employee);
  // Makes the code of two screens fail to load. It is set after the sign-in, which needs the MPIN
  // screen or its like; the reload below then meets the failure at the start.
  await page.route(/(Notification|LoginWithMpin)Screen/, (route) => route.abort());
  await press(page, 'Notifications');
  await heading(page, 'Something went wrong');
  await press(page, 'Go to Dashboard');
  await press(page, 'Attendance');
  await heading(page, 'Attendance');

  await page.reload();
  await heading(page, 'Something went wrong');
  await press(page, 'Go to Dashboard');
  // Gives a wrong step to the dashboard time to happen before the heading is checked again.
  await page.waitForTimeout(500);
  await heading(page, 'Something went wrong');
});

test('the tiles wait for the employee’s record, and for neither photo nor housing', async () => {
  // These two stay unanswered for the whole test, so the tiles can appear at the end only if they
  // do not wait for them. The employee's record is refused once, and "Try again" gets it.
  for (const path of [ServiceEnum.GetDocument, ServiceEnum.HouseEmpDetails])
    await app.demo.call('POST', 'demo/next', { path, answer: 'never' });
  await app.demo.call('POST', 'demo/next', { path: ServiceEnum.UserDetails, answer: 'refuse' });
  const page = await app.newPhone();
  await press(page, 'Login with Employee ID');
  await sendSignIn(page, employee.id);
  await page.getByText('Something went wrong').waitFor();
  expect(await page.getByRole('button', { name: 'Attendance', exact: true }).count()).toBe(0);
  await press(page, 'Try again');
  await press(page, 'Attendance');
  await heading(page, 'Attendance');
});

test('the MPIN screen shows the photo of the employee it greets, and of nobody else', async () => {
  const page = await phoneOf(app, employee);
  // A photo can be an image element or a background in a style, both with the data in the page
  // itself.
  const photo = page.locator('img[src^="data:image"], [style*="data:image"]');
  // Waits until the photo has arrived, as the reload can show just what was kept by then. Attached
  // is enough; it need not be visible.
  await photo.first().waitFor({ state: 'attached' });
  await page.reload();
  await page.getByText('Welcome ASHA !').waitFor();
  await photo.first().waitFor({ state: 'attached' });

  await press(page, 'Not you?');
  // With the manager's record refused, the app has no new photo to put in place of the old one.
  // The greeting must still change to the manager, and the employee's photo must be gone.
  await app.demo.call('POST', 'demo/next', { path: ServiceEnum.UserDetails, answer: 'refuse' });
  await sendSignIn(page, manager.id);
  await heading(page, /Dashboard/);
  await page.reload();
  await page.getByText('Welcome RAJESH !').waitFor();
  expect(await photo.count()).toBe(0);
});
