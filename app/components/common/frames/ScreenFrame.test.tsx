/*
 * Tests the parts that screens are built from: the header inside ScreenFrame, the title row, the
 * tabs, the texts of an empty list and the card of a day. The tests share one mocked navigation,
 * whose calls are cleared after each test so that every test counts from zero. Most of them render
 * once and then press, rerender or change the store to reach the next state.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { observable } from 'mobx';
import { useState } from 'react';
import { Text } from 'react-native';
import type { AppNavigation, ScreenProps } from '../../../core/navigation';
import { StoreContext } from '../../../core/stores';
import type { RootStore } from '../../../RootStore';
import { EmptyScreen } from '../cards/EmptyScreen';
import { FullChart } from '../cards/FullChart';
import { inApp, press } from '../forms/fieldTesting';
import { ListHeader } from './ListHeader';
import { ScreenFrame } from './ScreenFrame';
import { TabSwitcher } from './TabSwitcher';

/**
 * Has just the two methods used here, hence the cast through unknown.
 */
const navigation = { navigate: jest.fn(), goBack: jest.fn() } as unknown as AppNavigation;
const route: ScreenProps['route'] = { name: 'leave', params: {} };

afterEach(() => jest.clearAllMocks());

test('the header follows the session, and leads nowhere but to the notices before the profile is complete', () => {
  const showProfile = jest.fn();
  // Observable, because the header redraws by itself only when it reads observable fields.
  const AuthStore = observable({
    notificationCount: 0,
    profileImage: '',
    mustUpdateProfile: true,
    showProfile: () => showProfile(),
  });
  render(
    <StoreContext.Provider value={{ AuthStore } as unknown as RootStore}>
      {inApp(
        <ScreenFrame navigation={navigation} title="Leave">
          <Text>Content</Text>
        </ScreenFrame>,
      )}
    </StoreContext.Provider>,
  );
  press('Home');
  press('Profile');
  press('Notifications');
  // The whole list of calls is compared, which proves that the presses on Home and Profile led
  // nowhere.
  expect(jest.mocked(navigation.navigate).mock.calls).toEqual([['notification']]);
  expect(showProfile).not.toHaveBeenCalled();

  // The test does not render again: the change in the store alone must redraw the header. Inside
  // act that redraw is finished before the next press.
  act(() => {
    Object.assign(AuthStore, { notificationCount: 250, mustUpdateProfile: false });
  });
  press('Home');
  press('Profile');
  expect(navigation.navigate).toHaveBeenLastCalledWith('dashBoard');
  expect(showProfile).toHaveBeenCalledTimes(1);
  // A count of 250 is over 99, so the label carries the capped text.
  expect(screen.getByRole('button', { name: 'Notifications 99+' })).toBeTruthy();
});

test('the link of a title row: pressed, disabled, plain text, left out', () => {
  const onFilterPress = jest.fn();
  const { rerender } = render(<ListHeader rightText="Filter" onFilterPress={onFilterPress} />);
  press('Filter');
  rerender(<ListHeader rightText="Filter" onFilterPress={onFilterPress} touchDisable />);
  press('Filter');
  // The one call comes from the first press; the second met the disabled link.
  expect(onFilterPress).toHaveBeenCalledTimes(1);
  // Without a handler the row has no button, and the blank at the start of the text is trimmed
  // away.
  rerender(<ListHeader rightText=" ID - LB-7" />);
  expect(screen.queryByRole('button')).toBeNull();
  expect(screen.getByText('ID - LB-7')).toBeTruthy();
  rerender(<ListHeader rightText="Filter" onFilterPress={onFilterPress} filterByDisable />);
  expect(screen.queryByText('Filter')).toBeNull();
});

/**
 * Counts how often the Balance tab is mounted. It is not reset between tests, so a second test
 * that shows Balance would have to allow for that.
 */
let opened = 0;

function Balance() {
  // React runs this initialiser on the mount and not on later renders, so a mere redraw leaves the
  // count alone.
  useState(() => {
    opened += 1;
  });
  return <Text>Balance</Text>;
}

test('a tab starts afresh each time it is chosen, and not when it is pressed again', () => {
  render(
    <TabSwitcher
      navigation={navigation}
      route={route}
      selectedValue="Leave Balance"
      data={[
        { title: 'Leave Balance', screen: Balance, filterText: 'Leave Type', filterByDisable: true },
        { title: 'Applied Leaves', screen: () => <Text>Leaves</Text>, filterText: 'Availed Leave' },
      ]}
    >
      <ListHeader rightText="Filter" onFilterPress={jest.fn()} />
    </TabSwitcher>,
  );
  const choose = (name: string) => fireEvent.press(screen.getByRole('tab', { name }));
  // Sets the state to the value it already has, so the key of the tab's content stays the same and
  // the screen stays mounted.
  choose('Leave Balance');
  expect(opened).toBe(1);
  // The title row is given no title here: TabSwitcher clones it with the filterText and
  // filterByDisable of the selected tab.
  expect(screen.getByRole('heading', { name: 'Leave Type' })).toBeTruthy();
  expect(screen.queryByText('Filter')).toBeNull();

  choose('Applied Leaves');
  expect(screen.queryByText('Balance')).toBeNull();
  expect(screen.getByRole('heading', { name: 'Availed Leave' })).toBeTruthy();
  expect(screen.getByText('Filter')).toBeTruthy();
  choose('Leave Balance');
  // The key changed with each choice, so coming back mounted Balance a second time.
  expect(opened).toBe(2);
});

/**
 * Both texts have the curly apostrophe; a straight one would not match.
 */
const ESS = 'You haven’t raised any new request yet.';
const MSS = 'You don’t have any new request to review/approve.';

// Each row holds the props and then every text expected on the screen, in order, so a text too
// many fails as well. A missing "Go to" entry means that no such button text may appear.
test.each([
  [{ name: 'leave', type: 'Mss' }, ['No record found!', MSS, 'Go to Dashboard']],
  [{ name: 'Ota', type: 'Ess' }, ['No record found!', ESS]],
  [{ name: 'policy', type: 'questionnaire' }, ['No record found!', ESS, 'Go to Dashboard']],
  [{ name: 'salary' }, ['No record found!', 'Go to Dashboard']],
  [{ name: 'profile', title: 'Dependent Details' }, ['No record found!', 'Dependent Details Not Available']],
  [{ name: 'actionHistory', type: 'Mss', backText: 'ota' }, ['No record found!', MSS, 'Go to ota']],
  [{ name: 'circulars', type: 'Ess' }, ['No record found!', ' ', 'Go Back']],
  [
    { name: 'notification', type: 'Mss' },
    ['No New Notification!', 'You have no notification yet. Come \n back later', 'Go to Dashboard'],
  ],
])('an empty list %j', (props, texts) => {
  render(<EmptyScreen {...props} navigation={navigation} />);
  // The pattern matches any text, which collects them all. The join needs each of them to carry
  // its children as an array.
  expect(screen.getAllByText(/^/).map((text) => text.props.children.join(''))).toEqual(texts);
});

test('a day tells its hours only when the employee was present', () => {
  const day = { date: '03-03-2025', day: 'Monday', inTime: '09:01', isAttendanceScreen: true };
  const { rerender } = render(<FullChart {...day} type="Present" />);
  press('Present');
  expect(screen.getByText('In Time : 09:01')).toBeTruthy();
  // The same card gets a new type without another press, so what the first press opened must still
  // be showing.
  rerender(<FullChart {...day} type="On Leave" />);
  expect(screen.getByRole('heading', { name: 'Description' })).toBeTruthy();
  expect(screen.queryByText(/In Time/)).toBeNull();
});
