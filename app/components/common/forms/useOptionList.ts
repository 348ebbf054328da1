import { compareStructural, computed, toJS } from 'mobx';
import { useMemo, useRef } from 'react';
import { readBound } from '../../../core/bound';

interface Source<Option> {
  id?: string;
  model?: object;
  data?: Option[];
}

/**
 * The options that a field was given, with their marks: the list in the model once there is one, else the
 * descriptor's own. The result stays the same array until its content changes, wherever the screen builds it.
 * The list is copied when it changes, not when the field is drawn again: it may hold thousands of options.
 */
export function useOptionList<Option>({ id, model, data }: Source<Option>): Option[] {
  const given = useMemo(
    () =>
      computed((): Option[] => {
        const stored = readBound(model, id);
        return toJS(Array.isArray(stored) && stored.length ? stored : (data ?? []));
      }),
    [model, id, data],
  ).get();
  const kept = useRef(given);
  if (kept.current !== given && !compareStructural(kept.current, given)) kept.current = given;
  return kept.current;
}
