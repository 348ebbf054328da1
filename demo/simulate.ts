import { type Call, ok, type Service } from './answers';
import { expect } from './expect';
import { expireTokens } from './sessions';
import { clockShift, kept, resetAll } from './state';

/** What happens to the next call of a path, in place of its usual answer. */
export interface Mishap {
  path: string;
  answer: 'html' | 'empty' | 'refuse' | 'never';
  status: number;
  reason: string;
}

export const delay = kept(() => 0);
export const flyer = kept(() => '');
export const updateOffer = kept(() => 0);
const mishaps = kept((): Mishap[] => []);
type Logged = Pick<Call, 'method' | 'path' | 'query' | 'body'>;
const log = kept((): Logged[] => []);

export function record({ method, path, query, body }: Logged): void {
  log.now = [...log.now, { method, path, query, body }].slice(-200);
}

export function takeMishap(path: string): Mishap | undefined {
  const index = mishaps.now.findIndex((mishap) => path.includes(mishap.path));
  return index < 0 ? undefined : mishaps.now.splice(index, 1)[0];
}

/** Lets tests bring about what a sound server rarely does. */
export const simulations: Service = {
  open: {
    'GET demo/log': () => ok(log.now),
    'POST demo/reset': () => {
      resetAll();
      return ok();
    },
    'POST demo/delay': ({ body }) => {
      delay.now = Number(expect(body, { ms: 'number' }).ms);
      return ok();
    },
    // answer: a page of "html", an "empty" body, a refusal with "status" and "reason", or "never" any
    'POST demo/next': ({ body }) => {
      const { path, answer, status, reason } = expect(body, {
        path: 'text',
        answer: ['html', 'empty', 'refuse', 'never'],
        status: 'number?',
        reason: 'text?',
      });
      const usual = answer === 'refuse' ? 500 : 200;
      mishaps.now.push({ path, answer, status: Number(status ?? usual), reason: reason ?? '' });
      return ok();
    },
    'POST demo/clock': ({ body }) => {
      clockShift.now = Number(expect(body, { days: 'number' }).days);
      return ok();
    },
    'POST demo/flyer': ({ body }) => {
      flyer.now = expect(body, { message: 'text?' }).message ?? '';
      return ok();
    },
    'POST demo/update': ({ body }) => {
      updateOffer.now = Number(expect(body, { update: [0, 1, 2] }).update);
      return ok();
    },
    'POST demo/expire-tokens': () => {
      expireTokens();
      return ok();
    },
  },
};
