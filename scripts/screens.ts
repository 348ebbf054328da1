/**
 * Takes the picture of the README from the app and its demo. The bundle that `npm test` leaves must be there:
 * npx tsx scripts/screens.ts
 * CHROMIUM_PATH names the browser, where it is not /usr/bin/chromium.
 */
import { join } from 'node:path';
import type { Page } from 'playwright-core';
import { signIns } from '../demo/people';
import { openWaiting, press, signIn } from '../e2e/gestures';
import { idle, startApp } from '../e2e/harness';

const PICTURE = join(__dirname, '../docs/screens.png');

/** Opens the first card of the list on the screen. */
async function openFirst(page: Page) {
  await idle(page);
  await page
    .getByRole('button', { name: /View Details/ })
    .first()
    .click();
  await page.getByText('Hide Details').waitFor();
  await idle(page);
}

async function takePicture() {
  const app = await startApp();
  const phoneOf = async (employee: string) => {
    const page = await app.newPhone({ width: 360, height: 740 });
    await signIn(page, employee);
    return page;
  };
  const shots: string[] = [];
  const shoot = async (page: Page) => shots.push((await page.screenshot()).toString('base64'));

  const employee = await phoneOf(signIns.employee.id);
  await shoot(employee);
  await press(employee, 'Leave');
  await employee.getByRole('tab', { name: 'Applied Leaves' }).click();
  await openFirst(employee);
  await shoot(employee);

  const manager = await phoneOf(signIns.manager.id);
  await openWaiting(manager, /^Newspaper/);
  await openFirst(manager);
  const lastLine = manager.getByRole('button', { name: 'Action History' });
  await lastLine.evaluate((line) => line.scrollIntoView({ block: 'end' }));
  await shoot(manager);

  const phones = shots.map((shot) => `<img src="data:image/png;base64,${shot}">`).join('');
  const style = `body { display: flex; gap: 28px; margin: 0; padding: 28px; width: max-content }
    img { border: 1px solid #d5d9e0; border-radius: 28px; box-shadow: 0 6px 20px #0002 }`;
  await manager.goto('about:blank');
  await manager.setContent(`<style>${style}</style><body>${phones}</body>`);
  await manager.locator('body').screenshot({ path: PICTURE });
  await app.close();
}

void takePicture();
