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

/** The token of this run. Without a secure store it ends with the run, for it must not lie in the plain one. */
let token: string | null = null;

/** One found where earlier versions kept it moves to the secure store. */
async function readToken(): Promise<string | null> {
  if (token) return token;
  const plain = await plainStorage.get(TOKEN);
  if (plain) await writeToken(plain);
  else token = await secureStorage.get(TOKEN);
  return token;
}

async function writeToken(value: string): Promise<void> {
  token = value;
  await attempt('removing the old token', () => plainStorage.remove(TOKEN));
  await attempt('securing the token', () => secureStorage.set(TOKEN, value));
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
    if (key === TOKEN) {
      token = null;
      await attempt('removing the token', () => secureStorage.remove(key));
    }
    await attempt(`removing ${key}`, () => plainStorage.remove(key));
  },

  /** Removes everything but the keys to keep. */
  async clear(kept: readonly string[] = []): Promise<void> {
    await Storage.remove(TOKEN);
    await attempt('clearing', () => plainStorage.clear(PREFIX, kept));
  },
};
