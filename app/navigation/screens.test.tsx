import { screen } from '@testing-library/react-native';
import { EssMenuItems, type MenuTile, MssMenuItems } from '../core/menu';
import { NetworkOps } from '../services/NetworkOps';
import { RequestList } from '../workflow/requests/RequestList';
import { draw, navigation } from '../workflow/workflowTesting';
import { signedInScreens } from './screens';

/** The screen of a tile. Jest has no `import()`: what the route table would load is read from its text. */
function screenOf(key: MenuTile['key']) {
  const load = String(Reflect.get(signedInScreens, key));
  const [, file = '', name = ''] = /import\('(.+?)'\).*page\.(\w+)/s.exec(load) ?? [];
  return require(file)[name];
}

test('a tile leads to the requests of the very process whose grant shows it', async () => {
  jest.spyOn(NetworkOps, 'get').mockResolvedValue({ status: 200 });
  const open = jest.spyOn(RequestList.prototype, 'open').mockResolvedValue();
  const others: string[] = [];
  for (const { key, processId } of [...EssMenuItems, ...MssMenuItems]) {
    if (!processId) continue;
    open.mockClear();
    const Screen = screenOf(key);
    await draw(<Screen navigation={navigation} route={{ name: key, params: {} }} />);
    // double establishment: requests of another type have a process without a tile
    const row = open.mock.contexts[0]?.source.row({ request_type_id: 2 });
    if (row?.process_id !== processId) others.push(key);
    screen.unmount();
  }
  // advances have several processes, and reports of joining duty a page of their own
  expect(others).toEqual(['myAdvance', 'joinDuty']);
});
