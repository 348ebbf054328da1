import type { Locator, Page } from 'playwright-core';
import { signIns } from '../demo/people';
import { openWaiting, phoneOf, press, sendSignIn } from '../e2e/gestures';
import { idle, type TestApp } from '../e2e/harness';

interface Task {
  what: string;
  /** How many answers people should wait for, one after the other. */
  aim: number;
  /** Opens the phone on the screen where the task begins. */
  open(app: TestApp): Promise<Page>;
  start(page: Page): Promise<unknown>;
  /** What people have been waiting for. */
  result(page: Page): Locator;
}

const tile = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const card = (page: Page) =>
  page
    .getByRole('listitem')
    .filter({ hasText: /[A-Z]-\d+/ })
    .first();
const openFirst = (page: Page) => card(page).getByRole('button').first().click();

async function openList(app: TestApp): Promise<Page> {
  const page = await phoneOf(app, signIns.employee);
  await press(page, 'Gift Noting');
  await card(page).waitFor();
  await idle(page);
  return page;
}

const TASKS: Task[] = [
  {
    what: 'from LOGIN to the tiles',
    aim: 3,
    async open(app) {
      const page = await app.newPhone();
      await press(page, 'Login with Employee ID');
      return page;
    },
    start: (page) => sendSignIn(page, signIns.employee.id),
    result: (page) => tile(page, 'Attendance'),
  },
  {
    what: 'a list',
    aim: 1,
    open: (app) => phoneOf(app, signIns.employee),
    start: (page) => press(page, 'Gift Noting'),
    result: card,
  },
  {
    what: 'the card of an own request',
    aim: 1,
    open: openList,
    start: openFirst,
    result: (page) => tile(page, 'View'),
  },
  {
    what: 'an empty form',
    aim: 1,
    open: openList,
    start: (page) => press(page, 'Add request'),
    result: (page) => tile(page, 'Submit'),
  },
  {
    what: 'a waiting request with what can be decided on it',
    aim: 2,
    async open(app) {
      const page = await phoneOf(app, signIns.manager);
      await openWaiting(page, 'Leave Request');
      return page;
    },
    start: openFirst,
    result: (page) => tile(page, 'Review'),
  },
];

const ANSWER_MS = 1000;

/** Playwright's own waiting looks but twice a second in the end. */
async function seen(what: Locator): Promise<void> {
  const busy = what.page().getByRole('progressbar', { name: 'Loading' });
  while (!(await what.count()) || (await busy.count())) await what.page().waitForTimeout(10);
}

/** The best of three, since whatever else the machine does only adds to it. */
async function bestTimeOf(task: Task, app: TestApp, ms: number): Promise<number> {
  const times: number[] = [];
  for (let run = 0; run < 3; run += 1) times.push(await timeOf(task, app, ms));
  return Math.min(...times);
}

/** How long a task takes when each answer comes so much later. */
async function timeOf({ open, start, result }: Task, app: TestApp, ms: number): Promise<number> {
  app.demo.reset();
  const page = await open(app);
  await app.demo.call('POST', 'demo/delay', { ms });
  const begin = performance.now();
  await start(page);
  await seen(result(page));
  const time = performance.now() - begin;
  await page.context().close();
  return time;
}

/** Counts what people wait for: by how many answers a task takes longer when each comes a second later. */
export async function countAnswersInARow(app: TestApp): Promise<void> {
  for (const task of TASKS) {
    const atOnce = await bestTimeOf(task, app, 0);
    const answers = ((await bestTimeOf(task, app, ANSWER_MS)) - atOnce) / ANSWER_MS;
    console.log(`${task.what}: ${answers.toFixed(1)} answers in a row, aim ${task.aim}`);
  }
  app.demo.reset();
}
