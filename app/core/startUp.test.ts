/*
 * Runs `restoreSession` and `watchNotices` against real stores, with the platform and the server
 * replaced. `start` fills the storage, builds a new `RootStore` and restores the session under
 * fake timers; the notice tests then hand that session to `watchNotices`. `answers` decides what
 * the server says and `asked` records the requests. Time passes only when a test advances it, so
 * each expectation about an alert needs a wait before it.
 */
import { openAlert } from '../platform/alert';
import { onAppStateChange } from '../platform/appState';
import { watchConnectivity } from '../platform/connectivity';
import { openPage } from '../platform/device';
import { ownFile } from '../platform/ownFiles';
import { RootStore } from '../RootStore';
import { NetworkOps } from '../services/NetworkOps';
import type { AuthStore } from './AuthStore';
import { addPrefix, Storage } from './Storage';
import { restoreSession, watchNotices } from './startUp';

jest.mock('../platform/alert');
jest.mock('../platform/appState');
jest.mock('../platform/connectivity');
// The rest of the module stays real, since `startUp` chooses its texts and its update page by
// platform; only the opening of a page is replaced and counted.
jest.mock('../platform/device', () => ({ ...jest.requireActual('../platform/device'), openPage: jest.fn() }));
jest.mock('../platform/secureStorage', () => jest.requireActual('../platform/secureStorage.web'));
// Jest lifts these mocks above the imports. That matters here because `startUp` works out its
// update page once, on loading, and leaves out the Update button when there is none.
jest.mock('../services/settings', () => ({
  ...jest.requireActual('../services/settings'),
  APP_STORE_PAGE: 'https://apps.example.org/tavu',
}));

const connectivity = jest.mocked(watchConnectivity);
const stopWatching = jest.fn();
const alert = jest.mocked(openAlert);
/**
 * Answers by the last part of the request path; a name without an entry is answered with
 * undefined.
 */
let answers: Record<string, unknown>;
let asked: { name: string; isConnected?: string }[];

beforeEach(async () => {
  jest.useFakeTimers();
  // Forgets the calls but keeps the implementations, which is why the connectivity mock is set up
  // again below: one test replaces it with a phone that never reports.
  jest.clearAllMocks();
  await Storage.clear();
  connectivity.mockImplementation((report) => {
    setTimeout(() => report(true), 100);
    return stopWatching;
  });
  answers = {};
  asked = [];
  jest.spyOn(NetworkOps, 'get').mockImplementation(async (path) => {
    // Cuts off the query and keeps the last segment, so a path ending in `v1/check-update?x=1`
    // becomes `check-update`.
    const name = path.split('?')[0]?.split('/').pop() ?? '';
    asked.push({ name, isConnected: await Storage.get(addPrefix('isConnected')) });
    return answers[name];
  });
});
afterEach(() => jest.useRealTimers());

/** A start of the app with what the last run left in the storage. */
async function start(kept: Record<string, string> = {}): Promise<AuthStore> {
  for (const [name, value] of Object.entries(kept)) await Storage.set(addPrefix(name), value);
  const { AuthStore } = new RootStore();
  // Not awaited yet: the connectivity report hangs on a fake timer, which moves only with the next
  // line. Whatever the restoring waits for must end within those 3000 ms.
  const restored = restoreSession(AuthStore);
  await jest.advanceTimersByTimeAsync(3000);
  await restored;
  return AuthStore;
}

test('nothing that was picked or opened outlives its run, however that ended', async () => {
  // The file is written before the start, as if an earlier run had ended without clearing up.
  const file = ownFile('bill.pdf');
  file.write('%PDF');
  await start({ authToken: 'token' });
  expect(file.exists).toBe(false);
});

test('a first start asks the server for nothing', async () => {
  expect(await start()).toMatchObject({ isLogin: false, empName: '', checkMpin: undefined });
  expect(asked).toEqual([]);
});

