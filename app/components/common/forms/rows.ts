import { compareStructural } from 'mobx';
import { isRecord } from '../../../core/answers';
import { isEmpty } from '../../../core/bound';
import { formatDay, toDay, toMonth, toTime } from '../../../core/dates';
import { wholePart } from '../../../core/Utils';
import { ACTIVE_HOST } from '../../../services/ServiceEnum';
import type { AddFormEntry, AddFormRow, FieldDescriptor, PickerOption } from './fields';

/*
 * The rows of a row editor, a list of people or of documents. A row holds an entry for each of its fields: the
 * value, and the name and text that people read.
 */

/**
 * Makes a row of what the fields of its dialog hold, or of a stored record whose keys are the fields' ids.
 * Where a stored choice is not among the options, `{ value, label }` names it.
 */
export function rowOf(fields: readonly FieldDescriptor[], values: object): AddFormRow {
  const row: AddFormRow = {};
  for (const field of fields) {
    const { id, name, require } = field;
    const shown = id && shownOf(field, Reflect.get(values, id));
    if (shown) row[id] = { id, name: name ?? headerOf(field), require, ...shown };
  }
  return row;
}

/** The rows as the API takes them: by field id, whole numbers as texts. What was left empty is absent. */
export function plainRows(rows: readonly AddFormRow[]): Record<string, string>[] {
  return rows.map((row) =>
    Object.fromEntries(
      Object.entries(row).flatMap(([id, entry]) => {
        const value = isRecord(entry) ? entry.value : entry;
        return value === undefined || value === null ? [] : [[id, String(value)]];
      }),
    ),
  );
}

/** Adds up the whole parts of what the rows hold in a field: 150.75 counts 150, an empty one nothing. */
export const wholeSum = (rows: readonly AddFormRow[], id: string): number =>
  plainRows(rows).reduce((sum, row) => sum + wholePart(row[id]), 0);

/** The total with which a claim was stored, and its rows then. */
export interface StoredTotal {
  total: unknown;
  rows: readonly AddFormRow[];
}

/**
 * The total of a claim's rows. That of a stored claim stands as long as they do; then it is their sum, and what it had
 * above that of its own rows. Of that, what can only be the paise of rows goes with the last of them. A total that came
 * without its rows gives way to theirs, for the same ones may be entered again.
 */
export function totalOf(rows: readonly AddFormRow[], id: string, stored?: StoredTotal): string {
  const sum = wholeSum(rows, id);
  if (!stored || isEmpty(stored.total)) return String(sum);
  if (compareStructural(rows, stored.rows)) return String(stored.total);
  if (stored.rows.length === 0) return String(sum);
  const above = Math.max(0, wholePart(stored.total) - wholeSum(stored.rows, id));
  const isLeft = rows.some((row) => stored.rows.some((own) => compareStructural(own, row)));
  return String(isLeft || above >= stored.rows.length ? sum + above : sum);
}

const headerOf = (field: FieldDescriptor) => field.headerName ?? field.placeHolder;

const text = (value: unknown) =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : '';

/** A value and the text that stands for it; nothing for an empty one. */
function shownOf(field: FieldDescriptor, value: unknown): Partial<AddFormEntry> | undefined {
  if (isRecord(value) && 'label' in value) return isEmptyText(value.value) ? undefined : value;
  switch (field.type) {
    case 'picker': {
      const option = optionOf(field.data, value);
      return option && { value: option.value, label: option.label };
    }
    case 'MultiRadio': {
      const options = Array.isArray(value) ? value : field.data;
      const option = options.find(({ selected }) => selected);
      return option && { value: option.value, label: option.name };
    }
    case 'dateInput':
      return dated(toDay(value), field.dateFormet, field.showDateFormat ?? 'DD-MM-YYYY');
    case 'monthInput':
      return dated(toMonth(value), field.dateFormet, field.showDateFormat ?? 'MM/YYYY');
    case 'timeInput':
      return toTime(value) ? { value: toTime(value), label: toTime(value) } : undefined;
    case 'attachment':
      return isRecord(value) && value.path ? storedFile(value) : undefined;
    default:
      return isEmptyText(value) ? undefined : { value: text(value), label: text(value) };
  }
}

const isEmptyText = (value: unknown) => text(value) === '';

/** The choice is marked in a list of options, or known by its value. */
function optionOf(options: readonly PickerOption[], value: unknown): PickerOption | undefined {
  if (Array.isArray(value)) return value.find(({ selected }) => selected);
  return options.find((option) => String(option.value) === text(value));
}

const dated = (day: string, sent = 'YYYY-MM-DD', shown = 'DD-MM-YYYY') =>
  day ? { value: formatDay(day, sent), label: formatDay(day, shown) } : undefined;

/** A document of a row; it can be opened from there. */
function storedFile({ path, docName, filename }: Record<string, unknown>): Partial<AddFormEntry> {
  const fileName = text(filename) || text(docName);
  return {
    name: 'Supportive Document',
    host: ACTIVE_HOST,
    type: 'attachement',
    value: path,
    path: text(path),
    key: fileName,
    fileName,
  };
}
