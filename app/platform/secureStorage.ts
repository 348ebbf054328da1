import * as SecureStore from 'expo-secure-store';
import { plainStorage } from './storage';

const safeKey = (key: string) => key.replace(/[^\w.-]/g, '_');

/**
 * iOS keeps secure values when the app is uninstalled. This mark in the plain store goes with the app, so a
 * value without it is from an earlier installation and counts as none.
 */
const markKey = (key: string) => `secure.${key}`;

/** Another phone cannot restore the values from a backup, and a locked one does not hand them out. */
const options: SecureStore.SecureStoreOptions = {
  keychainAccessible: SecureStore.WHEN_UNLOCKED_THIS_DEVICE_ONLY,
};

/** Texts by key, encrypted by the phone. A failing store rejects. */
export const secureStorage = {
  async get(key: string): Promise<string | null> {
    const isOurs = await plainStorage.get(markKey(key));
    return isOurs ? SecureStore.getItemAsync(safeKey(key)) : null;
  },

  async set(key: string, value: string): Promise<void> {
    // one that is there already would keep its old options
    await secureStorage.remove(key);
    await SecureStore.setItemAsync(safeKey(key), value, options);
    await plainStorage.set(markKey(key), '1');
  },

  async remove(key: string): Promise<void> {
    // the mark first: without it the value counts as gone, even if the secure store fails
    await plainStorage.remove(markKey(key));
    await SecureStore.deleteItemAsync(safeKey(key));
  },
};
