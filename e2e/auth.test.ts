/*
 * Drives the sign-in pages in a browser against the demo server: the password, the MPIN and the
 * one-time password. The tests check what the page shows and, through `app.demo.sent`, which
 * requests reached the server. `newPhone` starts before any sign-in, while `phoneOf` gives a phone
 * with a session, which a reload then opens on the MPIN. Steps within a test build on each other,
 * since requests add up and a changed MPIN stays in force.
 */
import type { Page } from 'playwright-core';
import { ServiceEnum } from '../app/services/ServiceEnum';
import { MPIN, OTP, PASSWORD, signIns } from '../demo/people';
import { endSession, expectToast, heading, phoneOf, press, sendSignIn, type } from './gestures';
import { appForTests, idle } from './harness';

const { employee, noMpin } = signIns;
const app = appForTests();
// The tests share one demo server, change MPINs on it and compare whole lists of requests, so each
// has to begin from a fresh state.
beforeEach(() => app.demo.reset());

/**
 * Only the first digit is clicked; the page itself has to move on from field to field as the keys
 * arrive.
 */
async function typeOtp(page: Page, otp: string) {
  await page.getByLabel('Digit 1').click();
  await page.keyboard.type(otp);
}

test('the password sign-in says what is missing or refused, and sends one request a press', async () => {
  const page = await app.newPhone();
  await press(page, 'Login with Employee ID');
  await press(page, 'LOGIN');
  await page.getByText('Please enter the Employee ID').waitFor();
  await page.getByText('Please enter the password').waitFor();
  await type(page, 'Employee ID', employee.id);
  await type(page, 'Password', 'five5');
  await press(page, 'LOGIN');
  await page.getByText('Please enter the password greater than 6').waitFor();
  // Neither the empty form nor the password of five characters may get as far as the server.
  expect(await app.demo.sent(ServiceEnum.Login)).toEqual([]);

  await type(page, 'Password', 'wrong password');
  await press(page, 'LOGIN');
  await page.getByText('Invalid Employee ID or password').waitFor();
  // Changes the answer to the next login only: the same wrong password now brings the general
  // message instead of the refusal.
  await app.demo.next(ServiceEnum.Login, 'html');
  await press(page, 'LOGIN');
  await page.getByText('Something went wrong').waitFor();
  await idle(page);
  expect(await page.getByLabel('Password', { exact: true }).inputValue()).toBe('wrong password');

  await type(page, 'Password', PASSWORD);
  // Earlier attempts may already be on record, so the double click is measured against this count:
  // it may add one request, not two.
  const before = (await app.demo.sent(ServiceEnum.Login)).length;
  await page.getByRole('button', { name: 'LOGIN' }).dblclick();
  await heading(page, /Dashboard/);
  expect(await app.demo.sent(ServiceEnum.Login)).toHaveLength(before + 1);
});

test('a stored session opens on the MPIN, without a way round it', async () => {
  const page = await phoneOf(app, employee);
  await page.reload();
  await page.getByText('Welcome ASHA !').waitFor();
  await heading(page, 'Login with MPIN');
  expect(await page.getByRole('button', { name: 'Back' }).count()).toBe(0);
  // the MPIN can be typed at once
  await page.keyboard.type('1');
  expect(await page.getByLabel('MPIN', { exact: true }).inputValue()).toBe('1');
  // Emptied again so that the next press meets no MPIN at all, instead of a single digit.
  await type(page, 'MPIN', '');

  await press(page, 'LOGIN');
  await expectToast(page, 'Please enter MPIN');
  await type(page, 'MPIN', '12345');
  await press(page, 'LOGIN');
  await expectToast(page, 'MPIN must be 6 character');
  await type(page, 'MPIN', '999999');
  await press(page, 'LOGIN');
  await expectToast(page, 'Invalid MPIN');
  // Looking at the password sign-in must not lose the known employee: Back returns to the MPIN,
  // which still signs in.
  await press(page, 'Not you?');
  await heading(page, 'Login with Employee ID');
  await press(page, 'Back');
  await type(page, 'MPIN', MPIN);
  await page.keyboard.press('Enter');
  await heading(page, /Dashboard/);
});

test('after the server has ended the session, the MPIN signs the known employee in again', async () => {
  const page = await phoneOf(app, employee);
  await endSession(app, page, 'Attendance');
  // Unlike the MPIN page after a restart, this one is expected to have a Back button.
  await page.getByRole('button', { name: 'Back' }).waitFor();
  await type(page, 'MPIN', MPIN);
  await press(page, 'LOGIN');
  await heading(page, /Dashboard/);
});

