import { compareStructural, toJS } from 'mobx';
import { useRef } from 'react';
import { readBound } from '../../../core/bound';

interface Source<Option> {
  id?: string;
  model?: object;
  data?: Option[];
}

/**
 * The options that a field was given, with their marks: the list in the model once there is one, else the
 * descriptor's own. The result stays the same array until its content changes, wherever the screen builds it.
 */
export function useOptionList<Option>({ id, model, data = [] }: Source<Option>): Option[] {
  const stored = readBound(model, id);
  const list: Option[] = toJS(Array.isArray(stored) && stored.length ? stored : data);
  const kept = useRef(list);
  if (!compareStructural(kept.current, list)) kept.current = list;
  return kept.current;
}
