/*
 * Drives the MPIN screens against a real RootStore, with the toast mocked and the network post
 * spied on. Each test seeds Storage where it needs a known employee, opens a screen through open,
 * and then checks the toast, the request, the navigation or what was stored. Storage and store are
 * made new before each test, so no test builds on another.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import type { ScreenProps } from '../../core/navigation';
import { addPrefix, Storage } from '../../core/Storage';
import { StoreContext } from '../../core/stores';
import { showToast } from '../../platform/toast';
import { RootStore } from '../../RootStore';
import { NetworkOps } from '../../services/NetworkOps';
import { CreateMpinScreen } from './CreateMpinScreen';
import { CreateNewMpinOtpScreen, masked } from './CreateNewMpinOtpScreen';
import { LoginWithMpinScreen } from './LoginWithMpinScreen';
import { ResetScreen } from './ResetScreen';

// The screens call showToast of core/Utils, while the assertions watch this platform function.
// That is why expectToast expects the kind 'error' where a screen passed none.
jest.mock('../../platform/toast');

/**
 * onFocus returns an empty function because the screens hand its result to React as the cleanup of
 * an effect.
 */
const navigation = {
  navigate: jest.fn(),
  goBack: jest.fn(),
  resetTo: jest.fn(),
  onFocus: jest.fn<() => void, [() => void]>(() => () => {}),
};
const metrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, left: 0, right: 0, bottom: 0 },
};
const post = jest.spyOn(NetworkOps, 'post');
const idKey = addPrefix('employee_id');
let stores: RootStore;

beforeEach(async () => {
  // Clears the recorded calls but keeps implementations, so onFocus still returns its cleanup.
  jest.clearAllMocks();
  await Storage.clear();
  stores = new RootStore();
});

async function open(Screen: ComponentType<ScreenProps>) {
  render(
    <SafeAreaProvider initialMetrics={metrics}>
      <StoreContext.Provider value={stores}>
        <Screen navigation={navigation} route={{ name: 'reset', params: {} }} />
      </StoreContext.Provider>
    </SafeAreaProvider>,
  );
  // An empty async act lets the storage reads begun on mount finish and render before the test
  // goes on.
  await act(async () => {});
}
const type = (name: string, text: string) => fireEvent.changeText(screen.getByLabelText(name), text);
const press = (name: string | RegExp) => fireEvent.press(screen.getByText(name));
const expectToast = (text: string, kind = 'error') =>
  waitFor(() => expect(showToast).toHaveBeenLastCalledWith(text, kind));

test('an MPIN without a known employee sends nothing', async () => {
  await open(LoginWithMpinScreen);
  type('MPIN', '123456');
  press('LOGIN');
  await expectToast('Please create or forget your MPIN');
  expect(post).not.toHaveBeenCalled();
});

test('who comes back to the sign-in finds it empty, under the name that counts now', async () => {
  await Storage.set(addPrefix('userData'), 'ASHA VERMA');
  await open(LoginWithMpinScreen);
  type('MPIN', '123456');
  press('Forgot MPIN ?');
  await Storage.set(addPrefix('userData'), 'NEHA JOSHI');
  // Calls the callback registered last, as a return to the screen would. The emptied field comes
  // from leaving, the new name from this second read.
  await act(async () => navigation.onFocus.mock.lastCall?.[0]());
  expect(screen.getByLabelText('MPIN').props.value).toBe('');
  expect(screen.getByText(/NEHA/)).toBeTruthy();
});

test('a first MPIN is not created while its repetition differs', async () => {
  await open(CreateMpinScreen);
  type('Employee ID', '100101');
  press('DOB');
  press('Submit');
  type('New MPIN', '222222');
  // Both entries are six long, so the length check passes and only the difference in the last
  // digit can cause the message.
  type('Confirm New MPIN', '222223');
  press('Continue');
  await expectToast('MPIN are different');
  expect(post).not.toHaveBeenCalled();
});

test('a reset takes the employee id over only when the server accepts it', async () => {
  await Storage.set(idKey, '100101');
  await open(ResetScreen);
  type('Employee Id', '100102');
  type('New MPIN', '222222');
  type('Confirm New MPIN', '222223');
  press('Proceed');
  await expectToast('New MPIN and confirm New MPIN must be same');
  expect(post).not.toHaveBeenCalled();

  type('Confirm New MPIN', '222222');
  // The refusal is queued for one call. After it the old id must still be stored, because
  // ResetScreen calls remember only behind the status check.
  post.mockResolvedValueOnce({ status: 401, data: { reason: 'Not registered' } });
  press('Proceed');
  await expectToast('Not registered');
  expect(await Storage.get(idKey)).toBe('100101');
  expect(navigation.navigate).not.toHaveBeenCalled();

  post.mockResolvedValueOnce({ status: 200, data: { mobile_no: '9812345609' } });
  press('Proceed');
  await waitFor(() =>
    expect(navigation.navigate).toHaveBeenCalledWith('CreateNewMpinOtp', { screenType: 'mpin' }),
  );
  expect(await Storage.get(idKey)).toBe('100102');
  // The request carries the id alone; the new MPIN is not part of it at this step.
  expect(post.mock.lastCall?.[1]).toEqual({ employeeId: '100102' });
});

test('a refused resend can be tried again at once, an accepted one starts the countdown anew', async () => {
  jest.useFakeTimers();
  await open(CreateNewMpinOtpScreen);
  // A countdown such as useCountdown sets its next timer only after a render, so each second needs
  // its own act. From 45 the zero is reached after 45 rounds, and the last one is spare.
  for (let second = 0; second < 46; second++) act(() => jest.advanceTimersByTime(1000));
  post.mockResolvedValueOnce({ status: 500 });
  press('Resend OTP in 00:00');
  await expectToast('Something went wrong');
  post.mockResolvedValueOnce({ status: 200 });
  press('Resend OTP in 00:00');
  await expectToast('Successfully Send OTP', 'success');
  // getByText throws when nothing matches, so this line is an assertion.
  screen.getByText('Resend OTP in 00:45');
  jest.useRealTimers();
});

// Two digits stay at each end and each digit between becomes a star: ten digits give six stars,
// five give one, and four leave nothing to hide.
test.each([
  ['9812345609', '98******09'],
  ['12345', '12*45'],
  ['1234', '1234'],
  [undefined, ''],
])('the number %s shows as %s', (number, shown) => {
  expect(masked(number)).toBe(shown);
});
