import { readFileSync } from 'node:fs';
import dayjs from 'dayjs';
import type { Locator, Page } from 'playwright-core';
import { ServiceEnum } from '../app/services/ServiceEnum';
import type { Fault } from '../demo/faults';
import { PASSWORD } from '../demo/people';
import { idle, type TestApp } from './harness';

/* What people do on many screens, by the names that they see or hear. */

type Place = Page | Locator;

export const press = (place: Place, name: string) => place.getByRole('button', { name, exact: true }).click();

export const type = (place: Place, name: string, text: string) =>
  place.getByLabel(name, { exact: true }).fill(text);

export const heading = (place: Place, name: string | RegExp) =>
  place.getByRole('heading', { name }).waitFor();

/** What belongs together under a title: a value of a card, a file field, the rows of a section. */
export const group = (place: Place, name: string) => place.getByRole('group', { name, exact: true });

/** What a text field holds. */
export const textIn = (place: Place, name: string) =>
  place.getByRole('textbox', { name, exact: true }).inputValue();

/** Does something and waits for the answer to the call that follows from it, however fast it comes. */
export async function answered(page: Page, call: RegExp, act: () => unknown): Promise<void> {
  const answer = page.waitForResponse(call);
  await act();
  await answer;
}

/** Waits for a message and dismisses it. */
export async function expectToast(page: Page, text: string | RegExp) {
  const toast = page.getByRole('alert').or(page.getByRole('status')).filter({ hasText: text });
  await toast.waitFor();
  // it may go by itself before the finger is there
  await toast.click({ timeout: 3000 }).catch(() => {});
  await toast.waitFor({ state: 'detached' });
}

/** Opens a field's chooser, does something in it and submits it. */
async function inSheet(page: Page, field: string, work: (sheet: Locator) => Promise<unknown>) {
  await page.getByRole('combobox', { name: field, exact: true }).click();
  const sheet = page.getByRole('dialog').last();
  await work(sheet);
  await press(sheet, 'Submit');
}

export const choose = (page: Page, field: string, option: string) =>
  inSheet(page, field, (sheet) => sheet.getByRole('radio', { name: option, exact: true }).click());

/** A time is written HH:mm. */
export const chooseTime = (page: Page, field: string, time: string) =>
  inSheet(page, field, async (sheet) => {
    const [hour = '', minute = ''] = time.split(':');
    await type(sheet, 'Hour', hour);
    await type(sheet, 'Minute', minute);
  });

/** A day is written YYYY-MM-DD. */
export const chooseDay = (page: Page, field: string, day: string) =>
  inSheet(page, field, async (sheet) => {
    const title = await sheet.getByRole('button', { name: /^[A-Z][a-z]+ \d{4}$/ }).textContent();
    const months = dayjs(day)
      .startOf('month')
      .diff(dayjs(`1 ${title}`), 'month');
    for (let left = Math.abs(months); left > 0; left -= 1)
      await press(sheet, months > 0 ? 'Next month' : 'Previous month');
    await press(sheet, dayjs(day).format('D MMMM YYYY'));
  });

/** Fills in and sends the password sign-in. */
export async function sendSignIn(page: Page, employeeId: string) {
  await type(page, 'Employee ID', employeeId);
  await type(page, 'Password', PASSWORD);
  await press(page, 'LOGIN');
}

/** Signs an employee in on a phone and waits for the dashboard. */
export async function signIn(page: Page, employeeId: string) {
  await press(page, 'Login with Employee ID');
  await sendSignIn(page, employeeId);
  await heading(page, /Dashboard/);
  await idle(page);
}

/** Lets the server end the session. The app learns it when the button is pressed, if no late call tells it before. */
export async function endSession(app: TestApp, page: Page, button: string) {
  await app.demo.call('POST', 'demo/expire-tokens');
  await press(page, button).catch(() => {});
  await press(page, 'Login with MPIN');
}

