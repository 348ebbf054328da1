import dayjs from 'dayjs';

/*
 * Days, months and times of day are texts here: YYYY-MM-DD, the first day of the month, and HH:mm. They have
 * no time zone that could shift them, and compare as what they stand for. The empty text is none.
 */

export function toDay(value: unknown): string {
  if (value instanceof Date) return Number.isNaN(value.getTime()) ? '' : dayjs(value).format('YYYY-MM-DD');
  const day = String(value ?? '')
    .trim()
    .slice(0, 10);
  return dayjs(day).format('YYYY-MM-DD') === day ? day : '';
}

export function toMonth(value: unknown): string {
  const day = toDay(value);
  return day && `${day.slice(0, 7)}-01`;
}

export function toTime(value: unknown): string {
  if (value instanceof Date) return Number.isNaN(value.getTime()) ? '' : dayjs(value).format('HH:mm');
  const [, hour = '', minute = ''] = /^(\d{1,2}):(\d{1,2})(?!\d)/.exec(String(value ?? '').trim()) ?? [];
  if (!hour || Number(hour) > 23 || Number(minute) > 59) return '';
  return `${hour.padStart(2, '0')}:${minute.padStart(2, '0')}`;
}

export function today(): string {
  return toDay(new Date());
}

/** The moment at which a day begins on this phone. */
export function dayToDate(day: string): Date {
  return dayjs(day).toDate();
}

/** A time of day as a moment on 1 January 1970. */
export function timeToDate(time: string): Date {
  return dayjs(`1970-01-01 ${time}`).toDate();
}

export function formatDay(day: string, pattern: string): string {
  return day && dayjs(day).format(pattern);
}
