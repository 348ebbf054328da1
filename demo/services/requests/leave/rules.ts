import dayjs from 'dayjs';
import { holidaysOf } from '../../../calendar';
import { leaveTypes } from '../../../leaveTypes';
import { entry } from '../../../people';
import { day } from '../../../state';

export interface Leave {
  leave_master_id: string | number;
  from_date: string;
  to_date: string;
  session_id: string | number;
  reason_id: string | number;
  comment?: string;
  address: string;
  contact_details: string;
  is_outstation_leave: string | number;
  outstation_from?: string;
  outstation_to?: string;
  outstation_fromm?: string;
  outstation_too?: string;
  responsible_employee_codes: unknown[];
  is_medical?: string | number;
  attachment?: { path: string; file_name: string };
}

/** The days that everybody is granted of each type, and whether it asks for a document. */
export const terms = [
  { type: 1, days: 14, needsDocument: false },
  { type: 2, days: 45, needsDocument: false },
  { type: 3, days: 30, needsDocument: true },
  { type: 4, days: 4, needsDocument: false },
  { type: 5, days: 15, needsDocument: true },
];

export const CASUAL = 1;
export const EARNED = 2;
export const MEDICAL = 3;
export const PATERNITY = 5;

/** The services know a type of leave by two ids. */
export const masterId = (type: number) => 600 + type;
export const typeOf = ({ leave_master_id }: Pick<Leave, 'leave_master_id'>) =>
  entry(leaveTypes, Number(leave_master_id) - masterId(0));

export const reasons = ['Personal Work', 'Family Function', 'Illness', 'Vacation', 'Others'].map(
  (reason_title, index) => ({ reason_id: 1 + index, reason_title }),
);

const dayAfter = (date: string) => dayjs(date).add(1, 'day').format('YYYY-MM-DD');

function isWorkday(date: string): boolean {
  const weekday = dayjs(date).day();
  if (weekday === 0 || weekday === 6) return false;
  return !holidaysOf(dayjs(date).year()).some((holiday) => holiday.date === date);
}

/** The working days of a leave; a half-day session takes half a day off. */
export function durationOf({
  from_date,
  to_date,
  session_id,
}: Pick<Leave, 'from_date' | 'to_date' | 'session_id'>): number {
  let days = 0;
  for (let date = from_date; date <= to_date; date = dayAfter(date)) if (isWorkday(date)) days += 1;
  return String(session_id) === '0' ? days : Math.max(0, days - 0.5);
}

/** A day of medical leave takes two days of half pay. */
export const costOf = (leave: Leave) => durationOf(leave) * (Number(leave.is_medical) === 1 ? 2 : 1);

/** So many working days in a row, the first of them at least `offset` days from today. */
export function workdays(offset: number, count: number): { from_date: string; to_date: string } {
  const found: string[] = [];
  for (let date = day(offset); found.length < count; date = dayAfter(date))
    if (isWorkday(date)) found.push(date);
  return { from_date: found[0] ?? '', to_date: found.at(-1) ?? '' };
}
