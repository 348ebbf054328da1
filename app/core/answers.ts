/** The body of an answer of the API. `status` 200 means success; 0 stands for no usable answer at all. */
export interface Envelope<Data = unknown> {
  status: number | string;
  data?: Data;
  message?: string;
  reason?: string;
}

/** What a store operation tells the screen that started it. */
export type StoreResult<Extra = unknown> = ({ status: true } & Extra) | { status: false; message: string };

export const GENERIC_FAILURE = 'Something went wrong';

export const isSuccess = ({ status }: Envelope) => status === 200;

/**
 * The text that a failed answer gives, else a general one. Services put it in different places: a reason,
 * the first broken rule of the first field, the data as a whole, or the answer's own message.
 */
export function failure(answer: Envelope): { status: false; message: string } {
  const texts = [part(answer.data, 'reason'), firstRule(answer), answer.data, answer.message];
  const message = texts.find((text) => typeof text === 'string' && text.trim());
  return { status: false, message: typeof message === 'string' ? message : GENERIC_FAILURE };
}

function firstRule({ status, data }: Envelope): unknown {
  const fields = part(data, 'validation_errors') ?? (status === 422 ? data : undefined);
  const rules = first(fields);
  return typeof rules === 'string' ? rules : first(rules);
}

const part = (data: unknown, name: string): unknown =>
  typeof data === 'object' && data ? Reflect.get(data, name) : undefined;

const first = (data: unknown): unknown =>
  typeof data === 'object' && data ? Object.values(data)[0] : undefined;