test.each([
  ['0', 'CreateMpin'],
  ['"1"', 'LoginWithMpin'],
  [undefined, 'LoginWithMpin'],
])('a stored session with the MPIN %j opens on %s and asks the server for nothing', async (mpin, route) => {
  // Without an MPIN the spread adds nothing, so the key is not stored at all. '0' is a non-empty
  // string and does get stored.
  const session = await start({ authToken: 'token', userData: 'ASHA VERMA', ...(mpin && { mpin }) });
  expect(session).toMatchObject({ isLogin: true, empName: 'ASHA VERMA', firstRoute: route });
  expect(asked).toEqual([]);
});

test('a phone that does not tell whether it is connected starts all the same', async () => {
  // Returns the stop function without ever calling `report`.
  connectivity.mockReturnValue(stopWatching);
  expect(await start({ authToken: 'token' })).toMatchObject({ isLogin: true });
});

describe('notices', () => {
  // 1 is an update that may be skipped, 2 one that offers no Skip.
  const offer = (update: number) => {
    answers['check-update'] = { status: 200, data: { update } };
  };
  // Covers the 300 ms before the first check and the 230 ms before its alert.
  const wait = () => jest.advanceTimersByTimeAsync(1000);
  const comeBack = async () => {
    // Calls the listener that was registered last, as the platform would on a return to the app;
    // without one it does nothing.
    jest.mocked(onAppStateChange).mock.lastCall?.[0](true);
    await wait();
  };
  const buttons = () => alert.mock.lastCall?.[2] ?? [];
  const pressButton = (text: string) =>
    buttons()
      .find((button) => button.text === text)
      ?.onPress?.();

  test('a message to everybody shows, and no update is offered in that run', async () => {
    offer(2);
    answers['flyer-notification'] = { status: '200', data: [{ message: 'Closed on Friday' }] };
    const session = await start();
    await watchNotices(session);
    await wait();
    expect(session.notifyMessage).toBe('Closed on Friday');
    // The message ends `watchNotices` before it sets its timer or registers a listener.
    expect(onAppStateChange).not.toHaveBeenCalled();
    expect(alert).not.toHaveBeenCalled();
  });

  test('a message that comes when somebody has just signed in is asked for again', async () => {
    answers['flyer-notification'] = { status: 200, data: [{ message: 'Closed on Friday' }] };
    const session = await start();
    const watching = watchNotices(session);
    session.session += 1;
    await watching;
    expect(session.notifyMessage).toBe('Closed on Friday');
  });

  test('an update that may wait is offered once', async () => {
    offer(1);
    await watchNotices(await start());
    await wait();
    expect(alert).toHaveBeenCalledWith(
      'TAVU',
      expect.stringContaining('newer version'),
      expect.anything(),
      false,
    );
    expect(buttons().map(({ text }) => text)).toEqual(['Skip', 'Update']);
    // Skip has no handler, so `showAlert` stays true and the next check stops before a second
    // alert.
    pressButton('Skip');
    await comeBack();
    expect(alert).toHaveBeenCalledTimes(1);
  });

  test('a required update is offered until it is installed', async () => {
    offer(2);
    await watchNotices(await start());
    await wait();
    expect(buttons().map(({ text }) => text)).toEqual(['Update']);
    await comeBack();
    expect(alert).toHaveBeenCalledTimes(1);
    // Update clears `showAlert` before it opens the page, so the next return offers the update
    // again.
    pressButton('Update');
    expect(openPage).toHaveBeenCalledTimes(1);
    await comeBack();
    expect(alert).toHaveBeenCalledTimes(2);
  });

  test('a check that fails takes nothing back', async () => {
    offer(1);
    await watchNotices(await start());
    await wait();
    // A failed answer returns before `showAlert` is touched; the alert still counts as shown when
    // the offer comes again.
    answers['check-update'] = { status: 500, data: { status: 500 } };
    await comeBack();
    offer(1);
    await comeBack();
    expect(alert).toHaveBeenCalledTimes(1);
  });

  test('each return to the app looks at the connectivity anew, with one listener at a time', async () => {
    await watchNotices(await start());
    // The start has already used both mocks, so their counts begin anew here.
    connectivity.mockClear();
    stopWatching.mockClear();
    await comeBack();
    await comeBack();
    expect(connectivity).toHaveBeenCalledTimes(2);
    expect(stopWatching).toHaveBeenCalledTimes(2);
  });
});
