import dayjs from 'dayjs';
import customParseFormat from 'dayjs/plugin/customParseFormat';
import { type Fields, refuseField } from './answers';

dayjs.extend(customParseFormat);

type DateKind =
  'YYYY-MM-DD' | 'DD-MM-YYYY' | 'DD/MM/YYYY' | 'YYYY/MM/DD' | 'HH:mm' | 'HH:mm:ss' | 'YYYY-MM-DD HH:mm:ss';
/** A number is "digits" where it must come as a text, "integer" where it must not, and "number" where either will do. */
type Kind = 'text' | 'digits' | 'integer' | 'number' | 'list' | 'record' | 'document' | 'any' | DateKind;

/** An uploaded document, as many bodies name it. `{}` stands for none. */
export interface Document {
  filename: string;
  filepath: string;
}

/**
 * What a value must be: a kind, where `?` lets it be empty or absent; a list of the only values allowed;
 * a record of rules; or a list that holds one such record, for a list of them.
 */
type Rule = Kind | `${Kind}?` | readonly (string | number | boolean)[] | readonly [Shape] | Shape;
export interface Shape {
  readonly [key: string]: Rule;
}

type Value<R> = R extends `${infer K}?`
  ? Value<K> | undefined
  : R extends 'number'
    ? string | number
    : R extends 'integer'
      ? number
      : R extends 'list'
        ? unknown[]
        : R extends 'record'
          ? Fields
          : R extends 'document'
            ? Document
            : R extends 'any'
              ? unknown
              : R extends string
                ? string
                : R extends readonly [infer S extends Shape]
                  ? Checked<S>[]
                  : R extends readonly (infer V)[]
                    ? V
                    : Checked<R>;
export type Checked<S> = { -readonly [K in keyof S]: Value<S[K]> };

/** What is kept of such bodies: samples may leave keys out, and managers may add some. */
export type Stored<S> = Partial<Checked<S>> & Fields;

const isRecord = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value);
const isList = (value: unknown): value is readonly unknown[] => Array.isArray(value);

function isKind(kind: string, value: unknown): boolean {
  switch (kind) {
    case 'any':
      return true;
    case 'text':
      return typeof value === 'string';
    case 'digits':
      return typeof value === 'string' && Number.isFinite(Number(value));
    case 'integer':
      return Number.isInteger(value);
    case 'number':
      return ['string', 'number'].includes(typeof value) && Number.isFinite(Number(value));
    case 'list':
      return isList(value);
    case 'record':
      return isRecord(value);
    case 'document':
      return isRecord(value) && !!value.filename && !!value.filepath;
    default:
      return typeof value === 'string' && dayjs(value, kind, true).isValid();
  }
}

function checkKind(name: string, value: unknown, rule: string): void {
  const kind = rule.replace('?', '');
  const isMissing = value === undefined || value === null || value === '';
  if (isMissing || (kind === 'document' && isRecord(value) && !Object.keys(value).length)) {
    if (kind === rule) refuseField(name, 'required', `The ${name} field is required.`);
  } else if (!isKind(kind, value)) {
    refuseField(name, 'format', `The ${name} field must be: ${kind}.`);
  }
}

function checkList(name: string, value: unknown, rule: readonly unknown[]): void {
  const [shape] = rule;
  if (!isRecord(shape)) {
    if (!rule.includes(value))
      refuseField(name, 'in', `The ${name} field must be one of: ${rule.join(', ')}.`);
    return;
  }
  if (!isList(value)) refuseField(name, 'list', `The ${name} field must be a list.`);
  for (const [index, entry] of value.entries()) checkRecord(`${name}.${index}`, entry, shape);
}

function checkRecord(name: string, value: unknown, shape: Fields): void {
  if (!isRecord(value)) refuseField(name || 'body', 'record', `The ${name || 'body'} must be a record.`);
  const prefix = name && `${name}.`;
  for (const [key, rule] of Object.entries(shape)) {
    if (typeof rule === 'string') checkKind(prefix + key, value[key], rule);
    else if (isList(rule)) checkList(prefix + key, value[key], rule);
    else if (isRecord(rule)) checkRecord(prefix + key, value[key], rule);
  }
  const extra = Object.keys(value).find((key) => !(key in shape));
  if (extra) refuseField(prefix + extra, 'unexpected', `The ${prefix}${extra} field is not expected.`);
}

function hasShape<const S extends Shape>(body: Fields, shape: S): body is Checked<S> & Fields {
  checkRecord('', body, shape);
  return true;
}

/**
 * The body, once every key in it is as stated. A missing, wrong or unexpected key ends the call with a 422
 * that names it: `expect(call.body, { from_date: 'YYYY-MM-DD', remarks: 'text', session: ['1', '2'] })`.
 */
export function expect<const S extends Shape>(body: Fields, shape: S): Checked<S> & Fields {
  return hasShape(body, shape) ? body : refuseField('body', 'record', 'The body is wrong.');
}

function hasPart<const S extends Shape>(body: Fields, shape: S): body is Stored<S> {
  const isGiven = (value: unknown) =>
    isRecord(value) ? Object.keys(value).length > 0 : value !== undefined && value !== null && value !== '';
  const given = Object.entries(body).filter(([, value]) => isGiven(value));
  const keys = new Set(given.map(([key]) => key));
  const rules = Object.entries(shape).filter(([key]) => keys.has(key));
  checkRecord('', Object.fromEntries(given), Object.fromEntries(rules));
  return true;
}

/** The same for a draft: what is there must be as stated, but all may be missing. */
export function expectDraft<const S extends Shape>(body: Fields, shape: S): Stored<S> {
  return hasPart(body, shape) ? body : refuseField('body', 'record', 'The body is wrong.');
}
