import { observable } from 'mobx';
import { useState } from 'react';
import { readBound } from '../../../core/bound';
import type { AddFormRow } from './fields';

interface Source {
  /** A list given by the descriptor. */
  given?: AddFormRow[];
  model?: object;
  /** The field of the model that may hold the list. */
  modelKey: string;
}

/**
 * The list of rows that a field adds to and deletes from. It is the very list that the host handed over, so
 * the host sees the same rows; without one the field has a list of its own.
 */
export function useSharedRows({ given, model, modelKey }: Source): AddFormRow[] {
  const [kept] = useState(() => ({ rows: given ?? observable.array<AddFormRow>() }));
  const stored = readBound(model, modelKey);
  if (Array.isArray(stored)) kept.rows = stored;
  else if (given?.length) kept.rows = given;
  return kept.rows;
}
