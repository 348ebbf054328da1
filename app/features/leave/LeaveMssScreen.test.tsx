/*
 * Opens a request on the manager's leave screen and checks that the contact details of the
 * employee are drawn. The network is mocked by path, so the list and the details come from
 * different answers.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { NetworkOps } from '../../services/NetworkOps';
import { ServiceEnum } from '../../services/ServiceEnum';
import { draw, navigation } from '../../workflow/workflowTesting';
import { LeaveMssScreen } from './LeaveMssScreen';

test('the manager reads where the employee can be reached, whichever answer tells it', async () => {
  const leave = { contact_detail: 9810412233, address: 'Shimla' };
  // The list row carries nothing but its id, 7. The contact details come from MyLeave/7, and other
  // paths get an empty object.
  jest.spyOn(NetworkOps, 'get').mockImplementation(async (path) => {
    if (path === ServiceEnum.PendingApprove) return { status: 200, data: { list: [{ id: 7 }] } };
    return { status: 200, data: path === `${ServiceEnum.MyLeave}/7` ? leave : {} };
  });
  await draw(<LeaveMssScreen navigation={navigation} route={{ name: 'leaveRequests', params: {} }} />);
  // The card has to be opened before the details can be read. The phone number arrives as a number
  // and is expected as text.
  await act(async () => fireEvent.press(screen.getByRole('button', { name: /Leave ID/ })));
  expect(screen.getByText('9810412233')).toBeTruthy();
  expect(screen.getByText('Shimla')).toBeTruthy();
});
