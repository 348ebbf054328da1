/*
 * Walks through the pages behind the dashboard's tiles in a browser and gathers accessibility
 * violations under the name of the page, so that an empty object means none were found. Four
 * phones share the tiles: `visit` takes each phone through its part, and `faults` judges a page by
 * axe and by `twins`. axe's source must be evaluated in a page before `faults` runs there.
 */
import { type AxeResults, source } from 'axe-core';
import type { Page } from 'playwright-core';
import { signIns } from '../demo/people';
import { phoneOf, press } from './gestures';
import { appForTests, idle } from './harness';

const app = appForTests();

/** What a page has against people who use a keyboard or a screen reader, or who see little. */
async function faults(page: Page): Promise<string[]> {
  await idle(page);
  const { violations } = await page.evaluate<AxeResults>(`axe.run(
    // what lies beneath a dialog is out of reach
    Array.from(document.querySelectorAll('[role=dialog]')).pop() ?? document,
    { resultTypes: ['violations'], preload: false },
  )`);
  const broken = violations
    .filter(({ impact }) => impact === 'serious' || impact === 'critical')
    .flatMap(({ id, nodes }) => nodes.map(({ html, failureSummary }) => `${id}: ${html} ${failureSummary}`));
  return [...broken, ...(await twins(page))];
}

/** The names of fields that nothing tells apart: neither a group nor an entry of a list. */
const twins = (page: Page) =>
  page.locator('input, textarea, [role=combobox]').evaluateAll((fields) => {
    // Names are kept by the nearest group, list entry or dialog; fields outside all of these share
    // the key null. Two fields "Amount" in two list entries pass, while a second one in the same
    // entry is reported.
    const known = new Map<Element | null, Set<string | null>>();
    return fields.flatMap((field) => {
      if (!field.checkVisibility()) return [];
      const place = field.closest('[role=group], [role=listitem], [role=dialog]');
      const names = known.get(place) ?? new Set();
      known.set(place, names);
      // A missing label gives null, which counts as a name too: the second unlabelled field in one
      // place is reported.
      const name = field.getAttribute('aria-label');
      if (names.has(name)) return [`two fields: ${name}`];
      names.add(name);
      return [];
    });
  });

const tiles = (page: Page) => page.getByRole('listitem').getByRole('button');

/** Opens the pages behind some of the dashboard's tiles, there the first card, and the form behind each list. */
async function visit(page: Page, places: number[]) {
  const found: Record<string, string[]> = {};
  const look = async (place: string) => {
    const here = await faults(page);
    if (here.length) found[place] = here;
  };
  for (const place of places) {
    const tile = tiles(page).nth(place);
    const name = (await tile.textContent()) ?? '';
    await tile.click();
    await idle(page);
    const card = page.getByRole('listitem').getByRole('button', { expanded: false });
    if (await card.count()) await card.first().click();
    await look(name);
    const add = page.getByRole('button', { name: 'Add request', exact: true });
    if (await add.count()) {
      await add.first().click();
      await look(`${name}, form`);
      await press(page, 'Back');
    }
    // Every way in is undone by one Back, from form to list and from list to dashboard, because
    // the next `nth(place)` looks for its tile there.
    await press(page, 'Back');
  }
  return found;
}

test.each(['ESS', 'MSS'])(
  'everybody can use the pages of the side %s',
  async (side) => {
    const phones = await Promise.all([1, 2, 3, 4].map(() => phoneOf(app, signIns.manager)));
    const found = phones.map(async (page, first) => {
      await page.evaluate(source);
      await press(page, 'Profile');
      if (first === 0) expect(await faults(page)).toEqual([]);
      await press(page, side);
      if (first === 0) expect(await faults(page)).toEqual([]);
      const all = Array.from({ length: await tiles(page).count() }, (_, place) => place);
      expect(all.length).toBeGreaterThan(phones.length);
      // Dealt by remainder: of four phones the second takes the places 1, 5, 9 and so on, so no
      // tile is left out or visited twice.
      return visit(
        page,
        all.filter((place) => place % phones.length === first),
      );
    });
    expect(Object.assign({}, ...(await Promise.all(found)))).toEqual({});
  },
  180_000,
);
