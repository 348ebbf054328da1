import { isObservableArray, observable } from 'mobx';
import { useEffect, useState } from 'react';
import { readBound, writeBound } from '../../../core/bound';
import type { AddFormRow } from './fields';

/**
 * The rows that a field adds to and deletes from. They are the model's own, under the field's id; a model
 * without such a list gets one.
 */
export function useRows(model: object | undefined, id: string | undefined): AddFormRow[] {
  const [own] = useState(() => observable.array<AddFormRow>());
  const held = readBound(model, id);
  useEffect(() => {
    // a plain list would not redraw
    if (model && !isObservableArray(held))
      writeBound(model, id, Array.isArray(held) ? observable.array(held) : own);
  }, [model, id, held]);
  return Array.isArray(held) ? held : own;
}
