import { observable, reaction } from 'mobx';
import { createContext, type Ref, useContext, useEffect, useImperativeHandle, useRef, useState } from 'react';
import type { View } from 'react-native';
import { isEmpty, readBound, writeBound } from '../../../core/bound';
import { useLeadTo } from '../../../platform/KeyboardScroll';
import type { FaultKind, FieldHandle } from './fields';

interface Bound<Value> {
  id?: string;
  model?: object;
  /**
   * A value given from outside. It is taken at the start, where the model has none, and whenever it changes,
   * never again at a redraw.
   */
  seed?: Value | null;
  /** The value of an empty field. */
  empty: Value;
  /** Reads what the model holds, where that is not the value itself. */
  parse?(stored: unknown): Value | undefined;
  /** Makes what the model holds, where that is not the value itself. */
  format?(value: Value): unknown;
}

/**
 * The value and the error line of a field. With a model, the field follows `model[id]` and writes it; what
 * the user entered is never lost to a redraw.
 */
export function useField<Value>({ id, model, seed, empty, parse, format }: Bound<Value>) {
  const write = (value: Value) => writeBound(model, id, format ? format(value) : value);
  const stored = () => {
    const value = readBound(model, id);
    if (isEmpty(value)) return undefined;
    return parse ? parse(value) : (value as Value);
  };
  const [field] = useState(() =>
    observable({ value: stored() ?? (isEmpty(seed) ? empty : seed), error: '' }, undefined, { deep: false }),
  );

  const take = (value: Value | null | undefined) => {
    field.value = isEmpty(value) ? empty : value;
    // what was missing has come
    if (!isEmpty(value)) field.error = '';
  };

  const lastSeed = useRef(seed);
  useEffect(() => {
    if (Object.is(lastSeed.current, seed)) return;
    lastSeed.current = seed;
    take(seed);
    write(field.value);
  }, [seed]);

  const lastModel = useRef(model);
  useEffect(() => {
    if (lastModel.current !== model) {
      lastModel.current = model;
      field.value = stored() ?? field.value;
    }
    // what the form shows from the start, the model holds
    if (stored() === undefined && !isEmpty(seed)) write(field.value);
    return reaction(() => stored(), take);
  }, [model, id]);

  return {
    field,
    /** Takes a value from the user: into the model too, and the error line goes. */
    setValue(value: Value) {
      field.error = '';
      field.value = value;
      write(value);
    },
  };
}

export const FieldRegistry = createContext<((id: string, handle: FieldHandle) => () => void) | undefined>(
  undefined,
);

/**
 * Hands a field's operations to the form around it and to whoever asked for them by `handleRef`. A field without a way
 * of its own to take the focus gives the ref that comes back to its control.
 */
export function useFieldHandle(id: string | undefined, handle: FieldHandle, handleRef?: Ref<FieldHandle>) {
  const register = useContext(FieldRegistry);
  const control = useRef<View>(null);
  const leadTo = useLeadTo();
  const latest = useRef(handle);
  latest.current = { focus: () => control.current && leadTo(control.current), ...handle };
  const [stable] = useState(
    (): FieldHandle => ({
      getValue: () => latest.current.getValue(),
      setValue: handle.setValue && ((value) => latest.current.setValue?.(value)),
      setError: handle.setError && ((text) => latest.current.setError?.(text)),
      focus: (fault) => latest.current.focus?.(fault),
      finish: handle.finish && (() => latest.current.finish?.() ?? Promise.resolve(true)),
      supposeFinished: handle.supposeFinished && (() => latest.current.supposeFinished?.()),
      hasError: () => !!latest.current.hasError?.(),
      isRefused: () => !!latest.current.isRefused?.(),
    }),
  );
  useImperativeHandle(handleRef, () => stable, []);
  useEffect(() => (id && register ? register(id, stable) : undefined), [id, register]);
  return control;
}

/** Several fields as one: whether any of them has a fault, and the way to the first that does. */
export function together(fields: () => (Showing | null | undefined)[]): Required<Showing> {
  const first = (fault: FaultKind) => fields().find((field) => field?.[fault]?.());
  return {
    hasError: () => !!first('hasError'),
    isRefused: () => !!first('isRefused'),
    focus: (fault = 'hasError') => {
      // whoever asks last knows best
      cancelAnimationFrame(nextFocus);
      // by then the messages are drawn, and a screen reader reads them
      nextFocus = requestAnimationFrame(() => first(fault)?.focus?.(fault));
    },
  };
}

/** There is one cursor, so one field at most waits for it. */
let nextFocus = 0;

type Showing = Pick<FieldHandle, FaultKind | 'focus'>;
