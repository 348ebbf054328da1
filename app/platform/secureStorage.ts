import * as SecureStore from 'expo-secure-store';
import { plainStorage } from './storage';

const safeKey = (key: string) => key.replace(/[^\w.-]/g, '_');

/**
 * iOS keeps secure values when the app is uninstalled. This mark in the plain store goes with the app, so a
 * value without it is from an earlier installation and counts as none.
 */
const markKey = (key: string) => `secure.${key}`;

/** Texts by key, encrypted by the phone. A failing store rejects. */
export const secureStorage = {
  async get(key: string): Promise<string | null> {
    const isOurs = await plainStorage.get(markKey(key));
    return isOurs ? SecureStore.getItemAsync(safeKey(key)) : null;
  },

  async set(key: string, value: string): Promise<void> {
    await SecureStore.setItemAsync(safeKey(key), value);
    await plainStorage.set(markKey(key), '1');
  },

  async remove(key: string): Promise<void> {
    await SecureStore.deleteItemAsync(safeKey(key));
    await plainStorage.remove(markKey(key));
  },
};
