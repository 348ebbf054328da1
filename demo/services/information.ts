/*
 * Serves what employees look up rather than request: attendance, holidays, policies, circulars,
 * their service book and retirement figures. Nothing is stored here; lists are built anew on each
 * call from the demo's clock, the employee and the known requests. Ids and dates of policies and
 * circulars come from positions in short lists, so the order of those lists matters. Document
 * paths start with "samples/", which the document service answers with a generated PDF.
 */
import dayjs from 'dayjs';
import { ServiceEnum } from '../../app/services/ServiceEnum';
import { ok, refuse, type Service } from '../answers';
import { holidaysOf } from '../calendar';
import { expect } from '../expect';
import { DEARNESS_ALLOWANCE, type Employee } from '../people';
import { day, now } from '../state';
import { allRequests, requestsOf } from '../workflow';
import { freeDays } from './requests/leave/leaves';
import { EARNED } from './requests/leave/rules';
import { attendanceOn } from './requests/regularization';

/**
 * A function, so the year follows the demo's clock instead of being fixed when the module loads.
 */
const thisYear = () => now().year();
/**
 * Newest first: for 3 in 2024 it gives 2024, 2023, 2022.
 */
const lastYears = (count: number) => Array.from({ length: count }, (_, index) => thisYear() - index);

/** The hours between two times of a day, as HH:mm. */
function hoursBetween(from: string, to: string): string {
  // A day without both times has no total, and gets an empty text instead of "00:00".
  if (!from || !to) return '';
  // Both times are put on the same arbitrary date, so only the clock counts: 09:05 to 17:30 is 505
  // minutes, which is 8 hours and 25 minutes, or "08:25".
  const minutes = dayjs(`2000-01-01 ${to}`).diff(`2000-01-01 ${from}`, 'minute');
  return [Math.floor(minutes / 60), minutes % 60].map((part) => String(part).padStart(2, '0')).join(':');
}

/** The recorded days of a month, up to today. */
function monthOf(employee: Employee, year: number, month: string) {
  // The month comes as a name, as in "March 1, 2024". A name that can't be parsed gives an empty
  // list, not an error.
  const first = dayjs(`${month} 1, ${year}`);
  if (!first.isValid()) return [];
  // Builds the whole month first and then drops days after today. Dates with the year first can be
  // compared as text, so a future month ends up empty.
  return Array.from({ length: first.daysInMonth() }, (_, index) =>
    first.add(index, 'day').format('YYYY-MM-DD'),
  )
    .filter((date) => date <= day())
    .map((start) => {
      const attendance = attendanceOn(employee, start);
      const total_hours = hoursBetween(attendance.in_time, attendance.out_time);
      return { start, ...attendance, total_hours, shift_title: 'General Shift' };
    });
}

/**
 * The position decides id, number and date, so add new titles at the end. The month is written as
 * "0" plus the position, which holds for up to nine titles.
 */
const policyTitles = [
  'Leave Rules',
  'Travel Allowance Rules',
  'Medical Attendance Rules',
  'Conduct Rules',
  'Code for Information Security',
  'Reimbursement of Devices',
];

/**
 * The fourth title, at index 3, gets id 64, a number ending in "/15" and a date of 15 April this
 * year, as 3 % 3 takes no year off.
 */
const policies = () =>
  policyTitles.map((title, index) => ({
    id: 61 + index,
    circular_number: `HR/${thisYear() - (index % 3)}/${12 + index}`,
    circular_title: title,
    submission_date: `${thisYear() - (index % 3)}-0${index + 1}-15`,
    division_id: 21,
    division_name: 'Human Resources',
    process_status_id: 4,
    process_status_name: 'Approved',
    access: 'VIEW',
    circular_dossier_doc_name: `${title}.pdf`,
    circular_dossier_path: `samples/${title}.pdf`,
  }));

/**
 * An unknown process still gets circulars, under the name "General".
 */
const processName = (process: string) => requestsOf(process)?.definition.name ?? 'General';

