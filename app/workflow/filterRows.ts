import type { FilterValues } from '../components/common/forms/FilterForm';
import type { PickerOption } from '../components/common/forms/fields';

/** What the filters look at. A list's rows have those of these fields that its filter asks for. */
export interface FilterableRow {
  uniqueId?: unknown;
  requestDate?: unknown;
  statusId?: unknown;
  status?: unknown;
  leaveName?: unknown;
  processId?: unknown;
}

/** A test of a row against the filter field `id`. What was typed or a day comes as both label and value. */
interface Criterion {
  id: string;
  passes(row: FilterableRow, choice: Pick<PickerOption, 'label' | 'value'>): boolean;
}

const upper = (value: unknown) => String(value ?? '').toUpperCase();
const midnight = (day: string) => `${day}T00:00:00.000Z`;

// The server's dates compare as texts, whether or not they have a time.
const from: Criterion = {
  id: 'from_date',
  passes: ({ requestDate }, { label }) => !!requestDate && String(requestDate) > midnight(label),
};
const to: Criterion = {
  id: 'to_date',
  passes: ({ requestDate }, { label }) => !!requestDate && String(requestDate) < midnight(label),
};
const requestId: Criterion = {
  id: 'request_id',
  passes: ({ uniqueId }, { label }) => upper(uniqueId) === upper(label),
};
const capitalRequestId: Criterion = {
  id: 'request_id',
  passes: ({ uniqueId }, { label }) => String(uniqueId) === upper(label),
};
const statusId: Criterion = {
  id: 'status_id',
  passes: (row, { value }) => Number(row.statusId) === Number(value),
};
const status: Criterion = {
  id: 'status',
  passes: (row, { label }) => upper(row.status) === upper(label),
};
const leaveType: Criterion = {
  id: 'leaveType',
  passes: ({ leaveName }, { label }) => upper(leaveName) === upper(label),
};
const processName: Criterion = {
  id: 'processName',
  passes: ({ processId }, { value }) => Number.parseInt(String(processId), 10) === Number(value),
};

/** The first rule whose fields all have a value decides; the other fields are then not looked at. */
const rules: Criterion[][] = [
  [from, to, capitalRequestId, statusId],
  [from, to, capitalRequestId],
  [from, to, statusId],
  [capitalRequestId, statusId],
  [statusId],
  [status, leaveType],
  [status],
  [requestId],
  [processName],
  [leaveType],
  [from, to],
  [from],
  [to],
];

/** The rows of a fully loaded list that a filter lets through. */
export function filterData<Row extends FilterableRow>(rows: readonly Row[], values: FilterValues): Row[] {
  const rule = rules.find((criteria) => criteria.every(({ id }) => values[id])) ?? [];
  return rows.filter((row) =>
    rule.every(({ id, passes }) => {
      const entry = values[id] ?? '';
      return passes(row, typeof entry === 'string' ? { label: entry, value: entry } : entry);
    }),
  );
}
