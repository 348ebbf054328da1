/*
 * Takes one mounted host through three alerts: two queued at once and a third that a button's
 * handler opens, which must wait its turn behind the second.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AlertHost, openAlert } from './alert.web';

test('alerts show in turn, and each button acts once', () => {
  const onOk = jest.fn(() => openAlert('TAVU', 'Third', [{ text: 'Ok' }], false));
  render(<AlertHost />);
  act(() => {
    openAlert('TAVU', 'First', [{ text: 'Cancel' }, { text: 'Ok', onPress: onOk }], false);
    openAlert('TAVU', 'Second', [{ text: 'Cancel' }], false);
  });
  expect(screen.queryByText('Second')).toBeNull();

  // Both presses go to the element found here, inside one `act`, so the second still reaches the
  // handler of an alert that has left the queue.
  const ok = screen.getByRole('button', { name: 'Ok' });
  act(() => {
    fireEvent.press(ok);
    fireEvent.press(ok);
  });
  expect(onOk).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('First')).toBeNull();

  fireEvent.press(screen.getByRole('button', { name: 'Cancel' }));
  expect(screen.getByText('Third')).toBeOnTheScreen();
  fireEvent.press(screen.getByRole('button', { name: 'Ok' }));
  expect(screen.queryByRole('button')).toBeNull();
});
