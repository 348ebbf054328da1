/*
 * Tests when the busy overlay appears and dims, how several loaders share it, and which layer it
 * covers. Fake timers make the 300 ms wait exact, and the two helpers look the overlay up afresh
 * on each call.
 */
import { act, render, screen, within } from '@testing-library/react-native';
import { StyleSheet, View } from 'react-native';
import { BusyScreen, Loader } from './Loader';

jest.useFakeTimers();
const overlay = () => screen.queryByRole('progressbar');
/**
 * The background colour is set only once the wait has lasted, so it stands for the dimming.
 */
const isDimmed = () => !!StyleSheet.flatten(overlay()?.props.style).backgroundColor;

test('the overlay is there at once and dims the screen only when the wait lasts', () => {
  render(<Loader loading />);
  expect(isDimmed()).toBe(false);
  act(() => jest.advanceTimersByTime(299));
  expect(isDimmed()).toBe(false);
  act(() => jest.advanceTimersByTime(1));
  expect(isDimmed()).toBe(true);
});

const Page = ({ busy }: { busy: boolean[] }) => (
  <BusyScreen>
    <Loader loading={busy[0]} />
    <Loader loading={busy[1]} />
  </BusyScreen>
);

test('the parts of a screen share one overlay, which lasts as long as the last of them', () => {
  render(<Page busy={[true, true]} />);
  act(() => jest.advanceTimersByTime(300));
  // One hold of two is released, so the same overlay stays, already dimmed.
  screen.rerender(<Page busy={[false, true]} />);
  expect(isDimmed()).toBe(true);
  screen.rerender(<Page busy={[false, false]} />);
  expect(overlay()).toBeNull();
});

test('a layer covers itself, not the screen beneath', () => {
  render(
    <BusyScreen>
      <View testID="layer">
        <BusyScreen>
          <Loader loading />
        </BusyScreen>
      </View>
    </BusyScreen>,
  );
  // A loader reports to the nearest BusyScreen only, so the outer one counts no hold.
  expect(screen.getAllByRole('progressbar')).toHaveLength(1);
  expect(within(screen.getByTestId('layer')).getByRole('progressbar')).toBeTruthy();
});