const circularsOf = (process: string) =>
  ['Rules', 'Procedure'].map((kind, index) => ({
    circular_uniq_id: `CR-${process}-${index + 1}`,
    circular_no: `HR/${process}/${index + 1}`,
    circular_title: `${processName(process)}: ${kind}`,
    date_of_issue: `${thisYear() - 1}-0${index + 4}-10`,
    is_active: 1,
    document_name: `${kind}.pdf`,
    document_path: `samples/${processName(process)} ${kind}.pdf`,
  }));

export const service: Service = {
  routes: {
    [`GET ${ServiceEnum.AttendanceList}`]: ({ employee, query }) => {
      const { year, month } = expect(query, { year: 'number', month: 'text' });
      return ok({ list: monthOf(employee, Number(year), month) });
    },
    [`GET ${ServiceEnum.AttendanceYears}`]: () => ok(lastYears(5).map(String)),
    [`GET ${ServiceEnum.GetHolidays}`]: () =>
      ok(
        holidaysOf(thisYear()).map(({ date, title, type }) => ({
          date_of_holiday: date,
          holiday_title: title,
          holiday_type_title: type,
        })),
      ),

    [`GET ${ServiceEnum.PolicyList}`]: ({ query }) => {
      const { circular_no_title, year } = expect(query, { circular_no_title: 'text?', year: 'number?' });
      // A missing search text becomes "", which every title includes; a missing year does the same
      // for the date below.
      const text = circular_no_title?.toLowerCase() ?? '';
      return ok(
        policies().filter(
          (policy) =>
            `${policy.circular_number} ${policy.circular_title}`.toLowerCase().includes(text) &&
            policy.submission_date.startsWith(String(year ?? '')),
        ),
      );
    },
    [`GET ${ServiceEnum.PolicyList}/:id`]: ({ params }) =>
      ok([policies().find(({ id }) => String(id) === params.id) ?? refuse(404, 'No such policy')]),
    [`GET ${ServiceEnum.circulars}`]: ({ query }) => {
      const { process_ids } = expect(query, { process_ids: 'text', is_active: ['1'] });
      return ok({ list: process_ids.split(',').flatMap(circularsOf) });
    },

    [`GET ${ServiceEnum.serviceBook}/:master`]: ({ employee, params }) => {
      // The address names the book, but only the employee's own is served.
      if (params.master !== String(employee.master)) refuse(403, 'This is not your service book');
      return ok({
        service_book: allRequests().map(({ definition: { process, name } }, index) => ({
          process_id: Number(process),
          process_name: name,
          service_book_uniq_id: `SB-${employee.master}-${index + 1}`,
          created_date: `${thisYear() - (index % 4)}-03-12`,
          order_doc: `samples/${name} Order.pdf`,
          order_doc_name: `${name} Order.pdf`,
        })),
      });
    },

    [`GET ${ServiceEnum.GetRetirementDetails}`]: ({ employee }) =>
      ok({
        date_of_joining: employee.joined,
        retirement_date: employee.retires,
        years_of_service: now().diff(employee.joined, 'year'),
      }),
    [`GET ${ServiceEnum.GetRetirementBenefit}`]: ({ employee, query }) => {
      const { separation_date } = expect(query, { separation_date: 'YYYY-MM-DD' });
      // A day's pay is a thirtieth of basic pay plus allowance. If these sum to 60000, a day is
      // 2000, and 40 free days of earned leave come to 80000.
      const dayOfPay = (employee.basic + DEARNESS_ALLOWANCE) / 30;
      const total_earned_leave = Math.round(freeDays(employee, EARNED) * dayOfPay);
      // Subtracts calendar years only; months and days play no part.
      const served = Number(separation_date.slice(0, 4)) - Number(employee.joined.slice(0, 4));
      // With a basic of 52000 and 20 years served: 52000 * 15 * 20 / 26 = 600000.
      return ok([{ gratuity_amount: Math.round((employee.basic * 15 * served) / 26), total_earned_leave }]);
    },
  },
};
