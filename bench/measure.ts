/*
 * Times the app in a slowed-down browser against a reference. `main` compares three pairs: the
 * start of the app and of an empty one, a long list and a short one, a keystroke in a large form
 * and in a small one. Each side is a `Measure`, a function that does one run and returns
 * milliseconds, and `compare` calls the two in turn. The times are taken with the page's own
 * clock, with the help of what `inPage.js` defines there. Aims are printed, not enforced.
 */
import { join } from 'node:path';
import type { Page } from 'playwright-core';
import { ProcessId } from '../app/core/constants';
import { signIns } from '../demo/people';
import { press, signIn } from '../e2e/gestures';
import { idle, startApp, type TestApp } from '../e2e/harness';
import { countAnswersInARow } from './answersInARow';

/**
 * These exist in the page, not in Node: only callbacks that run there, as those given to
 * `evaluate` do, can use them.
 */
declare const firstPainted: Promise<number>;
declare const whenPainted: (selector: string) => Promise<number>;
declare const expectKey: () => void;
declare const typed: Promise<number>;

/** Phones are slower than the machine that this runs on. */
const SLOWDOWN = 4;

type Measure = () => Promise<number>;

const slowPhone = (app: TestApp) =>
  app.newPhone(undefined, async (page) => {
    const session = await page.context().newCDPSession(page);
    await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
    // Runs before the page's own scripts at each load, so the watch for the first paint is there
    // in time.
    await page.addInitScript({ path: join(__dirname, 'inPage.js') });
  });

/** Measures two things in turn, so that whatever else the machine does slows both, and prints the medians. */
async function compare(what: string, aim: number, runs: number, measured: Measure, reference: Measure) {
  const pairs: { now: number; before: number }[] = [];
  // Makes one pair more than asked for: 20 runs give 21 pairs, of which 20 count.
  for (let run = 0; run <= runs; run += 1) pairs.push({ before: await reference(), now: await measured() });
  // the first run only fills the caches
  const counted = pairs.slice(1);
  const now = median(counted.map((pair) => pair.now));
  const before = median(counted.map((pair) => pair.before));
  const ratio = (now / before).toFixed(2);
  console.log(`${what}: ${now.toFixed(1)} ms against ${before.toFixed(1)} ms, ratio ${ratio}, aim ${aim}`);
}

/**
 * Sorts the given array in place. Of 20 values it takes the eleventh, and of none it gives 0.
 */
const median = (values: number[]) => values.sort((a, b) => a - b)[Math.floor(values.length / 2)] ?? 0;

const startUp = (app: TestApp) => async () => {
  const page = await slowPhone(app);
  const time = await page.evaluate(() => firstPainted);
  await page.context().close();
  return time;
};

function list(app: TestApp, page: Page, length: number): Measure {
  return async () => {
    // The demo data starts over each time, so the requests filled in do not add up over the runs.
    app.demo.reset();
    await app.demo.call('POST', 'demo/fill', { process_id: Number(ProcessId.giftNotingDown), count: length });
    const tile = page.getByRole('button', { name: 'Gift Noting', exact: true });
    const time = await tile.evaluate(async (element: HTMLElement) => {
      const start = performance.now();
      element.click();
      return (await whenPainted('[role=listitem] [aria-expanded]')) - start;
    });
    // The next run needs the tile again, and a page at rest, or work left over would count in its
    // time.
    await press(page, 'Back');
    await idle(page);
    return time;
  };
}

async function keystroke(gallery: TestApp, form: string): Promise<Measure> {
  const page = await slowPhone(gallery);
  await page.goto(`${page.url()}#${form}`);
  await page.getByLabel('Purpose *').first().focus();
  return async () => {
    // Has to come before the key, since it sets up both the listener and the `typed` that is read
    // afterwards.
    await page.evaluate(() => expectKey());
    await page.keyboard.press('a');
    return page.evaluate(() => typed);
  };
}

async function main() {
  const app = await startApp();
  const empty = await startApp('empty');
  await compare('start, against an empty app', 1.25, 20, startUp(app), startUp(empty));
  await empty.close();
  await countAnswersInARow(app);

  const page = await slowPhone(app);
  await signIn(page, signIns.employee.id);
  await compare(
    'opening a list of 1,000 requests, against 20',
    1.5,
    20,
    list(app, page, 1000),
    list(app, page, 20),
  );
  await app.close();

  const gallery = await startApp('gallery');
  const [many, one] = [await keystroke(gallery, 'form'), await keystroke(gallery, 'form with one field')];
  await compare('a keystroke in a form of 40 fields, against one', 1.5, 100, many, one);
  await gallery.close();
}

void main();
