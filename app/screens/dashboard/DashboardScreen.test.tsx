/*
 * Runs the dashboard and its profile card against canned answers to GET requests. answerGets
 * installs the answers and returns the growing list of what was asked, showScreen renders a screen
 * and returns its AuthStore, and settle lets pending work finish. The tests then compare the
 * visible tiles with the requests made. Timers are fake and connectivity is mocked, so each test
 * decides when time passes and whether the phone is online.
 */
import { act, fireEvent, screen, within } from '@testing-library/react-native';
import { AppState, Dimensions } from 'react-native';
import { button, press } from '../../components/common/forms/fieldTesting';
import { NetworkListener } from '../../core/NetworkListener';
import { watchConnectivity } from '../../platform/connectivity';
import { DashboardScreen } from './DashboardScreen';
import { ProfilePopUp } from './ProfilePopUp';
import { answerGets, isBusy, navigation, settle, showScreen } from './screenTesting';

/**
 * Keyed by the name of the request. Tests derive their cases from it by leaving a key out or
 * overriding one, such as allowMss 0 for an employee without manager rights.
 */
const manager = {
  'user-details': {
    employee_name: 'RAJESH KUMAR',
    employee_id: '100102',
    employee_master_id: 7,
    employee_status_id: 1,
  },
  'mss-link': { allowMss: 1 },
  'ess-menu': [{ process_id: 147 }],
  'mss-menu': [{ processId: 169 }],
  'pending-count-leave': { total: 120 },
  'newspaper-request-count': { total: 7 },
  'attendance-regularization-pendingcount': { total: 0 },
  list: {},
  'house-emp-details': {},
  'employee-profile': {},
};

/**
 * The search is limited to one button, so a count such as '7' is looked for inside its own tile
 * and not on the whole screen. queryByText gives null for a button without the label, which lets
 * find go on.
 */
const tile = (label: RegExp) => {
  const found = screen.getAllByRole('button').find((one) => within(one).queryByText(label));
  if (!found) throw new Error(`No tile ${label}`);
  return within(found);
};

jest.mock('../../platform/connectivity');
let isOnline: boolean;

beforeEach(async () => {
  jest.useFakeTimers();
  isOnline = true;
  // Reports at once, with the value isOnline has at that moment. A test that changes the variable
  // therefore affects the next watch, not an earlier report.
  jest.mocked(watchConnectivity).mockImplementation((report) => {
    report(isOnline);
    return () => undefined;
  });
  await NetworkListener();
});
afterEach(() => {
  // Puts the spies on AppState and Dimensions back, so their replaced behaviour does not reach the
  // next test.
  jest.restoreAllMocks();
  jest.clearAllMocks();
});

test('each side shows its tiles, and switching sides asks the server for nothing', async () => {
  const asked = answerGets(manager);
  const AuthStore = showScreen(DashboardScreen, 'dashBoard');
  // Checked before settle, while the answers are still pending. The three requests below are
  // already out by then.
  expect(isBusy()).toBe(true);
  expect(asked.slice(0, 3)).toEqual(['user-details', 'ess-menu', 'mss-link']);
  await settle();
  await act(async () => navigation.onFocus.mock.lastCall?.[0]());
  expect(isBusy()).toBe(false);

  expect(screen.getByText('Welcome RAJESH !')).toBeTruthy();
  fireEvent.press(screen.getByText('Advances'));
  expect(navigation.navigate).toHaveBeenLastCalledWith('myAdvance');

  // Both menus and the counts must be loaded before the switch, or the list would grow after this
  // point.
  const before = asked.length;
  act(() => AuthStore.setProfileType('MSS'));
  expect(screen.getByText('Manager Dashboard')).toBeTruthy();
  // A total of 120 is shown as 99+, while 7 stays as it is. The pattern allows a line break
  // between the two words.
  expect(tile(/Leave\s+Request/).getByText('99+')).toBeTruthy();
  expect(tile(/Newspaper/).getByText('7')).toBeTruthy();
  expect(asked).toHaveLength(before);
});

test('without the right the manager menu is never asked for', async () => {
  const asked = answerGets({ ...manager, 'mss-link': { allowMss: 0 } });
  showScreen(DashboardScreen, 'dashBoard');
  await settle();
  expect(screen.getByText('Attendance')).toBeTruthy();
  expect(asked).not.toContain('mss-menu');
});

