import AsyncStorage from '@react-native-async-storage/async-storage';

/** Texts by key. They stay until the app is uninstalled. A failing store rejects. */
export const plainStorage = {
  get: (key: string): Promise<string | null> => AsyncStorage.getItem(key),
  set: (key: string, value: string): Promise<void> => AsyncStorage.setItem(key, value),
  remove: (key: string): Promise<void> => AsyncStorage.removeItem(key),

  /** Removes all keys that start with the prefix, but for those to keep. */
  async clear(prefix: string, kept: readonly string[] = []): Promise<void> {
    const keys = await AsyncStorage.getAllKeys();
    await AsyncStorage.multiRemove(keys.filter((key) => key.startsWith(prefix) && !kept.includes(key)));
  },
};
