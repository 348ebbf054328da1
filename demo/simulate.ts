/*
 * Keeps the switches with which tests change how the demo behaves, and a log of calls. The open
 * routes set delay, faults, clock, flyer and update offer; the exported boxes and takeFault let
 * other code act on them. All of it is kept state, so a reset brings back the starting values.
 */
import { type Call, ok, type Service } from './answers';
import { expect } from './expect';
import { type Fault, readFault } from './faults';
import { expireTokens } from './sessions';
import { clockShift, kept, resetAll } from './state';

export const delay = kept(() => 0);
export const flyer = kept(() => '');
export const updateOffer = kept(() => 0);
const faults = kept((): Fault[] => []);
type Logged = Pick<Call, 'method' | 'path' | 'query' | 'body'>;
const log = kept((): Logged[] => []);

export function record({ method, path, query, body }: Logged): void {
  // Holds the last 200 calls; the 201st pushes out the oldest.
  log.now = [...log.now, { method, path, query, body }].slice(-200);
}

/** The fault that a call of this path suffers, if any; the oldest first. */
export function takeFault(path: string): Fault | undefined {
  // The path of a fault is a pattern and matches anywhere in the called path.
  const fault = faults.now.find((candidate) => new RegExp(candidate.path).test(path));
  if (!fault) return undefined;
  // Each match uses up one call. A fault set for 2 calls hits twice and is removed at the second.
  fault.calls -= 1;
  if (!fault.calls) faults.now.splice(faults.now.indexOf(fault), 1);
  return fault;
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
    // what can be asked for stands in faults.ts
    'POST demo/next': ({ body }) => {
      faults.now.push(readFault(body));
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