test('a first MPIN is created with the one-time password', async () => {
  const page = await app.newPhone();
  await press(page, 'Login with Employee ID');
  await type(page, 'Employee ID', noMpin.id);
  await type(page, 'Password', PASSWORD);
  await press(page, 'LOGIN');
  await page.getByText('Welcome NEHA !').waitFor();

  await type(page, 'Employee ID', noMpin.id);
  await type(page, 'New MPIN', '222222');
  await type(page, 'Confirm New MPIN', '222223');
  // The date is empty and the MPINs differ in their last digit; the missing date is told first,
  // the difference only once a date is chosen.
  await press(page, 'Continue');
  await page.getByText('Please enter DOB').waitFor();
  expect(await app.demo.sent(ServiceEnum.CreateMpin)).toEqual([]);
  await page.getByRole('combobox', { name: 'DOB' }).click();
  const dialog = page.getByRole('dialog');
  // The space after the 1 picks the first of the month and not the 10th or later, which is why
  // `dob` below begins with 01.
  await dialog.getByRole('button', { name: /^1 / }).click();
  await press(page, 'Submit');
  await press(page, 'Continue');
  await expectToast(page, 'MPIN are different');
  await type(page, 'Confirm New MPIN', '222222');
  await press(page, 'Continue');

  await page.getByText(/Registered mobile number \d\d\*{6}\d\d$/).waitFor();
  const dob = expect.stringMatching(/^01\/\d\d\/\d{4}$/);
  // In this request `otp` and `confirm_otp` carry the new MPIN, not the one-time password.
  const record = { employeeId: noMpin.id, dob, otp: '222222', confirm_otp: '222222' };
  // A single record also shows that the press with two different MPINs sent nothing.
  expect(await app.demo.sent(ServiceEnum.CreateMpin)).toEqual([record]);
  await typeOtp(page, '111111');
  await press(page, 'SUBMIT');
  await expectToast(page, 'Invalid OTP');
  await typeOtp(page, OTP);
  await press(page, 'SUBMIT');
  await heading(page, 'MPIN Created Successfull!');
  await press(page, 'Login');
  await type(page, 'MPIN', '222222');
  await press(page, 'LOGIN');
  await heading(page, /Dashboard/);
});

test('after a restart nobody gets past the MPIN without the password', async () => {
  const page = await app.newPhone();
  await press(page, 'Login with Employee ID');
  await sendSignIn(page, noMpin.id);
  await heading(page, 'Create New MPIN');
  await page.reload();
  // The same press has two outcomes: straight after a reload it leads back to the password
  // sign-in, and once the password is given, to the dashboard.
  await press(page, 'Skip >>');
  await heading(page, 'Login with Employee ID');
  await page.getByRole('textbox', { name: 'Employee ID' }).fill(noMpin.id);
  await type(page, 'Password', PASSWORD);
  await press(page, 'LOGIN');
  await press(page, 'Skip >>');
  await heading(page, /Dashboard/);
});

test('an MPIN that was skipped is not asked for again at the next start', async () => {
  const page = await app.newPhone();
  await press(page, 'Login with Employee ID');
  await type(page, 'Employee ID', noMpin.id);
  await type(page, 'Password', PASSWORD);
  await press(page, 'LOGIN');
  await press(page, 'Skip >>');
  await heading(page, /Dashboard/);
  // Lets the page finish its work first, so that the reload does not cut it off.
  await idle(page);
  await page.reload();
  await heading(page, 'Login with MPIN');
});

test('a forgotten MPIN is replaced; a refused number changes nothing on the phone', async () => {
  const page = await phoneOf(app, employee);
  await page.reload();
  await press(page, 'Forgot MPIN ?');
  await type(page, 'Employee Id', '999999');
  await type(page, 'New MPIN', '333333');
  await type(page, 'Confirm New MPIN', '333333');
  await press(page, 'Proceed');
  await expectToast(page, 'Employee ID is not registered');
  await press(page, 'Back');
  await type(page, 'MPIN', '999999');
  await press(page, 'LOGIN');
  await expectToast(page, 'Invalid MPIN');
  // The login still goes out for the signed-in employee, not for the refused 999999 that was typed
  // into the form.
  expect(await app.demo.sent(ServiceEnum.MpinLogin)).toEqual([
    expect.objectContaining({ employeeId: employee.id }),
  ]);

  // The clock has to be replaced before the countdown begins, so that its timers can be moved on
  // by hand below.
  await page.clock.install();
  await press(page, 'Forgot MPIN ?');
  await type(page, 'Employee Id', employee.id);
  await type(page, 'New MPIN', '333333');
  await type(page, 'Confirm New MPIN', '333333');
  await press(page, 'Proceed');
  const resend = page.getByRole('button', { name: /^Resend OTP in 00:/ });
  await resend.click();
  await expectToast(page, 'You can apply after 45 seconds');
  // Moves the page on by one second at a time and reads the button after each, until the countdown
  // stands at 00:00.
  while (!(await resend.textContent())?.endsWith('00:00')) await page.clock.runFor(1000);
  await resend.click();
  await expectToast(page, 'Successfully Send OTP');
  // The countdown has begun again at 45; the pattern leaves room for up to five seconds that have
  // passed since.
  expect(await resend.textContent()).toMatch(/00:4\d/);
  await typeOtp(page, OTP);
  await press(page, 'SUBMIT');
  await heading(page, 'MPIN Reset Successfull!');
  await press(page, 'Login');
  await type(page, 'MPIN', '333333');
  await press(page, 'LOGIN');
  await heading(page, /Dashboard/);
});
