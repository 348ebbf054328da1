import type { AuthStore } from '../../core/AuthStore';
import { MssMenuItems } from '../../core/menu';

/** Finds out whether the employee has a manager's side, and what lies on it. */
export async function loadManagerSide(store: AuthStore): Promise<void> {
  await store.getUserRights();
  if (store.mssRights === 1) await store.getMssMenu(MssMenuItems);
}
