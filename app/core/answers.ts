/** The body of an answer of the API, on whose `status` callers decide. 0 stands for no usable answer at all. */
export interface Envelope<Data = unknown> {
  status: number | string;
  data?: Data;
  message?: string;
  reason?: string;
}

/** What a store operation tells the screen that started it. */
export type StoreResult<Extra = unknown> = ({ status: true } & Extra) | { status: false; message: string };

export const GENERIC_FAILURE = 'Something went wrong';

/** The message of a save whose answer was lost on the way. */
export const UNANSWERED = 'No answer came. Please look at your requests before you send this again.';

/** The message of what was asked for in a session that has ended meanwhile. */
export const SIGNED_OUT = 'Your session has ended. Please sign in again.';

const SUCCESS = [200, 201, 204];

/** Whether a call has done what it was to do, be it done, created or without anything to tell. */
export const isSuccess = ({ status }: Pick<Envelope, 'status'>) => SUCCESS.includes(Number(status));

/** What the server says of a token that it no longer accepts. Any other 401 refuses only what was asked for. */
export const INVALID_TOKEN = 'Invalid token';

/**
 * Whether the server has decided: done, or refused. A call that failed on the way or in the server tells nothing, nor
 * does one of somebody who is no longer signed in.
 */
export const isAnswered = ({ status, message, data }: Envelope) => {
  const isSignedOut = [message, part(data, 'message')].some(
    (text) => text === SIGNED_OUT || text === INVALID_TOKEN,
  );
  return Number(status) > 0 && Number(status) < 500 && !isSignedOut;
};

/** A list as services send it: an array, a record with the positions as keys where it has gaps, or nothing. */
export type Listed<Row> = readonly Row[] | Readonly<Record<string, Row>> | null | undefined;

/** The rows of an answer, whatever the server makes of a list. Empty rows are left out. */
export function asList<Row>(data: Listed<Row>): Row[] {
  const rows: unknown = data;
  if (typeof rows !== 'object' || !rows) return [];
  if (!Array.isArray(rows) && !Object.keys(rows).every((key) => /^\d+$/.test(key))) return [];
  return Object.values(rows).filter((row) => row != null);
}

/** A yes or no as services send it. "0" is true wherever it stands, so `isYes` must read it. */
export type Flag = string | number | boolean | null | undefined;

/** A yes of an answer, which may come as a number, a text or a flag. */
export const isYes = (value: unknown): boolean => ['1', 'true'].includes(String(value));

/** A no, which is not the same as an answer that is missing. */
export const isNo = (value: unknown): boolean => ['0', 'false'].includes(String(value));

/** A yes as tick boxes hold it, and as most bodies have it. */
export const asTick = (value: unknown) => (isYes(value) ? '1' : '0');

/** The record of an answer, also where it comes in a list of one. `[]` is none, like a missing one. */
export function asRecord<Fields extends object>(data: Fields | null | undefined): Fields | undefined {
  const record: unknown = Array.isArray(data) ? data[0] : data;
  return isRecord(record) ? (record as Fields) : undefined;
}

export const isRecord = (data: unknown): data is Record<string, unknown> =>
  typeof data === 'object' && data !== null && !Array.isArray(data);

/** Where a service says why it refuses: a reason, the first broken rule of the first field, or the answer's message. */
export type Explanation = 'reason' | 'rule' | 'message';

/**
 * The text that a failed answer gives, else a general one. Services that say it in several places are asked for
 * the one that counts `first`.
 */
export function failure(
  answer: Envelope,
  first: readonly Explanation[] = [],
): { status: false; message: string } {
  const said = {
    reason: part(answer.data, 'reason'),
    rule: firstRule(answer),
    data: answer.data,
    message: answer.message,
  };
  const texts = [...first.map((place) => said[place]), ...Object.values(said)];
  const message = texts.find((text) => typeof text === 'string' && text.trim());
  return { status: false, message: typeof message === 'string' ? message : GENERIC_FAILURE };
}

/** How a save has ended. Without an answer it may have arrived all the same. */
export function outcome(answer: Envelope, first?: readonly Explanation[]): StoreResult {
  if (answer.status === 0) return { status: false, message: UNANSWERED };
  return isSuccess(answer) ? { status: true } : failure(answer, first);
}

/** What to tell of something done: many an answer has no text for it. */
export const doneText = ({ message }: Envelope): string => message || 'Done successfully';

function firstRule({ status, data }: Envelope): unknown {
  const fields = part(data, 'validation_errors') ?? (status === 422 ? data : undefined);
  const rules = first(fields);
  return typeof rules === 'string' ? rules : first(rules);
}

const part = (data: unknown, name: string): unknown =>
  typeof data === 'object' && data ? Reflect.get(data, name) : undefined;

const first = (data: unknown): unknown =>
  typeof data === 'object' && data ? Object.values(data)[0] : undefined;