test('coming back, from another screen or another app, reloads the counts only, and nothing offline', async () => {
  const report = jest.spyOn(AppState, 'addEventListener');
  const asked = answerGets(manager);
  showScreen(DashboardScreen, 'dashBoard');
  await settle();
  // Empties the array in place, because answerGets keeps adding to this same one.
  asked.length = 0;
  // The comparison is between arrays, so the order of the requests is checked along with their
  // number.
  const counts = [
    'pending-count-leave',
    'attendance-regularization-pendingcount',
    'newspaper-request-count',
    'pending-manager-requests',
  ];
  await act(async () => navigation.onFocus.mock.lastCall?.[0]());
  expect(asked).toEqual(counts);
  const comeBack = () =>
    act(async () => {
      // Going away and coming back are two changes of state, so the handler registered last gets
      // both in this order.
      for (const state of ['background', 'active'] as const) report.mock.lastCall?.[1](state);
    });
  await comeBack();
  expect(asked).toEqual([...counts, ...counts]);

  isOnline = false;
  await comeBack();
  expect(asked).toEqual([...counts, ...counts]);
});

test('a menu that could not be loaded can be asked for again', async () => {
  // With no answers at all the menu fails to load, which brings up the message and the button to
  // try again.
  answerGets({});
  showScreen(DashboardScreen, 'dashBoard');
  await settle();
  expect(screen.getByText('Something went wrong')).toBeTruthy();
  expect(isBusy()).toBe(false);
  answerGets(manager);
  press('Try again');
  await settle();
  expect(screen.getByText('Attendance')).toBeTruthy();
});

test('without the employee’s record there are no tiles, for requests would go out without it', async () => {
  // Only the employee's record is missing; the menus are answered. The absent tiles thus show that
  // a loaded menu alone is not enough.
  const { 'user-details': details, ...others } = manager;
  answerGets(others);
  showScreen(DashboardScreen, 'dashBoard');
  await settle();
  expect(screen.queryByText('Attendance')).toBeNull();
  answerGets({ ...others, 'user-details': details });
  press('Try again');
  await settle();
  expect(screen.getByText('Attendance')).toBeTruthy();
});

test('a failed check of the rights does not take the manager side away', async () => {
  // Leaves out just the answer about the rights. The retry below has it, and must bring the MSS
  // button and take 'Try again' away.
  const { 'mss-link': rights, ...others } = manager;
  answerGets(others);
  showScreen(ProfilePopUp, 'dashBoard', { showPopUp: true });
  await settle();
  answerGets({ ...others, 'mss-link': rights });
  press('Try again');
  await settle();
  expect(button('MSS')).toBeTruthy();
  expect(screen.queryByText('Try again')).toBeNull();
});

// The numbers are width, font scale, and the columns for the employee and the manager side. At the
// same width of 390, doubling the text takes 3 and 2 columns down to 1 and 1.
test.each([
  ['phone', 390, 1, 3, 2],
  ['small phone', 320, 1, 3, 2],
  ['phone with large text', 390, 2, 1, 1],
  ['tablet', 820, 1, 5, 3],
])('columns on a %s', async (_, width, fontScale, employee, managing) => {
  jest.spyOn(Dimensions, 'get').mockReturnValue({ width, height: 800, scale: 1, fontScale });
  answerGets({});
  const AuthStore = showScreen(DashboardScreen, 'dashBoard');
  // The list is found by its initialNumToRender of 0, so a change of that prop breaks this lookup
  // and not the layout.
  const columns = () => screen.UNSAFE_getByProps({ initialNumToRender: 0 }).props.numColumns;
  expect(columns()).toBe(employee);
  act(() => AuthStore.setProfileType('MSS'));
  expect(columns()).toBe(managing);
  // Lets the requests begun on mount end inside this test.
  await settle();
});

test('the profile card offers the manager side to managers, and logs out from either', async () => {
  // With the string '1' the card has no MSS button; it appears once the number 1 is set.
  const AuthStore = showScreen(ProfilePopUp, 'dashBoard', { showPopUp: true, mssRights: '1' });
  expect(screen.queryByText('MSS')).toBeNull();
  // The store is changed inside act so that the card has rendered again before the next press.
  act(() => {
    AuthStore.mssRights = 1;
  });
  press('MSS');
  expect(AuthStore).toMatchObject({ type: 'MSS', showPopUp: false });
  expect(navigation.navigate).toHaveBeenLastCalledWith('dashBoard');

  act(() => AuthStore.showProfile());
  expect(button('MSS')).toBeSelected();
  press('Log Out');
  await settle();
  expect(AuthStore.isLogin).toBe(false);
  // Logging out from the manager side also returns the type to ESS and closes the card.
  expect(AuthStore).toMatchObject({ type: 'ESS', showPopUp: false });
});
