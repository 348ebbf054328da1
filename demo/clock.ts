/*
 * Works out attendance from the employee, the date and approved leave instead of storing it, so
 * the same question gets the same answer while the leave stays the same. The checks run in order
 * and the first that holds wins: a holiday on a Sunday shows its title, not the weekly off.
 */
import dayjs from 'dayjs';
import { holidaysOf } from './calendar';
import { isApproved } from './jobs';
import type { Employee } from './people';
import { leaves } from './services/requests/leave/leaves';
import { day } from './state';

export interface Attendance {
  title: string;
  in_time: string;
  out_time: string;
}

const without = (title: string): Attendance => ({ title, in_time: '', out_time: '' });

/**
 * Dates compare as text, which needs YYYY-MM-DD on both sides; the first and last day count.
 */
const isOnLeave = (employee: Employee, date: string) =>
  leaves
    .of(employee)
    .filter(isApproved)
    .some(({ data }) => String(data.session_id) === '0' && data.from_date <= date && date <= data.to_date);

/** What the clock at the door recorded of an employee on a day (YYYY-MM-DD). */
export function clockOn(employee: Employee, date: string): Attendance {
  if (date > day()) return without('');
  const when = dayjs(date);
  const holiday = holidaysOf(when.year()).find((candidate) => candidate.date === date);
  if (holiday) return without(holiday.title);
  if (when.day() === 0 || when.day() === 6) return without('Weekly Off');
  if (isOnLeave(employee, date)) return without('On Leave');

  // The remainder is 0 to 28, so the minutes stay two digits, 10 to 38. Master 3 on 5 January
  // 2026: 21 + 65 + 0 = 86, remainder 28, hence Present from 09:38 to 18:38.
  const chance = (employee.master * 7 + when.date() * 13 + when.month() * 5) % 29;
  const minutes = chance + 10;
  const out_time = `18:${minutes}`;
  if (chance === 0) return without('Absent');
  if (chance === 1) return { title: 'Missed Punch', in_time: '09:21', out_time: '' };
  if (chance < 4) return { title: 'Late', in_time: `10:${minutes}`, out_time };
  return { title: 'Present', in_time: `09:${minutes}`, out_time };
}
