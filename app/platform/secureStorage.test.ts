/*
 * Checks the phone's and the browser's secure store against a keychain held in memory. On phones a
 * value counts only while its mark lies in the plain store, so the tests remove mark and value
 * separately to see which one decides.
 */
import { secureStorage } from './secureStorage';
import { secureStorage as browserStorage } from './secureStorage.web';
import { plainStorage } from './storage';

/**
 * Jest lifts the mock above the imports and lets its factory use outside variables only when their
 * names begin with "mock".
 */
const mockKeychain = new Map<string, string>();
let mockIsBroken = false;
jest.mock('expo-secure-store', () => ({
  getItemAsync: async (key: string) => mockKeychain.get(key) ?? null,
  deleteItemAsync: async (key: string) => {
    if (mockIsBroken) throw new Error('The keychain is locked');
    mockKeychain.delete(key);
  },
  setItemAsync: async (key: string, value: string) => {
    // The colon in 'TAVU:authToken' would fail here, so set must have replaced it.
    if (!/^[\w.-]+$/.test(key)) throw new Error('Invalid key');
    mockKeychain.set(key, value);
  },
}));

test('keeps a value until it is removed or the app is installed anew', async () => {
  await secureStorage.set('TAVU:authToken', 'token');
  // The mark's key starts with "secure.", so this prefix spares it.
  await plainStorage.clear('TAVU:');
  expect(await secureStorage.get('TAVU:authToken')).toBe('token');

  await plainStorage.clear(''); // what uninstalling does: the keychain of iOS stays
  expect(mockKeychain.size).toBe(1);
  expect(await secureStorage.get('TAVU:authToken')).toBeNull();

  await secureStorage.set('TAVU:authToken', 'new');
  await secureStorage.remove('TAVU:authToken');
  expect(await secureStorage.get('TAVU:authToken')).toBeNull();
  expect(mockKeychain.size).toBe(0);
});

test('a value that cannot be deleted counts as gone', async () => {
  await secureStorage.set('TAVU:authToken', 'token');
  mockIsBroken = true;
  // The mark goes before the deletion fails, so the value left in the keychain is no longer handed
  // out.
  await expect(secureStorage.remove('TAVU:authToken')).rejects.toThrow('locked');
  mockIsBroken = false;
  expect(await secureStorage.get('TAVU:authToken')).toBeNull();
});

test('the browser keeps secure and plain values of the same key apart', async () => {
  await browserStorage.set('TAVU:authToken', 'token');
  await plainStorage.remove('TAVU:authToken');
  expect(await browserStorage.get('TAVU:authToken')).toBe('token');
});
