/*
 * Walks a signed-in manager from the notifications to a gift request and on to its "Add Reviewer"
 * screen, and records each stop. It has no expectations, so it fails only when a step itself
 * fails.
 */
import { signIns } from '../demo/people';
import { idle, signIn, startApp } from './harness';
test('x', async () => {
  const app = await startApp();
  const page = await app.newPhone();
  page.on('console', (m) => console.log('PAGE', m.text()));
  await signIn(page, signIns.manager.id);
  // Lets the page settle, then saves a screenshot and prints the accessibility tree under the same
  // name.
  const show = async (n: string) => { await idle(page); await page.waitForTimeout(500); await page.screenshot({ path: `/tmp/wf-${n}.png` }); console.log(n + '\n' + await page.locator('body').ariaSnapshot()); };
  await page.getByRole('button', { name: /^Notifications/ }).click();
  await show('notif');
  await page.getByRole('button', { name: /Gift/ }).click();
  await show('list');
  await page.getByRole('button', { name: /GN-/ }).first().click();
  await show('card');
  await page.getByRole('button', { name: 'Add Reviewer' }).click();
  await show('addreviewer');
  await app.close();
});
