import { get, isObservableObject, set } from 'mobx';

/** Reads a field of a request model by its name, also one that the model does not declare. */
export function readBound(model: object | undefined, name: string | undefined): unknown {
  if (!model || !name) return undefined;
  return isObservableObject(model) ? get(model, name) : Reflect.get(model, name);
}

/** Writes a field of a request model by its name and makes it observable if it is new. */
export function writeBound(model: object | undefined, name: string | undefined, value: unknown): void {
  if (!model || !name) return;
  if (isObservableObject(model)) set(model, name, value);
  else Reflect.set(model, name, value);
}

export function isEmpty(value: unknown): value is undefined | null | '' {
  return value === undefined || value === null || value === '';
}
