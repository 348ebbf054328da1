import dayjs from 'dayjs';
import type { Locator, Page } from 'playwright-core';

/* What people do on any screen, by the names that they see or hear. */

/** A screen, or a part of it such as a card. */
type Place = Page | Locator;

export const press = (place: Place, name: string) =>
  place.getByRole('button', { name, exact: true }).click();

export const type = (place: Place, name: string, text: string) =>
  place.getByLabel(name, { exact: true }).fill(text);

export const heading = (place: Place, name: string | RegExp) => place.getByRole('heading', { name }).waitFor();

/** Waits for a message and dismisses it. */
export async function expectToast(page: Page, text: string) {
  const toast = page.getByRole('alert').or(page.getByRole('status')).filter({ hasText: text });
  await toast.click();
  await toast.waitFor({ state: 'detached' });
}

/** Opens a chooser, marks something in it and submits it. */
async function inSheet(page: Page, field: string, mark: (sheet: Locator) => Promise<unknown>) {
  await page.getByRole('combobox', { name: field, exact: true }).click();
  const sheet = page.getByRole('dialog').last();
  await mark(sheet);
  await press(sheet, 'Submit');
  await sheet.waitFor({ state: 'detached' });
}

export const choose = (page: Page, field: string, option: string) =>
  inSheet(page, field, (sheet) => sheet.getByRole('radio', { name: option, exact: true }).click());

/** Turns the calendar to a day (YYYY-MM-DD) and picks it. */
export const pickDay = (page: Page, field: string, day: string) =>
  inSheet(page, field, async (sheet) => {
    const title = sheet.getByRole('button', { name: /^[A-Z][a-z]+ \d{4}$/ });
    const shown = dayjs(`1 ${await title.textContent()}`);
    const months = dayjs(day).startOf('month').diff(shown, 'month');
    const arrow = months > 0 ? 'Next month' : 'Previous month';
    for (let turn = Math.abs(months); turn > 0; turn -= 1) await press(sheet, arrow);
    await press(sheet, dayjs(day).format('D MMMM YYYY'));
  });
