import { act, fireEvent, screen } from '@testing-library/react-native';
import { NetworkOps } from '../../../services/NetworkOps';
import { ServiceEnum } from '../../../services/ServiceEnum';
import { draw, navigation } from '../../../workflow/workflowTesting';
import { LtcHometownMssScreen } from './screens';

test('the manager reads an income of 0, and the city as soon as its name can be had', async () => {
  const letter = { visiting_city: '10', parent_income: 0, amount_num: null };
  let cities: object = { status: 500 };
  jest.spyOn(NetworkOps, 'get').mockImplementation(async (path) => {
    if (path.startsWith(ServiceEnum.City)) return cities;
    const data = path.includes('?') ? [{ request_id: 7 }] : [letter];
    return { status: 200, data: { data } };
  });
  await draw(<LtcHometownMssScreen navigation={navigation} route={{ name: 'ltcHometownMss', params: {} }} />);
  const toggle = () => act(async () => fireEvent.press(screen.getByRole('button', { name: /Request ID/ })));
  await toggle();
  expect(screen.getByText(/in lieu of 10 /)).toBeTruthy();
  expect(screen.getByText('4. My Parent(s) monthly income is Rs.0')).toBeTruthy();
  expect(screen.getByText(/an amount of Rs\. ___ /)).toBeTruthy();

  await toggle();
  cities = { status: 200, data: [{ id: 10, city_name: 'Jaipur' }] };
  await toggle();
  expect(screen.getByText(/in lieu of Jaipur /)).toBeTruthy();
});
