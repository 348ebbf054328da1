import { compareStructural } from 'mobx';
import { useRef } from 'react';
import type { FieldDescriptor, FieldList } from './fields';

/**
 * The fields of a form that follows a model, bound to it. Fields that are equal to those drawn before stay the
 * same objects, so that only the others are drawn again.
 */
export function useFieldList(model: object, fields: FieldList): FieldDescriptor[] {
  const kept = useRef<FieldDescriptor[]>([]);
  const before = kept.current;
  const next = listed(fields).map((field, position) => {
    const key = keyOf(field);
    const known =
      keyOf(before[position]) === key ? before[position] : before.find((other) => keyOf(other) === key);
    return known?.model === model && isSame(known, field) ? known : { ...field, model };
  });
  const isUnchanged = next.length === before.length && next.every((field, index) => field === before[index]);
  if (!isUnchanged) kept.current = next;
  return kept.current;
}

/** The fields of a list, without those that the present choices leave out. */
export const listed = (fields: FieldList): FieldDescriptor[] => fields.filter((field) => !!field);

const keyOf = (field: FieldDescriptor | undefined) => field && (field.id ?? field.type);

/** Functions count as equal: what they read is the model, which stays the same. */
function isSame({ model, ...known }: FieldDescriptor, field: FieldDescriptor): boolean {
  const names = Object.keys(field);
  return (
    names.length === Object.keys(known).length &&
    names.every((name) => {
      const [was, is] = [Reflect.get(known, name), Reflect.get(field, name)];
      return (
        was === is || (typeof was === 'function' && typeof is === 'function') || compareStructural(was, is)
      );
    })
  );
}
