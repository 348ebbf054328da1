import type { Locator, Page } from 'playwright-core';
import { signIns } from '../demo/people';
import { day } from '../demo/state';
import {
  choose,
  chooseDay,
  chooseTime,
  expectToast,
  newestId,
  openCard,
  phoneOf,
  press,
  type,
} from './gestures';
import { appForTests } from './harness';

/*
 * Each manager decides the newest request that waits behind each tile, through its own card and panel. The tiles are
 * read from the dashboard, so new types join by themselves.
 */

/** The phones of each manager. */
const PHONES = 2;

/** Pages of the manager's dashboard on which nothing is decided. */
const UNDECIDED = ['Survey Questionnaire', 'Survey'];

type Fill = (page: Page, field: string) => Promise<unknown>;
const one: Fill = (page, field) => type(page, field, '1');
const today: Fill = (page, field) => chooseDay(page, field, day());

/** What some panels demand besides remarks, by the names of their controls and in their order. */
const DEMANDS: Record<string, Fill> = {
  'Amount Sanctioned *': one,
  'Amount Approved *': one,
  'Amount Passed *': one,
  'Approved Amount *': one,
  'Approved No Of Days *': one,
  'Advance Of T.A Of Rs *': one,
  'Dated On *': today,
  'Effective Date *': today,
  'Effective from Date': today,
  'Effective to Date': today,
  'Hours Of OTA (HH:SS)': (page, field) => chooseTime(page, field, '01:00'),
  'Dispatch To': (page, field) => choose(page, field, 'MEERA KRISHNAN'),
  'Add Sanction Fund': async (page, field) => {
    await press(page, field);
    await type(page, 'Number Of Installment *', '1');
    await type(page, 'Sanction Amount *', '100');
    await today(page, 'Recovery Start Month *');
    await choose(page, 'Fund Available *', 'Yes');
    await press(page.getByRole('dialog'), 'Add');
  },
};

const app = appForTests();

/** A tile's text without its counter; nothing for the buttons above the tiles. */
const nameOf = (text: string) => text.replace(/[\s\u200b]+/g, ' ').replace(/ ?\d+$/, '');

/** A phone with the manager's side of the dashboard. */
async function deskOf(who: { id: string }): Promise<Page> {
  const page = await phoneOf(app, who);
  await press(page, 'Profile');
  await press(page, 'MSS');
  // the tiles come all at once
  await page.getByRole('button', { name: 'Leave Request' }).waitFor();
  return page;
}

/** Decides the newest request behind a tile. Whatever hinders it is thrown. */
async function decideNewest(page: Page, tile: Locator) {
  await tile.click();
  const rows = page.getByRole('listitem');
  await rows.or(page.getByText('No record found')).first().waitFor();
  if (!(await rows.count())) throw new Error('no request is there');

  const card = await openCard(page, await newestId(page));
  const decision = card.getByRole('button', { name: /^(Review|Dispatch|Approve)$/ });
  await decision.waitFor().catch(() => {
    throw new Error('no request waits for a decision');
  });
  for (const [name, fill] of Object.entries(DEMANDS)) {
    const control = card
      .getByLabel(name, { exact: true })
      .or(card.getByRole('button', { name, exact: true }));
    if (await control.count()) await fill(page, name);
  }
  await card.getByRole('textbox', { name: 'Remarks' }).fill('Seen');
  await decision.click();

  const toast = page.getByRole('alert').or(page.getByRole('status'));
  const missing = page.locator('[aria-invalid=true]');
  await toast.or(missing).first().waitFor();
  const said = String(await toast.allTextContents());
  if (!said.includes('successfully')) {
    const names = await missing.evaluateAll((fields) => fields.map((field) => field.ariaLabel));
    throw new Error(`${said} ${names}`);
  }
  await expectToast(page, 'successfully');
}

test('every manager can decide a request of every type', async () => {
  const failed: string[] = [];
  const decideAll = async (who: { id: string; who: string }) => {
    let next = 0;
    const work = async () => {
      let page = await deskOf(who);
      const tiles = (await page.getByRole('button').allInnerTexts()).map(nameOf);
      for (let index = next++; index < tiles.length; index = next++) {
        const name = tiles[index];
        if (!name || UNDECIDED.includes(name)) continue;
        try {
          await decideNewest(page, page.getByRole('button').nth(index));
          await press(page, 'Home');
        } catch (error) {
          failed.push(`${name}, ${who.who}: ${String(error)}`);
          await page.context().close();
          page = await deskOf(who);
        }
      }
    };
    await Promise.all(Array.from({ length: PHONES }, work));
  };
  await Promise.all([signIns.manager, signIns.reviewer, signIns.approver].map(decideAll));
  expect(failed.sort()).toEqual([]);
}, 600_000);
