/*
 * Drives the employee picker and the chat as drawn screens, with NetworkOps.get spied on so that
 * the first test decides when an answer comes. That test holds the answers back and gives them out
 * of order; the second closes and reopens the chat to see what outlives the screen.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { NetworkOps } from '../../../services/NetworkOps';
import { draw, navigation, stores } from '../../../workflow/workflowTesting';
import { ChatScreen } from './ChatScreen';
import { EmployeeListScreen } from './EmployeeListScreen';

const get = jest.spyOn(NetworkOps, 'get');

test('the picker searches at each key, and shows the answer to the latest text only', async () => {
  const answers: ((answer: unknown) => void)[] = [];
  // Keeps the resolve function of a request in order of calling, so answers[3] settles the fourth
  // one, for 12ab.
  get.mockImplementation(() => new Promise((resolve) => answers.push(resolve)));
  await draw(<EmployeeListScreen navigation={navigation} route={{ name: 'employeeList', params: {} }} />);
  for (const text of ['0', 'ab12', '12ab'])
    fireEvent.changeText(screen.getByLabelText('Search by employee name or code'), text);
  // The first query comes from opening the screen, before a key is pressed. 12ab is sent as a
  // number, while 0 and ab12 are sent as names.
  const queries = get.mock.calls.map(([path]) => path.split('?')[1]);
  expect(queries).toEqual([
    'employee_name=',
    'employee_name=0',
    'employee_name=ab12',
    'employee_number=12ab',
  ]);

  const answer = (index: number, employee_name: string) =>
    answers[index]?.({ status: 200, data: [{ id: 7, employee_name, employee_number: '12' }] });
  // The newest request is answered first. NEHA then arrives for the older text ab12 and must not
  // replace ASHA.
  await act(async () => answer(3, 'ASHA'));
  await act(async () => answer(2, 'NEHA'));
  fireEvent.press(screen.getByText('ASHA'));
  const obj = expect.objectContaining({ name: 'ASHA', empCode: '12' });
  expect(navigation.navigate).toHaveBeenCalledWith('newConversation', { obj });
});

test('sent messages stay when the chat is opened again, until the employee signs out', async () => {
  const open = () => draw(<ChatScreen navigation={navigation} route={{ name: 'chat', params: {} }} />);
  await open();
  fireEvent.changeText(screen.getByLabelText('Message'), 'See you at four');
  fireEvent.press(screen.getByText('Send'));
  screen.unmount();
  await open();
  expect(screen.getByText('See you at four')).toBeTruthy();
  act(() => stores.reset());
  expect(screen.queryByText('See you at four')).toBeNull();
});
