/*
 * Checks `Storage` against an in-memory secure store and AsyncStorage, with failures injected one
 * call at a time. `Storage` keeps the token in a module variable that outlives a single test, so
 * the setup before each test has to clear that as well as both stores.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { secureStorage } from '../platform/secureStorage';
import { addPrefix, Storage } from './Storage';

// Jest lifts this call above the imports, so the map has to be created inside the factory.
jest.mock('../platform/secureStorage', () => {
  const values = new Map<string, string>();
  return {
    secureStorage: {
      get: jest.fn(async (key: string) => values.get(key) ?? null),
      set: jest.fn(async (key: string, value: string) => void values.set(key, value)),
      remove: jest.fn(async (key: string) => void values.delete(key)),
    },
  };
});

const token = addPrefix('authToken');
const secure = jest.mocked(secureStorage);
jest.spyOn(console, 'warn').mockImplementation();

beforeEach(async () => {
  await AsyncStorage.clear();
  // Going through `Storage` also forgets the token in memory, which clearing AsyncStorage alone
  // would leave.
  await Storage.remove(token);
  // Comes last so that the setup's own calls are not counted; the mocks keep their
  // implementations.
  jest.clearAllMocks();
});

test('a token that an earlier version left in the plain store moves to the secure one, once', async () => {
  await AsyncStorage.setItem(token, 'old');
  expect(await Storage.get(token)).toBe('old');
  expect(await AsyncStorage.getAllKeys()).toEqual([]);
  expect(await Storage.get(token)).toBe('old');
  // The second read is answered from memory, so the secure store is written just once.
  expect(secure.set.mock.calls).toEqual([[token, 'old']]);
});

test('without a secure store the token lives for this run and lies nowhere in the clear', async () => {
  const broken = new Error('No secure store');
  // Each rejection serves one call: `set` uses up the one for writing, `clear` the one for
  // removing, and the last read the one for reading. The read in between finds the token in
  // memory.
  for (const operation of [secure.get, secure.set, secure.remove]) operation.mockRejectedValueOnce(broken);
  await Storage.set(token, 'token');
  expect(await Storage.get(token)).toBe('token');
  expect(await AsyncStorage.getAllKeys()).toEqual([]);
  await Storage.clear();
  expect(await Storage.get(token)).toBeUndefined();
});

test('a failing store reads as empty and fails nobody', async () => {
  const key = addPrefix('userData');
  await Storage.set(key, 'ASHA');
  const broken = new Error('The disk is full');
  for (const name of ['getItem', 'setItem', 'removeItem', 'getAllKeys'] as const)
    jest.mocked(AsyncStorage[name]).mockRejectedValueOnce(broken);
  expect(await Storage.get(key)).toBeUndefined();
  await Storage.set(key, 'NEHA');
  // Must precede `clear`, which starts by removing the token and would otherwise use up the
  // `removeItem` rejection.
  await Storage.remove(key);
  await Storage.clear();
  expect(await Storage.get(key)).toBe('ASHA');
});

test('clearing takes what is the app’s own but for the keys to keep', async () => {
  const [name = '', mpin = ''] = ['userData', 'mpin'].map(addPrefix);
  await AsyncStorage.setItem('somebody else’s', '1');
  await Storage.set(name, 'ASHA');
  // Storing undefined is a no-op, so ASHA is still expected below.
  await Storage.set(name, undefined);
  await Storage.set(mpin, '0');
  await Storage.set(token, 'token');
  await Storage.clear([name]);
  expect(await Storage.get(name)).toBe('ASHA');
  expect(await Storage.get(mpin)).toBeUndefined();
  expect(await Storage.get(token)).toBeUndefined();
  expect(await AsyncStorage.getItem('somebody else’s')).toBe('1');
});
