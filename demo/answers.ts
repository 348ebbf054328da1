import type { Employee } from './people';

export type Fields = Record<string, unknown>;

export interface UploadedFile {
  name: string;
  bytes: Buffer;
}

/** A request as a route sees it. */
export interface Call {
  method: string;
  /** Without the leading slash and the query. */
  path: string;
  params: Record<string, string>;
  query: Record<string, string>;
  body: Fields;
  files: UploadedFile[];
}

/** A request whose token names an employee. */
export interface SignedCall extends Call {
  employee: Employee;
}

export interface Answer {
  status: number;
  /** What the body has for its status, where that is not the number. */
  told?: string | undefined;
  message?: string;
  data?: unknown;
}

/** An answer that is a file. */
export interface Bytes {
  bytes: Buffer;
  type: string;
}

type Handler<C> = (call: C) => Answer | Bytes;

/** Handlers by method and path, such as `GET some/path/:id`. A query in the path does not count. */
export type Routes = Record<string, Handler<SignedCall>>;

export interface Service {
  routes?: Routes;
  /** Routes that need no token. */
  open?: Record<string, Handler<Call>>;
}

export class Refusal extends Error {
  readonly answer: Answer;

  constructor(answer: Answer) {
    super(answer.message);
    this.answer = answer;
  }
}

export const ok = (data?: unknown, message = 'Success'): Answer => ({ status: 200, message, data });

/** Ends the call with a failure whose reason the app can show. */
export function refuse(status: number, reason: string): never {
  throw new Refusal({ status, message: reason, data: { reason } });
}

/** Ends the call as a validation does: with a text for one field. */
export function refuseField(field: string, rule: string, text: string): never {
  throw new Refusal({ status: 422, message: text, data: { [field]: { [rule]: text } } });
}
