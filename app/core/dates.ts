import dayjs from 'dayjs';

/*
 * Days, months and times of day are texts in this app: YYYY-MM-DD, the first day of the month, and HH:mm.
 * They have no time zone that could shift them, and compare as what they stand for. The empty text is none.
 * `toDay`, `toMonth` and `toTime` read whatever the services send; the others write what is shown or sent.
 */

const DAY = /^(\d{4})[-/](\d{1,2})[-/](\d{1,2})(?!\d)/;
const DAY_FIRST = /^(\d{1,2})[-/](\d{1,2})[-/](\d{4})(?!\d)/;
const MONTH = /^(\d{4})[-/](\d{1,2})$/;
const MONTH_FIRST = /^(\d{1,2})[-/](\d{4})$/;
const TIME = /^(?:\S*\d{4}\S*[T ])?(\d{1,2}):(\d{1,2})(?!\d)/;

const trimmed = (value: unknown) => String(value ?? '').trim();
const two = (digits: string | number) => String(digits).padStart(2, '0');

function dayOf(year = '', month = '', day = ''): string {
  const isDay = Number(day) >= 1 && Number(day) <= lastDayOfMonth(Number(year), Number(month));
  return isDay && Number(month) >= 1 && Number(month) <= 12 ? `${year}-${two(month)}-${two(day)}` : '';
}

/**
 * The calendar day of YYYY-MM-DD, DD-MM-YYYY or DD/MM/YYYY, with or without a time behind it. What a text
 * says holds, in whatever time zone it is read; a point in time falls on the phone's own day.
 */
export function toDay(value: unknown): string {
  if (value instanceof Date) return Number.isNaN(value.getTime()) ? '' : dayjs(value).format('YYYY-MM-DD');
  const text = trimmed(value);
  const [, year, month, day] = DAY.exec(text) ?? [];
  if (year) return dayOf(year, month, day);
  const [, firstDay, ofMonth, ofYear] = DAY_FIRST.exec(text) ?? [];
  return dayOf(ofYear, ofMonth, firstDay);
}

/** The month of a day, or of MM/YYYY, MM-YYYY or YYYY-MM. */
export function toMonth(value: unknown): string {
  const day = toDay(value);
  if (day) return `${day.slice(0, 7)}-01`;
  const text = trimmed(value);
  const [, year, month] = MONTH.exec(text) ?? [];
  if (year) return dayOf(year, month, '1');
  const [, ofMonth, ofYear] = MONTH_FIRST.exec(text) ?? [];
  return dayOf(ofYear, ofMonth, '1');
}

/** The time of day, alone or behind a day, with or without seconds. */
export function toTime(value: unknown): string {
  if (value instanceof Date) return Number.isNaN(value.getTime()) ? '' : dayjs(value).format('HH:mm');
  const [, hour = '', minute = ''] = TIME.exec(trimmed(value)) ?? [];
  if (!hour || Number(hour) > 23 || Number(minute) > 59) return '';
  return `${two(hour)}:${two(minute)}`;
}

/** The phone's own day. */
export function today(): string {
  return toDay(new Date());
}

/** The day itself, or the limit that it has passed. An empty limit is none. */
export function within(day: string, first: string, last: string): string {
  if (day < first) return first;
  return last && day > last ? last : day;
}

/** The moment at which a day begins on this phone. */
export function dayToDate(day: string): Date {
  return dayjs(day).toDate();
}

/** A time of day as a moment on 1 January 1970. */
export function timeToDate(time: string): Date {
  return dayjs(`1970-01-01 ${time}`).toDate();
}

/** A day in a pattern of its own, such as "MMMM YYYY"; nothing for none. */
export function formatDay(value: unknown, pattern: string): string {
  const day = toDay(value);
  return day && dayjs(day).format(pattern);
}

/** DD-MM-YYYY. */
export const dashDate = (value: unknown) => toDay(value).split('-').reverse().join('-');

/** DD/MM/YYYY. */
export const slashDate = (value: unknown) => toDay(value).split('-').reverse().join('/');

/** YYYY/MM/DD. */
export const yearSlashDate = (value: unknown) => toDay(value).split('-').join('/');

/** A day as people read it: DD-MM-YYYY, and "_" for none. */
export const dateFormat = (value: unknown) => dashDate(value) || '_';

/** The days between two days or moments; a day that has begun counts. */
export function getDateDiffernce(first: string | Date, second: string | Date): number {
  const [from, to] = [first, second].map((value) =>
    typeof value === 'string' ? Date.parse(toDay(value)) : value.getTime(),
  );
  return Math.ceil(Math.abs(Number(from) - Number(to)) / 86_400_000);
}

/** The number of days of a month, 1 to 12. */
export function lastDayOfMonth(year: number, month: number): number {
  return new Date(Date.UTC(year, month, 0)).getUTCDate();
}
