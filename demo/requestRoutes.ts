import { StatusId } from '../app/core/constants';
import { type Fields, ok, type Routes, type SignedCall } from './answers';
import { expect, expectDraft, type Shape, type Stored } from './expect';
import type { Job } from './jobs';
import { described, type Employee } from './people';
import { type Filter, managerRow, type Requests, type RowNames } from './workflow';

/** What a service has of its own in the routes that nearly all have. */
interface Usual<S extends Shape> {
  /** Where the service lies. */
  path: string;
  /** Routes that lie elsewhere, such as `one: 'GET some/view/:id'`; an id may also come as the only query key. */
  at?: Partial<Record<'create' | 'update' | 'one' | 'list', string>>;
  /** What a request consists of. Where there are drafts, `process_status_id` is known and not among it. */
  body: S;
  /** What an update says besides. It is checked and dropped. */
  ofUpdate?: Shape;
  /** The key of an update that names the request, where its path does not. */
  idKey?: string;
  /** An update names the request by the id that people see. All else goes by its number. */
  updatedByUniqueId?: true;
  /** Refuses what breaks the rules of this service. */
  check?(data: Stored<S>, employee: Employee): void;
  /** One request in full, as it stands in the answer's `data`. */
  record(job: Job<Stored<S>>): unknown;
  /** The employee's list, where it is the manager's path with this query and not that of the workflow. */
  ownList?: { query: Record<string, string>; answer(jobs: Job<Stored<S>>[]): unknown };
  /** The manager's list; absent where nobody decides. */
  list?: {
    /**
     * What may be filtered by. A key that speaks of a status, of "from" and "to" or of a request id means
     * these; any other must be equal to the value of that key in the request or its employee's record.
     */
    filter?: Shape;
    /** The names that this service gives the keys of a row. */
    names: RowNames;
    /** `flaggedRow` where two flags tell what a manager may do. */
    row?: typeof managerRow;
    /** Further keys of a row. */
    more?(job: Job<Stored<S>>): Fields;
    /** Puts the rows where the answer's `data` has them. A query with `rowPerPage` gets only its page of them. */
    answer(rows: Fields[], totalCount: number): unknown;
  };
}

const paging = {
  start: 'number?',
  rowPerPage: 'number?',
  draw: 'number?',
  columnName: 'text?',
  columnSortOrder: 'text?',
} as const;

function meaningOf(key: string): keyof Filter | undefined {
  if (key.includes('status')) return 'status';
  if (/(^|_)from(_|$)/.test(key)) return 'from';
  if (/(^|_)to(_|$)/.test(key)) return 'to';
  return /request_id|uniq/.test(key) ? 'requestId' : undefined;
}

/** The requests of a manager's list that pass the filter of a query. */
function filtered<D extends Fields>(requests: Requests<D>, { employee, query }: SignedCall, shape: Shape) {
  const filter: Filter = {};
  const own: [string, string][] = [];
  for (const [key, rule] of Object.entries(shape)) {
    const meaning = meaningOf(key);
    const value = query[key];
    if (meaning) filter[meaning] = value;
    // a list of the only values allowed tells lists apart, not requests
    else if (value && !Array.isArray(rule)) own.push([key, value]);
  }
  return requests.forManager(employee, filter).filter((job) => {
    const values: Fields = { ...described(job.employee), ...job.data };
    return own.every(([key, value]) => String(values[key]) === value);
  });
}

/** A body in two: the entries whose key the shape has, and the others. */
function divide(body: Fields, shape: Shape): [Fields, Fields] {
  const entries = Object.entries(body);
  return [
    Object.fromEntries(entries.filter(([key]) => key in shape)),
    Object.fromEntries(entries.filter(([key]) => !(key in shape))),
  ];
}

/** Applying, changing, reading one and listing for the manager, as nearly all services do it. */
export function usualRoutes<const S extends Shape>(requests: Requests<Stored<S>>, usual: Usual<S>): Routes {
  const { path, at = {}, body: shape, ofUpdate = {}, idKey = '', updatedByUniqueId } = usual;
  const { check, record, ownList, list } = usual;
  const statuses: Shape = requests.definition.hasDrafts
    ? { process_status_id: [`${StatusId.pendingReview}`, `${StatusId.draft}`] }
    : {};

  /** What a body says besides the request, the request, and whether that is a draft. */
  const read = (body: Fields, employee: Employee, others: Shape): [Fields, Stored<S>, boolean] => {
    const [extra, rest] = divide(body, { ...statuses, ...others });
    expect(extra, { ...statuses, ...others });
    if (Number(extra.process_status_id) === StatusId.draft) return [extra, expectDraft(rest, shape), true];
    const data = expect(rest, shape);
    check?.(data, employee);
    return [extra, data, false];
  };
  const routes: Routes = {
    [at.create ?? `POST ${path}`]: ({ employee, body }) => {
      const [, data, asDraft] = read(body, employee, {});
      requests.submit(employee, data, asDraft);
      return ok();
    },
    [at.update ?? `PUT ${path}/:id`]: ({ employee, params, body }) => {
      const [extra, data, asDraft] = read(body, employee, ofUpdate);
      const id = params.id ?? extra[idKey];
      requests.resubmit(updatedByUniqueId ? requests.numberOf(id) : id, employee, data, asDraft);
      return ok();
    },
    [at.one ?? `GET ${path}/:id`]: ({ employee, params, query }) =>
      ok(record(requests.open(params.id ?? Object.values(query)[0], employee))),
  };

  const isOwn = (query: Fields) =>
    !!ownList && Object.entries(ownList.query).every(([key, value]) => query[key] === value);
  if (list)
    routes[at.list ?? `GET ${path}`] = (call) => {
      const { employee, query } = call;
      if (ownList && isOwn(query)) return ok(ownList.answer(requests.of(employee)));
      const { filter = {}, row = managerRow, names, more, answer } = list;
      const { start = 0, rowPerPage = Number.POSITIVE_INFINITY } = expect(query, { ...filter, ...paging });
      const jobs = filtered(requests, call, filter);
      const page = jobs.slice(Number(start), Number(start) + Number(rowPerPage));
      return ok(
        answer(
          page.map((job) => ({ ...row(job, employee, names), ...more?.(job) })),
          jobs.length,
        ),
      );
    };
  return routes;
}

/**
 * A route by which the one whose turn it is settles something before the decision, such as an amount. It is kept
 * under its own key, or as `keep` says.
 */
export function settles<const S extends Shape, D extends Fields>(
  requests: Requests<D>,
  shape: S,
  keep: (form: Fields) => Fields = (form) => form,
): Routes[string] {
  return ({ employee, params, body }) => {
    const { id, ...form } = expect(body, shape);
    requests.amend(params.id, employee, keep(form));
    return ok();
  };
}
