import type { Answer, Fields } from './answers';
import { expect } from './expect';

/**
 * The real API is not the demo: it is late, it fails, and it writes things otherwise. So does the demo when told:
 *
 *     curl localhost:4010/demo/next -d '{"path": "ess-process", "answer": "refuse", "status": 500, "calls": 0}'
 *
 * `path` is a pattern for the paths concerned, `calls` the number of calls (1 unless said, 0 for all until
 * `demo/reset`), `answer` one of those below. In tests: `demo.next('ess-process', 'late', { ms: 3000 })`, or for one
 * phone alone `suffer(page, ...)` of `e2e/gestures.ts`.
 */
export interface Fault {
  path: string;
  answer: FaultKind;
  calls: number;
  /** How late, for "late". */
  ms: number;
  /** Of a refusal, a page or an empty answer. */
  status: number;
  reason: string;
}

/** Faults on the way: what arrives is no answer of the service. */
const broken = [
  'never', // the call is heard and never answered
  'cut', // the connection breaks before anything has been done
  'lost', // it breaks after the work, before the answer
  'html', // a page in place of the answer
  'empty', // an answer without a body
  'refuse', // a refusal with `status` and `reason`
] as const;

type Alter = (answer: Answer) => Answer;

/** Bodies that tell their status as a word or not at all, those of refusals too. */
const retold = {
  statusAsWord: (answer) => ({ ...answer, told: answer.status < 300 ? 'success' : 'error' }),
  noStatus: (answer) => ({ ...answer, told: undefined }),
} satisfies Record<string, Alter>;

/** Answers that say the same in another way. */
const reworded = {
  ...retold,
  created: (answer) => ({ ...answer, status: 201 }),
  numbersAsText: inValues((value) => (typeof value === 'number' ? String(value) : value)),
  emptyLists: inValues((value) => (Array.isArray(value) && !value.length ? {} : value)),
  timedDates: inDates((year, month, day) => `${year}-${month}-${day} 00:00:00`),
} satisfies Record<string, Alter>;

/** Answers that are other than the demo's own. */
const altered = {
  ...reworded,
  foreign: (answer) => Object.values(reworded).reduce((said, reword) => reword(said), answer), // all of these
  slashedDates: inDates((year, month, day) => `${day}/${month}/${year}`),
  late: (answer) => answer,
  noContent: () => ({ status: 204 }),
  noData: (answer) => ({ ...answer, data: null }),
  // a list in place of a record, and the reverse
  swapped: (answer) => ({ ...answer, data: Array.isArray(answer.data) ? { ...answer.data } : [answer.data] }),
  missing: inRecords((entries) => entries.filter((_, index) => index % 2)),
  nulls: inRecords((entries) => entries.map(([key, value]) => [key, isPlain(value) ? null : value])),
} satisfies Record<string, Alter>;

type Altered = keyof typeof altered;
export type FaultKind = Altered | (typeof broken)[number];

const isAltered = (kind: string): kind is Altered => kind in altered;
const isPlain = (value: unknown) => typeof value !== 'object';

/** Changes each value of an answer's data, the innermost first. */
function inValues(change: (value: unknown) => unknown) {
  const walk = (value: unknown): unknown => {
    if (Array.isArray(value)) return change(value.map(walk));
    if (value === null || isPlain(value)) return change(value);
    return change(
      Object.fromEntries(Object.entries(Object(value)).map(([key, inner]) => [key, walk(inner)])),
    );
  };
  return (answer: Answer): Answer => ({ ...answer, data: walk(answer.data) });
}

/** Changes the entries of each record that holds more than other records. */
function inRecords(change: (entries: [string, unknown][]) => [string, unknown][]) {
  return inValues((value) => {
    if (Array.isArray(value) || isPlain(value) || value === null) return value;
    const entries = Object.entries(Object(value));
    return entries.some(([, inner]) => isPlain(inner)) ? Object.fromEntries(change(entries)) : value;
  });
}

function inDates(write: (year: string, month: string, day: string) => string) {
  return inValues((value) => {
    const [, year, month, day] = /^(\d{4})-(\d\d)-(\d\d)$/.exec(String(value)) ?? [];
    return year && month && day ? write(year, month, day) : value;
  });
}

export function alter({ answer: kind }: Fault, answer: Answer): Answer {
  const canAlter = isAltered(kind) && (answer.status < 300 || kind in retold);
  return canAlter ? altered[kind](answer) : answer;
}

const kinds: FaultKind[] = [...broken, ...Object.keys(altered).filter(isAltered)];

export function readFault(body: Fields): Fault {
  const { path, answer, calls, ms, status, reason } = expect(body, {
    path: 'text',
    answer: kinds,
    calls: 'number?',
    ms: 'number?',
    status: 'number?',
    reason: 'text?',
  });
  return {
    path,
    answer,
    calls: Number(calls ?? 1) || Number.POSITIVE_INFINITY,
    ms: Number(ms ?? 3000),
    status: Number(status ?? (answer === 'refuse' ? 500 : 200)),
    reason: reason ?? '',
  };
}
