import { secureStorage } from '../platform/secureStorage';
import { plainStorage } from '../platform/storage';

const PREFIX = 'TAVU:';
export const addPrefix = (name: string) => PREFIX + name;

const TOKEN = addPrefix('authToken');

async function attempt<Result>(what: string, work: () => Promise<Result>): Promise<Result | undefined> {
  try {
    return await work();
  } catch (failure) {
    console.warn(`Storage: ${what} failed`, failure);
    return undefined;
  }
}

/** The token lies in the phone's secure store. One found where earlier versions kept it moves there. */
async function readToken(): Promise<string | null> {
  const secure = await attempt('reading the token', () => secureStorage.get(TOKEN));
  if (secure) return secure;
  const plain = await plainStorage.get(TOKEN);
  if (plain) await writeToken(plain);
  return plain;
}

async function writeToken(token: string): Promise<void> {
  try {
    await secureStorage.set(TOKEN, token);
    await plainStorage.remove(TOKEN);
  } catch {
    // Some phones refuse long values or have no secure store.
    await attempt('clearing the secure store', () => secureStorage.remove(TOKEN));
    await plainStorage.set(TOKEN, token);
  }
}

/** What the app keeps between runs. Values are texts; a failure reads as no value and never reaches the caller. */
export const Storage = {
  async get(key: string): Promise<string | undefined> {
    const value = await attempt(`reading ${key}`, () =>
      key === TOKEN ? readToken() : plainStorage.get(key),
    );
    return value ?? undefined;
  },

  /** Stores a text. No value is not stored: the key stays as it was. */
  async set(key: string, value: string | undefined): Promise<void> {
    if (typeof value !== 'string') return;
    await attempt(`writing ${key}`, () => (key === TOKEN ? writeToken(value) : plainStorage.set(key, value)));
  },

  async remove(key: string): Promise<void> {
    if (key === TOKEN) await attempt('removing the token', () => secureStorage.remove(key));
    await attempt(`removing ${key}`, () => plainStorage.remove(key));
  },

  /** Removes everything but the keys to keep. */
  async clear(kept: readonly string[] = []): Promise<void> {
    await Storage.remove(TOKEN);
    await attempt('clearing', () => plainStorage.clear(PREFIX, kept));
  },
};
