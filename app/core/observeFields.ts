import { configure, isObservableProp, makeObservable, observable } from 'mobx';

configure({ enforceActions: 'never' });

/**
 * Makes every own field of an object observable that is not yet. Stores and requests get this from whoever makes or
 * opens them. `store`, the way to the other stores, and functions stay as they are.
 */
export function observeFields(target: object): void {
  const fields = Object.entries(target).filter(
    ([name, value]) => name !== 'store' && typeof value !== 'function' && !isObservableProp(target, name),
  );
  makeObservable(target, Object.fromEntries(fields.map(([name]) => [name, observable])));
}
