import { runInAction } from 'mobx';
import type { RootStore } from '../RootStore';
import { NetworkOps, type RequestConfig } from '../services/NetworkOps';
import { type Envelope, SIGNED_OUT } from './answers';

export type Method = 'get' | 'post' | 'put' | 'patch' | 'delete';

const NO_ANSWER = { status: 0 } as const;
/** What comes after the session has ended is refused, whatever it says. */
const SESSION_ENDED = { status: 401, message: SIGNED_OUT } as const;

/** What every store has: the way to the others, a busy flag, calls that never throw, and a fresh start. */
export class BaseStore {
  readonly store: RootStore;
  running = 0;

  constructor(store: RootStore) {
    this.store = store;
  }

  /** True while work of this store runs; it raises the busy overlay. */
  get isShowLoading(): boolean {
    return this.running > 0;
  }

  get isLoading(): boolean {
    return this.running > 0;
  }

  /** Runs a piece of work under the busy flag, which comes down however the work ends. */
  async run<Result>(work: () => Promise<Result>): Promise<Result> {
    this.running += 1;
    try {
      return await work();
    } finally {
      this.running -= 1;
    }
  }

  /** Calls the API. A call without an answer, or whose session has ended meanwhile, counts as failed. */
  async call<Data = unknown>(
    method: Method,
    path: string,
    body?: unknown,
    config?: RequestConfig,
  ): Promise<Envelope<Data>> {
    return this.run(() => this.callQuietly(method, path, body, config));
  }

  /** `call` without the busy flag: for searches while somebody types, and for work in the background. */
  async callQuietly<Data = unknown>(
    method: Method,
    path: string,
    body?: unknown,
    config?: RequestConfig,
  ): Promise<Envelope<Data>> {
    const { session } = this.store.AuthStore;
    try {
      const answer = await NetworkOps[method](path, body, config);
      if (session !== this.store.AuthStore.session) return SESSION_ENDED;
      return answer ? (answer as Envelope<Data>) : NO_ANSWER;
    } catch (failure) {
      console.warn(`${method} ${path.split('?')[0]} got no answer`, failure);
      return NO_ANSWER;
    }
  }

  /** Takes every field back to its initial value, so that the next employee sees nothing of the last. */
  reset(): void {
    const Store = this.constructor as new (store: RootStore) => this;
    const { store, running, ...initial } = new Store(this.store);
    runInAction(() => {
      for (const [name, value] of Object.entries(initial)) {
        const current = Reflect.get(this, name);
        if (canReset(current)) current.reset();
        else Reflect.set(this, name, value);
      }
    });
  }
}

/** A part of a store that knows its own beginning, as a list of requests does. */
const canReset = (part: unknown): part is { reset(): void } =>
  typeof part === 'object' && part !== null && typeof Reflect.get(part, 'reset') === 'function';
