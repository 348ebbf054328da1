import { plainStorage } from './storage';

/** A store apart from the plain one, as on phones: the same key may lie in both. */
const ownKey = (key: string) => `secure.${key}`;

/** A browser has no secure store, so the values lie beside the plain ones. */
export const secureStorage = {
  get: (key: string): Promise<string | null> => plainStorage.get(ownKey(key)),
  set: (key: string, value: string): Promise<void> => plainStorage.set(ownKey(key), value),
  remove: (key: string): Promise<void> => plainStorage.remove(ownKey(key)),
};
