import type { FilterValues } from '../components/common/forms/FilterForm';
import type { PickerOption } from '../components/common/forms/fields';
import { toDay } from '../core/dates';

/** What the filters look at. A list's rows have those of these fields that its filter asks for. */
export interface FilterableRow {
  uniqueId?: unknown;
  requestDate?: unknown;
  statusId?: unknown;
  status?: unknown;
  leaveTypeId?: unknown;
  leaveName?: unknown;
  processId?: unknown;
}

/** A test of a row against what was chosen in a filter field. A typed text comes as both label and value. */
type Criterion = (row: FilterableRow, choice: Pick<PickerOption, 'label' | 'value'>) => boolean;

const isSame = (one: unknown, other: unknown) =>
  String(one ?? '').toUpperCase() === String(other).toUpperCase();

/** By the id of the filter field. The dates are tested together. */
const CRITERIA: Record<string, Criterion> = {
  request_id: ({ uniqueId }, { label }) => isSame(uniqueId, label.trim()),
  // an option may stand for several statuses
  status_id: ({ statusId }, { value }) => String(value).split(',').includes(String(statusId)),
  status: ({ status }, { label }) => isSame(status, label),
  leave_type: ({ leaveTypeId }, { value }) => isSame(leaveTypeId, value),
  leaveType: ({ leaveName }, { label }) => isSame(leaveName, label),
  processName: ({ processId }, { value }) => Number.parseInt(String(processId), 10) === Number(value),
};

/** Whether a date lies in the chosen range. Its end days belong to it, and one end alone leaves the other open. */
export function isInRange(date: unknown, { from_date: from, to_date: to }: FilterValues): boolean {
  const day = toDay(date);
  if (!day) return !from && !to;
  return !(from && day < from) && !(to && day > to);
}

/** The rows of a fully loaded list that have all that was chosen. */
export function filterData<Row extends FilterableRow>(rows: readonly Row[], values: FilterValues): Row[] {
  const choices = Object.entries(values).map(
    ([id, entry]) => [id, typeof entry === 'string' ? { label: entry, value: entry } : entry] as const,
  );
  return rows.filter(
    (row) =>
      isInRange(row.requestDate, values) &&
      choices.every(([id, choice]) => CRITERIA[id]?.(row, choice) ?? true),
  );
}