/** A new phone on which an employee has signed in. */
export async function phoneOf(app: TestApp, { id }: { id: string }): Promise<Page> {
  const page = await app.newPhone();
  await signIn(page, id);
  return page;
}

/** Turns a manager's dashboard to the manager's side, and opens a list of requests that wait. */
export async function openWaiting(page: Page, tile: string | RegExp) {
  await press(page, 'Profile');
  await press(page, 'MSS');
  await page.getByRole('button', { name: tile }).click();
  await idle(page);
}

/** The id that people see of the newest request in a list, or of the newest whose card has a text. */
export async function newestId(page: Page, hasText = ''): Promise<string> {
  const card = page
    .getByRole('listitem')
    .filter({ hasText: /[A-Z]-\d+/ })
    .filter({ hasText });
  const [id = ''] = /[A-Z]+-\d+/.exec((await card.first().textContent()) ?? '') ?? [];
  return id;
}

/** Opens the card of a request by that id and returns it. */
export async function openCard(page: Page, id: string): Promise<Locator> {
  const card = page.getByRole('listitem').filter({ hasText: id });
  await card.getByRole('button', { name: id }).click();
  await card.getByRole('button', { name: 'Hide Details' }).waitFor();
  return card;
}

/** Opens the card of the request that has come back to the employee and returns it. */
export const openReverted = async (page: Page) => openCard(page, await newestId(page, 'Reverted'));

/** What a screen reader says of the field that was found wanting and got the focus: its name, and what is wrong. */
export async function hearFault(page: Page): Promise<unknown> {
  const field = page.locator('[aria-invalid=true]:focus');
  await field.waitFor();
  return field.evaluate((control) => [
    control.getAttribute('aria-label'),
    document.getElementById(control.getAttribute('aria-describedby') ?? '')?.textContent,
  ]);
}

/** Decides on the request of an open card. */
export async function decide(page: Page, card: Locator, decision: string, remarks = 'Seen') {
  await card.getByRole('textbox', { name: 'Remarks' }).fill(remarks);
  await press(card, decision);
  await expectToast(page, 'successfully');
}

/** A document that holds its name, and blanks up to a size in bytes. */
export const pdf = (name: string, size = 0) => ({
  name,
  mimeType: 'application/pdf',
  buffer: Buffer.from(`%PDF-1.4 ${name}`.padEnd(size)),
});

/** Picks a file where a form, or a part of it, asks for a document. */
export async function attach(page: Page, place: Place, file: ReturnType<typeof pdf>) {
  const chooser = page.waitForEvent('filechooser');
  await press(place, 'Upload Document');
  await (await chooser).setFiles(file);
}

/** Opens the stored document that a card or a step shows, and returns what it holds. */
export async function readDocument(page: Page, place: Place, link = 'View Document'): Promise<string> {
  const download = page.waitForEvent('download');
  await press(place, link);
  await press(page, 'Ok');
  return readFileSync(await (await download).path(), 'utf8');
}

/** Lets an employee act without a phone. */
export async function post(app: TestApp, who: { id: string }, path: string, body: object): Promise<void> {
  const { status, message } = await (await app.demo.signIn(who.id)).post(path, body);
  if (status !== 200) throw new Error(message);
}

/** Has managers review a request, one after the other. */
export async function review(app: TestApp, process: string, id: string, ...managers: { id: string }[]) {
  const body = { process_id: process, job_id: id.replace(/\D/g, ''), comments: 'Seen' };
  for (const manager of managers) await post(app, manager, ServiceEnum.ReviewLeave, body);
}

/** From now on the calls of this phone whose path fits suffer a fault; see `demo/faults.ts`. None ends it. */
export async function suffer(page: Page, fault?: Partial<Fault> & Pick<Fault, 'answer'>): Promise<void> {
  const header = fault && JSON.stringify({ path: '.', ...fault });
  await page.context().setExtraHTTPHeaders(header ? { 'demo-fault': header } : {});
}
