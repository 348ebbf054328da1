/*
 * Drives the toasts through showToast and mounted hosts, with a clock that moves only when told.
 * The list of toasts belongs to the module, not to a host, so a toast left by one test is still
 * there in the next.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { showToast, ToastHost } from './toast';

// The fake clock also sets Date.now, from which the age of a toast is reckoned.
jest.useFakeTimers();
const show = (...toast: Parameters<typeof showToast>) => act(() => showToast(...toast));

test('toasts that come together show together until their time is over or a tap, and the same text only once', () => {
  render(<ToastHost />);
  show('Saved', 'success');
  act(() => jest.advanceTimersByTime(400));
  show('Something went wrong', 'error');
  show('Something went wrong', 'error');
  expect(screen.getByRole('status')).toHaveTextContent('Saved');
  // 400 + 2600 makes the 3000 ms of 'Saved'; the error came 400 ms later and has as much left.
  act(() => jest.advanceTimersByTime(2600));
  expect(screen.queryByText('Saved')).toBeNull();
  expect(screen.getByRole('alert')).toHaveTextContent('Something went wrong');
  act(() => jest.advanceTimersByTime(400));
  expect(screen.queryByRole('alert')).toBeNull();

  show('Again', 'error');
  fireEvent.press(screen.getByText('Again'));
  expect(screen.queryByText('Again')).toBeNull();
  show(' ', 'error');
  expect(screen.queryByRole('alert')).toBeNull();
});

test('a message makes way for what follows from a later press', () => {
  render(<ToastHost />);
  show('No connection', 'error');
  // Toasts stay together only below 500 ms, so exactly 500 already parts them.
  act(() => jest.advanceTimersByTime(500));
  show('Saved', 'success');
  expect(screen.queryByText('No connection')).toBeNull();
  expect(screen.getByText('Saved')).toBeTruthy();
});

const Page = ({ isOpen }: { isOpen: boolean }) => (
  <>
    {isOpen && <ToastHost key="modal" />}
    <ToastHost key="app" />
  </>
);

test('a toast is drawn once, and stays when the modal that showed it closes', () => {
  render(<Page isOpen={false} />);
  // The modal's host mounts second and so stands last in the list of hosts, as a real layer would.
  screen.rerender(<Page isOpen />);
  show('Done', 'success');
  expect(screen.getAllByText('Done')).toHaveLength(1);
  screen.rerender(<Page isOpen={false} />);
  expect(screen.getAllByText('Done')).toHaveLength(1);
});
