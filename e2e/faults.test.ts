import type { Page } from 'playwright-core';
import type { FaultKind } from '../demo/faults';
import { signIns } from '../demo/people';
import { phoneOf, press, suffer } from './gestures';
import { appForTests, idle } from './harness';

/*
 * Opens every page that a tile leads to, its first card and its form, while the API fails or answers oddly. The tiles
 * are read from the dashboards, so new ones join by themselves. Each page suffers one of the failures and two of the
 * oddities; FAULTS=all tries each on each, which takes long.
 */
const failures: FaultKind[] = ['refuse', 'cut', 'html', 'empty'];
const oddities: FaultKind[] = ['missing', 'nulls', 'swapped', 'noData', 'foreign', 'slashedDates'];

const PHONES = 6;
const EMPTY = /No record found|No New Notification|don't have any new request|Not Available/i;

const app = appForTests();

/** The kinds that a page suffers: always the same ones, whichever pages there are. */
function faultsFor(name: string): FaultKind[] {
  if (process.env.FAULTS === 'all') return [...failures, ...oddities];
  const seed = [...name].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) % 9973, 7);
  const pick = (kinds: FaultKind[], step: number) => kinds[(seed + step) % kinds.length] ?? 'refuse';
  return [pick(failures, 0), pick(oddities, 0), pick(oddities, 3)];
}

/** A phone that hears the calls and errors of its page. */
async function listeningPhone(who: { id: string }, isManager: boolean) {
  const page = await phoneOf(app, who);
  if (isManager) {
    await press(page, 'Profile');
    await press(page, 'MSS');
    await idle(page);
  }
  const open = new Set<unknown>();
  const heard = { calls: 0, errors: [] as string[] };
  page.on('request', (request) => {
    if (!request.url().includes('demo.test')) return;
    open.add(request);
    heard.calls += 1;
  });
  page.on('requestfinished', (request) => open.delete(request));
  page.on('requestfailed', (request) => open.delete(request));
  page.on('pageerror', ({ message }) => heard.errors.push(message));

  /** Waits until the page rests; tells whether it ever does. */
  const rests = async () => {
    const busy = page.getByRole('progressbar', { name: 'Loading' });
    for (let left = 200, quiet = 0; left > 0; left -= 1) {
      await page.waitForTimeout(40);
      quiet = open.size || (await busy.count()) ? 0 : quiet + 1;
      if (quiet === 3) return true;
    }
    return false;
  };

  /** Does something while the calls suffer a fault, and says what is wrong with the page then. */
  const under = async (answer: FaultKind, act: () => Promise<unknown>): Promise<string[]> => {
    const before = heard.calls;
    heard.errors = [];
    await suffer(page, { answer });
    await act();
    const found: string[] = [];
    if (!(await rests())) found.push('stays busy');
    await suffer(page);
    const text = (await page.locator('body').innerText()).replace(/\s+/g, ' ');
    if (text.includes('This page could not be shown')) found.push('crashes');
    if (heard.errors.length) found.push(`throws: ${heard.errors[0]}`);
    if (failures.includes(answer) && heard.calls > before) {
      if (EMPTY.test(text)) found.push('looks empty');
      else if (!text.includes('Try again')) found.push('offers no "Try again"');
    }
    return found;
  };
  return { page, rests, under };
}

type Phone = Awaited<ReturnType<typeof listeningPhone>>;

/** Leaves whatever is open, as somebody would. */
async function goHome({ page }: Phone) {
  const dashboard = page.getByRole('heading', { name: /Dashboard/ });
  const exits = [page.getByRole('dialog').last(), page].flatMap((place) =>
    ['Close', 'Cancel', 'Home', 'Go to Dashboard', 'Back'].map((name) =>
      place.getByRole('button', { name, exact: true }),
    ),
  );
  for (let left = 5; left > 0 && !(await dashboard.count()); left -= 1) {
    for (const exit of exits) {
      if (!(await exit.count())) continue;
      await exit.first().click();
      break;
    }
    await page.waitForTimeout(100);
  }
  await dashboard.waitFor();
}

/** The dashboard's buttons but for the one that opens the menu. */
const tilesOf = (page: Page) => page.getByRole('button').and(page.locator(':not([aria-label="Profile"])'));

const nameOf = async (page: Page, index: number) =>
  (await tilesOf(page).nth(index).innerText()).replace(/[\s\u200b]+/g, ' ').replace(/ ?\d*$/, '') ||
  'Notifications';

/** Opens the page of a tile, a card and a form there; yields what is wrong with each. */
async function visit(phone: Phone, index: number, fault: FaultKind): Promise<[string, string][]> {
  const { page, rests, under } = phone;
  const found: [string, string][] = [];
  const note = async (place: string, act: () => Promise<unknown>) => {
    for (const what of await under(fault, act)) found.push([place, what]);
  };
  const open = () => tilesOf(page).nth(index).click();
  await note('page', open);
  const again = page.getByRole('button', { name: 'Try again' }).first();
  if (await again.count()) {
    await again.click();
    await rests();
    if (await again.count()) found.push(['page', '"Try again" does not help']);
  } else if (failures.includes(fault)) {
    await goHome(phone);
    await open();
    await rests();
  }
  const card = page.getByRole('listitem').first().getByRole('button').first();
  if (await card.count()) await note('card', () => card.click());
  const add = page.getByRole('button', { name: 'Add request', exact: true }).last();
  if (await add.count()) await note('form', () => add.click());
  await goHome(phone);
  return found;
}

test.each([
  ['employee', signIns.employee],
  ['manager', signIns.manager],
] as const)(
  'no page of the %s breaks, waits for ever or looks empty when the API fails',
  async (side, who) => {
    const found: string[] = [];
    let next = 0;
    const work = async () => {
      let phone = await listeningPhone(who, side === 'manager');
      await phone.rests();
      const count = await tilesOf(phone.page).count();
      for (let index = next++; index < count; index = next++) {
        const name = await nameOf(phone.page, index);
        for (const fault of faultsFor(name)) {
          try {
            const wrong = await visit(phone, index, fault);
            found.push(...wrong.map(([place, what]) => `${name}, ${place}, ${fault}: ${what}`));
          } catch (error) {
            found.push(`${name}, ${fault}: ${String(error)}`);
            await phone.page.context().close();
            phone = await listeningPhone(who, side === 'manager');
          }
        }
      }
      await phone.page.context().close();
    };
    await Promise.all(Array.from({ length: PHONES }, work));
    expect(found.sort()).toEqual([]);
  },
  600_000,
);
