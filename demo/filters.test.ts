/** @jest-environment node */
import { afterAll, beforeAll, expect, it, jest } from '@jest/globals';
import type { FieldDescriptor } from '../app/components/common/forms/fields';
import { RootStore } from '../app/core/RootStore';
import { NetworkOps } from '../app/services/NetworkOps';
import { RequestList } from '../app/workflow/requests/RequestList';
import { type Demo, startDemo } from './client';
import { signIns } from './people';

let api: Demo;
// One server serves the whole file; it has to be closed at the end, or its open port could keep
// the process alive.
beforeAll(async () => {
  api = await startDemo();
});
afterAll(() => api.close());

/** What somebody chooses in a field of a filter sheet. */
function choice(field: FieldDescriptor) {
  // The last item of a picker, or undefined where it has none.
  if (field.type === 'picker') return field.data.at(-1);
  return field.type === 'from_to_date' ? '2026-01-31' : 'A-1';
}

it('every list that the server filters takes all that its sheet offers', async () => {
  const manager = await api.signIn(signIns.manager.id);
  // Reads of the app's own stores go to the demo with the manager's token, so the lists run
  // unchanged.
  jest.spyOn(NetworkOps, 'get').mockImplementation((path) => manager.get(path));
  const root = new RootStore();
  // a store is made when it is first asked for
  for (const name of Object.getOwnPropertyNames(RootStore.prototype)) Reflect.get(root, name);
  // Lists are found by looking through the stores, so a new one is tested without being named
  // here.
  const lists = root.stores
    .flatMap((store) => Object.values<unknown>(Object(store)))
    .filter((part) => part instanceof RequestList)
    .filter(({ source }) => source.filter?.query);
  // Without this, finding no lists would leave nothing to refuse and the test would pass.
  expect(lists.length).toBeGreaterThan(20);

  // Collected rather than thrown at once, so that one run names every list that fails.
  const refused = [];
  for (const list of lists) {
    await list.open();
    const chosen = list.filters.map((field) => [field.id, choice(field)]);
    await list.applyFilter(Object.fromEntries(chosen));
    if (list.state !== 'loaded') refused.push(list.source.workflow);
  }
  expect(refused).toEqual([]);
});
