import { PASSWORD, signIns } from '../demo/people';
import { phone } from './phone';

/* What the owner of a phone does, by the names that are seen or heard. */

type Library = typeof import('@testing-library/react-native');
type Native = typeof import('react-native');
type Role = 'button' | 'combobox' | 'heading' | 'radio';
type Name = string | RegExp;

/** React Native and the library as the present run of the app has them. */
let native: Native;
let library: Library;

/** A busy machine is slow, not wrong. */
const patience = { timeout: 30_000 };

export const stop = () => library?.screen.unmount();

/** Starts the app, with nothing of its last run in memory. */
export function start(): void {
  stop();
  jest.resetModules();
  native = require('react-native');
  library = require('@testing-library/react-native/pure');
  const { App }: typeof import('../app/App') = require('../app/App');
  library.render(<App />);
}

const drawn = (element: string) =>
  library.screen.UNSAFE_root.findAll((node: { type: unknown }) => node.type === element);
export const openLayer = () => drawn('Modal').at(-1);

/** Waits for something that a finger reaches, which is nothing beneath an open layer. */
export const find = (role: Role, name: Name) =>
  library.waitFor(() => {
    const layer = openLayer();
    return (layer ? library.within(layer) : library.screen).getByRole(role, { name });
  }, patience);

export async function press(name: Name, role: Role = 'button'): Promise<void> {
  const pressed = await find(role, name);
  // what follows from it may last
  void library.fireEvent.press(pressed);
}

export const type = async (label: string, text: string) =>
  library.fireEvent.changeText(await library.screen.findByLabelText(label, {}, patience), text);

/** Waits for a field with this text. */
export const holds = (text: string) => library.screen.findByDisplayValue(text, {}, patience);

/** Waits for a text anywhere, such as a message. */
export const read = (text: Name) => library.screen.findByText(text, {}, patience);
export const sees = (text: Name) => library.screen.queryByText(text) !== null;

const isBusy = () => library.screen.queryByRole('progressbar') !== null;
export const busy = () => library.waitFor(() => expect(isBusy()).toBe(true), patience);
export const idle = () => library.waitFor(() => expect(isBusy()).toBe(false), patience);

/** Leaves what is on top: by Android's back button; on an iPhone by "Cancel", or by a swipe where no layer is open. */
export async function goBack(): Promise<void> {
  const layer = openLayer();
  const screen = drawn('RNSScreen').at(-1);
  if (native.Platform.OS === 'android') {
    if (layer) layer.props.onRequestClose();
    else native.DeviceEventEmitter.emit('hardwareBackPress');
  } else if (layer) await press('Cancel');
  else if (screen?.props.gestureEnabled) screen.props.onDismissed({ nativeEvent: { dismissCount: 1 } });
  // until what it leads to is drawn
  await new Promise((resolve) => setTimeout(resolve, 100));
}

/** Comes back to the app from another one. */
export function comeBack(): void {
  native.DeviceEventEmitter.emit('appStateDidChange', { app_state: 'active' });
}

/** Waits for an alert of the phone with these buttons, presses one of them and returns its message. */
export async function answerAlert(buttons: string[], press: string): Promise<string> {
  await library.waitFor(() => expect(phone.alerts).toHaveLength(1), patience);
  const [alert] = phone.alerts.splice(0);
  expect(alert?.buttons.map(({ text }) => text)).toEqual(buttons);
  alert?.buttons.find(({ text }) => text === press)?.onPress?.();
  return alert?.message ?? '';
}

export async function signIn(): Promise<void> {
  await press('Login with Employee ID');
  await type('Employee ID', signIns.employee.id);
  await type('Password', PASSWORD);
  await press('LOGIN');
  await find('heading', 'Employee Dashboard');
  await idle();
}
