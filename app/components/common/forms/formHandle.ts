import { runInAction } from 'mobx';
import { isEmpty } from '../../../core/bound';
import type { FieldDescriptor, FieldHandle, FieldOf, FormValues } from './fields';
import { together } from './useField';

/** What a screen may ask of its form. */
export interface FormHandle extends Required<Pick<FieldHandle, 'hasError' | 'focus'>> {
  /** Whether a field refuses its text. The first that does gets the focus. */
  isRefused(): boolean;
  /** The values by field id. Every field checks itself, and the first one with an error gets the focus. */
  getForm(): FormValues;
  /** Completes what the user has begun, as a file picked but not added yet. False when something is missing. */
  finish(): Promise<boolean>;
  /** What the question would be answered once `finish` has done its work. */
  supposeFinished<Answer>(ask: () => Answer): Answer;
  /** The fields by `input_` and their id. */
  fields: Record<string, FieldHandle>;
}

interface Source {
  /** The descriptors as they are now. */
  formData(): FieldDescriptor[];
  fields: Record<string, FieldHandle>;
}

export function formHandle({ formData, fields }: Source): FormHandle {
  const all = together(() => formData().map(({ id }) => fields[`input_${id}`]));

  const getForm = () => {
    const values: FormValues = {};
    for (const field of formData().filter(isCollected)) {
      const value = fields[`input_${field.id}`]?.getValue();
      if (!value) continue;
      if (field.type === 'reason') Object.assign(values, value);
      else if (field.type !== 'from_to_date') values[field.id] = value;
      else if (isWholeRange(field, value)) Object.assign(values, value);
    }
    all.focus();
    return values;
  };

  const finish = async () => {
    for (const field of Object.values(fields)) {
      if ((await field.finish?.()) === false) {
        together(() => [field]).focus();
        return false;
      }
    }
    return true;
  };

  const supposeFinished = <Answer>(ask: () => Answer): Answer =>
    runInAction(() => {
      const ways = Object.values(fields).map((field) => field.supposeFinished?.());
      try {
        return ask();
      } finally {
        for (const goBack of ways) goBack?.();
      }
    });

  const isRefused = () => {
    if (!all.isRefused()) return false;
    all.focus('isRefused');
    return true;
  };

  return { ...all, getForm, finish, supposeFinished, isRefused, fields };
}

type Collected = Exclude<FieldDescriptor, FieldOf<'View' | 'button' | 'withdraw'>>;

function isCollected(field: FieldDescriptor): field is Collected {
  return field.type !== 'View' && field.type !== 'button' && field.type !== 'withdraw';
}

function isWholeRange({ fromKey = '', toKey = '' }: FieldOf<'from_to_date'>, value: object): boolean {
  return !isEmpty(Reflect.get(value, fromKey)) && !isEmpty(Reflect.get(value, toKey));
}
