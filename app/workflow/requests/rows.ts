import type { PickerOption } from '../../components/common/forms/fields';
import { isYes } from '../../core/answers';
import type { Id } from '../../core/EmployeeRecord';
import type { FilterableRow } from '../filterRows';

export type Json = Record<string, unknown>;

/** What the signed-in manager may do with one request, beside the decision itself. */
export interface MssAccess {
  selectiveRevert?: boolean;
  addReviewer?: boolean;
  postFacto?: boolean;
  can_dispatch?: boolean;
  /** The employees that the request may be dispatched to. */
  dispatchData?: PickerOption[];
  /** All this could not be had. */
  hasNoAccess?: boolean;
}

/** A request in a list, on either side. Some lists filter by fields that no card shows. */
export interface RequestRow extends MssAccess, FilterableRow {
  id: Id;
  process_id: string;
  /** The request id that people see. */
  uniqueId: string;
  requestDate: string;
  /** Own requests: "EDIT" or "WITHDRAW". Waiting ones: "REVIEW" or "APPROVE". */
  access: string;
  statusId?: Id;
  status?: string;
  employeeName?: string;
  employeeNumber?: Id;
  /** The card is open. */
  show: boolean;
  /** The request in full, once its card has been opened. */
  details?: Json;
  /** The row as the server sent it, for what only one list shows. */
  raw: Json;
}

/** Tells whether a request is in one of these statuses. */
export const inStatus =
  (...ids: number[]) =>
  ({ statusId }: RequestRow): boolean =>
    ids.includes(Number(statusId));

/** Which key of the answer holds a field of the row, or the first of several; a function where the value must be worked out. */
type RowSource = {
  [Field in keyof Omit<RequestRow, keyof MssAccess | 'process_id' | 'show' | 'details' | 'raw'>]?:
    | string
    | readonly string[]
    | ((json: Json) => RequestRow[Field]);
};

export type RowReader = (json: Json) => RequestRow;

const OWN: RowSource = {
  id: 'job_id',
  uniqueId: 'job_uniq_id',
  requestDate: 'request_date',
  access: 'access',
  statusId: 'request_status_id',
};

const WAITING: RowSource = {
  id: 'id',
  requestDate: 'request_date',
  access: 'access',
  status: 'process_status_name',
  employeeName: 'employee_name',
  employeeNumber: ['employee_number', 'employee_id'],
};

/** The process of all requests in a list, or of each by its own record. */
type ProcessOf = string | ((json: Json) => string);

/** Reads one of the employee's own requests. */
export const ownRow = (process: ProcessOf, source: RowSource = {}) =>
  rowReader(process, { ...OWN, ...source });

/** Reads a request that waits for the manager. `uniqueId` has a key of its own in each list. */
export const waitingRow = (process: ProcessOf, source: RowSource & { uniqueId: string }) =>
  rowReader(process, { ...WAITING, ...source });

/** The `access` of a waiting request whose list tells it by two flags. */
export function accessFromFlags({ can_review, can_approve }: Json): string {
  if (isYes(can_review)) return 'REVIEW';
  return isYes(can_approve) ? 'APPROVE' : 'VIEW';
}

/** The rows of lists that also answer employees who decide on nothing: then there are none. */
export const managersOnly =
  (key: string) =>
  (data: Json): unknown =>
    data.listingType === 'initiator' ? [] : data[key];

function rowReader(process: ProcessOf, source: RowSource): RowReader {
  return (json) => {
    const read = (from: string | readonly string[] | ((json: Json) => unknown)) => {
      if (typeof from === 'function') return from(json);
      const key = [from].flat().find((name) => json[name] != null);
      return key && json[key];
    };
    const fields = Object.entries(source).map(([field, from]) => [field, read(from)]);
    return {
      id: '',
      uniqueId: '',
      requestDate: '',
      access: '',
      ...Object.fromEntries(fields.filter(([, value]) => value !== undefined && value !== null)),
      process_id: typeof process === 'function' ? process(json) : process,
      show: false,
      details: undefined,
      raw: json,
    };
  };
}
