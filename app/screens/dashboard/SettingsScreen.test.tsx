/*
 * Checks the form for changing the MPIN through the settings screen: what is refused before
 * anything is sent, and what follows the server's refusal or success. NetworkOps.post is spied on,
 * so its calls show whether a change went out.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { press } from '../../components/common/forms/fieldTesting';
import { ToastHost } from '../../platform/toast';
import { NetworkOps } from '../../services/NetworkOps';
import { SettingsScreen } from './SettingsScreen';
import { navigation, showScreen } from './screenTesting';

/**
 * The toast host stands beside the screen so that messages shown as toasts can be found by their
 * text too.
 */
function Page(props: Parameters<typeof SettingsScreen>[0]) {
  return (
    <>
      <SettingsScreen {...props} />
      <ToastHost />
    </>
  );
}

/**
 * Opens the card, fills the fields in order and submits; a value left out becomes the empty text.
 * It is meant for a closed card, since a second press on the head would fold the form away.
 */
async function update(...mpins: string[]) {
  press('Change MPIN');
  ['Current MPIN', 'New MPIN', 'Confirm New MPIN'].forEach((name, index) => {
    fireEvent.changeText(screen.getByLabelText(name), mpins[index] ?? '');
  });
  await act(async () => press('Update MPIN'));
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.restoreAllMocks();
  // The navigation mock is shared by the tests, so its counts must not carry over.
  jest.clearAllMocks();
});

test.each([
  ['12345', '1', '', 'Current MPIN must be 6 character'],
  ['123456', '1', '1', 'New MPIN must be 6 character'],
  ['123456', '222222', '222223', 'New Mpin and Confirm New Mpin must be same'],
  ['123456', '222222', '', 'New Mpin and Confirm New Mpin must be same'],
  ['123456', '', '', 'Please enter 6 digit MPIN.'],
])('%s, %s, %s is refused', async (current, next, again, message) => {
  const post = jest.spyOn(NetworkOps, 'post');
  showScreen(Page, 'settings');
  await update(current, next, again);
  // The checks have an order: with '12345', '1' and '' several fields are wrong, and the message
  // for the current MPIN is expected.
  expect(screen.getAllByText(message)).not.toHaveLength(0);
  expect(post).not.toHaveBeenCalled();
});

test('a change is sent once; a refusal keeps the form, a success leaves it', async () => {
  const answers = [
    { status: 400, data: { reason: 'Wrong MPIN' } },
    { status: 200, message: 'Changed' },
  ];
  const post = jest.spyOn(NetworkOps, 'post').mockImplementation(async () => answers.shift());
  showScreen(Page, 'settings', { empId: '100101' });
  await update('123456', '222222', '222222');
  expect(screen.getByText('Wrong MPIN')).toBeTruthy();
  expect(navigation.goBack).not.toHaveBeenCalled();

  // Both presses fall within one act, before the screen is drawn anew. With the refused attempt
  // that makes two posts, not three.
  await act(async () => {
    press('Update MPIN');
    press('Update MPIN');
  });
  expect(post).toHaveBeenCalledTimes(2);
  expect(post.mock.lastCall?.[1]).toEqual({
    currentmpin: '123456',
    newmpin: '222222',
    newmpin1: '222222',
    employeeId: '100101',
  });
  expect(screen.getByText('Changed')).toBeTruthy();
  expect(navigation.goBack).toHaveBeenCalledTimes(1);
});
