import type { AddFormRow } from '../../../components/common/forms/fields';
import { dayFields } from './fields';

/** A day of a request as the form hands it over. A field left empty is absent. */
export interface Day {
  regularizationDate: string;
  requestType: string;
  inTime?: string;
  outTime?: string;
  regularizedInTime?: string;
  regularizedOutTime?: string;
  description?: string;
}

/** A value, and the text that stands for it where people read it. */
interface Shown {
  value: string;
  label: string;
}

export type DayRow = AddFormRow & { regularizationDate?: Shown };

/** The row that shows a day, with each value under the name of its field. */
export function dayRow(day: { [Field in keyof Day]?: string | Shown }): DayRow {
  const values: Record<string, string | Shown | undefined> = day;
  const row: DayRow = {};
  for (const { id = '', name } of dayFields) {
    const value = values[id];
    if (value) row[id] = { id, name, ...(typeof value === 'string' ? { value, label: value } : value) };
  }
  return row;
}
