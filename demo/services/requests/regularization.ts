/*
 * Lets employees ask for a correction of days on which the clock was wrong, and gives out their
 * attendance with approved corrections applied. A posted table goes through `readDays`, which
 * checks it against the clock and against earlier requests before the store takes it. `isInForce`
 * decides which requests block a day and `isApproved` which ones change it; `attendanceOn` lays
 * the latter over the clock's times. Nothing is written back to the clock, so a correction lasts
 * as long as its request stays approved.
 */
import { ProcessId } from '../../../app/core/constants';
import { ServiceEnum } from '../../../app/services/ServiceEnum';
import { ok, refuse, refuseField, type Service } from '../../answers';
import { type Attendance, clockOn } from '../../clock';
import { isoDate } from '../../dates';
import { expect } from '../../expect';
import { isApproved, type Job } from '../../jobs';
import { type Employee, findEmployee, signIns } from '../../people';
import { day } from '../../state';
import { defineRequests, managerRow, type SampleLife } from '../../workflow';

/**
 * `in_time` and `out_time` repeat what the clock recorded, the `regularized_` pair is what the
 * employee asks for. An empty string means no time, so a test for a missing one is a test for
 * falsy.
 */
interface Day {
  /**
   * Kept as YYYY-MM-DD, whatever format the body used, because dates are compared as strings.
   */
  regularization_date: string;
  regularization_type_id: number;
  in_time: string;
  out_time: string;
  regularized_in_time: string;
  regularized_out_time: string;
  description: string;
}

interface Regularization {
  reason: string;
  days: Day[];
  document?: { file_name: string; file_path: string };
}

/**
 * `needs` names the fields of `Day` that must be filled for a type, in the order in which they are
 * reported. The ids skip 5, so a type is looked up by id and not by position.
 */
const types = [
  { id: 1, title: 'In Time Not Recorded', needs: ['regularized_in_time'] },
  { id: 2, title: 'Out Time Not Recorded', needs: ['regularized_out_time'] },
  { id: 3, title: 'Both Times Not Recorded', needs: ['regularized_in_time', 'regularized_out_time'] },
  { id: 4, title: 'On Official Duty', needs: ['regularized_in_time', 'regularized_out_time'] },
  { id: 6, title: 'Others', needs: ['regularized_in_time', 'regularized_out_time', 'description'] },
] as const;

const statuses = [
  { id: 2, status_title: 'Pending Review' },
  { id: 8, status_title: 'Pending Approval' },
  { id: 4, status_title: 'Approved' },
  { id: 6, status_title: 'Rejected' },
];

/**
 * The date is left out because its format differs: DD/MM/YYYY in a new request, YYYY-MM-DD in a
 * withdrawal. Ids are listed as strings, as the body sends them.
 */
const row = {
  regularization_table_type_id: types.map(({ id }) => String(id)),
  regularized_table_in_time: 'text?',
  regularized_table_out_time: 'text?',
  table_in_time: 'text?',
  table_out_time: 'text?',
  description: 'text?',
} as const;

const shape = { reason: 'text', server_name: 'text?', file_name: 'text?', file_path: 'text?' } as const;

/**
 * The order counts: `samples` is mapped from this list, so a sample and its life share an index.
 */
const lives: SampleLife[] = [
  { by: signIns.employee.id, age: 40, passed: Number.POSITIVE_INFINITY },
  { by: '100110', age: 9, passed: 0 },
  { by: '100111', age: 7, passed: 1 },
  { by: '100112', age: 5, passed: 2 },
  { by: signIns.noMpin.id, age: 3, passed: 0 },
];

/** What an employee would ask for after a day on which the clock did not tell the truth. */
const REMEDIES: Record<string, Partial<Day>> = {
  Late: { regularization_type_id: 1, regularized_in_time: '09:10' },
  'Missed Punch': { regularization_type_id: 2, regularized_out_time: '18:15' },
  Absent: { regularization_type_id: 4, regularized_in_time: '09:00', regularized_out_time: '18:00' },
};

/** The last such days of an employee before a request of that age. */
function sample({ by, age }: SampleLife): Regularization {
  const employee = findEmployee(by);
  const days: Day[] = [];
  // For age 9 the search begins at `day(-10)`, before the request was made, and goes back until
  // two fitting days are found. An unknown employee ends it at once, with no days.
  for (let back = age + 1; employee && days.length < 2; back += 1) {
    const { title, ...times } = clockOn(employee, day(-back));
    const remedy = REMEDIES[title];
    if (!remedy) continue;
    const open = { regularized_in_time: '', regularized_out_time: '', description: '' };
    // Later spreads win: type 6 and the blanks are defaults that the remedy replaces. A late day
    // ends as type 1 with 09:10 as its in time and an empty out time.
    days.push({ regularization_date: day(-back), regularization_type_id: 6, ...times, ...open, ...remedy });
  }
  return { reason: 'The card reader at the gate was out of order', days };
}

const regularizations = defineRequests<Regularization>({
  process: ProcessId.attendanceRegularization,
  name: 'Attendance Regularization',
  prefix: 'AR',
  lives,
  // worked out anew at each reset, for their dates count from today
  get samples() {
    return lives.map(sample);
  },
});

/** Waits for a decision, or has been approved. The days of all other requests are free again. */
const isInForce = (job: Job) => isApproved(job) || (job.place >= 0 && job.place < job.route.length);

/**
 * A request can hold several days, so all of its days are compared. A rejected request is dropped
 * by `isInForce` first, which is what frees its days.
 */
const isTaken = (employee: Employee, date: string) =>
  regularizations
    .of(employee)
    .filter(isInForce)
    .some(({ data }) => data.days.some(({ regularization_date }) => regularization_date === date));

/** An employee's attendance on a day, as the clock recorded it or as it has been corrected since. */
export function attendanceOn(employee: Employee, date: string): Attendance {
  const recorded = clockOn(employee, date);
  // Requests still waiting block a day but do not change it, hence `isApproved` here and not
  // `isInForce`.
  const corrected = regularizations
    .of(employee)
    .filter(isApproved)
    .flatMap(({ data }) => data.days)
    .find(({ regularization_date }) => regularization_date === date);
  if (!corrected) return recorded;
  const { regularized_in_time, regularized_out_time } = corrected;
  // An empty correction falls back to the clock: with 09:01 asked for and no out time, a day
  // recorded as 09:40 to 18:05 becomes 09:01 to 18:05.
  return {
    title: 'Present',
    in_time: regularized_in_time || recorded.in_time,
    out_time: regularized_out_time || recorded.out_time,
  };
}

/**
 * Turns the posted table into days and refuses the request at the first one that fails, so a
 * request is taken whole or not at all.
 */
function readDays(employee: Employee, list: unknown): Day[] {
  const { days } = expect({ days: list }, { days: [{ request_table_date: 'DD/MM/YYYY', ...row }] });
  if (!days.length) refuseField('request_table_data', 'required', 'A request has one day at least.');
  return days.map((entry) => {
    const date = isoDate(entry.request_table_date);
    const recorded = clockOn(employee, date);
    const found: Day = {
      regularization_date: date,
      regularization_type_id: Number(entry.regularization_table_type_id),
      in_time: entry.table_in_time ?? '',
      out_time: entry.table_out_time ?? '',
      regularized_in_time: entry.regularized_table_in_time ?? '',
      regularized_out_time: entry.regularized_table_out_time ?? '',
      description: entry.description ?? '',
    };
    if (isTaken(employee, date))
      refuseField('request_table_date', 'unique', `${date} is already applied for.`);
    // Compared with the clock itself and not with `attendanceOn`, so an earlier correction does
    // not count as recorded. A time missing from the entry has become an empty string by now.
    if (found.in_time !== recorded.in_time || found.out_time !== recorded.out_time)
      refuseField('table_in_time', 'same', `These are not the times recorded on ${date}.`);
    const type = types.find(({ id }) => id === found.regularization_type_id);
    // Finds the first empty field the type asks for. Type 6 with both times but no description is
    // refused for `description`.
    const missing = type?.needs.find((field) => !found[field]);
    if (missing) refuseField(missing, 'required', `The ${missing} field is required.`);
    return found;
  });
}

/**
 * Days go out apart from the request's own fields, with the title looked up from the stored id.
 */
const record = ({ data, employee, uniqueId }: Job<Regularization>) => ({
  data: {
    uniq_id: uniqueId,
    reason: data.reason,
    division_name: employee.division.name,
    designation_name: employee.designation.name,
    document: data.document,
  },
  details: data.days.map((entry) => ({
    ...entry,
    regularization_type_title: types.find(({ id }) => id === entry.regularization_type_id)?.title,
  })),
});

const requests = ServiceEnum.EssAttendanceRegularization;

export const service: Service = {
  routes: {
    [`GET ${ServiceEnum.GetRegularType}`]: () => ok(types.map(({ id, title }) => ({ id, title }))),
    [`GET ${ServiceEnum.BiometricStatus}`]: () => ok(statuses),
    [`GET ${ServiceEnum.GetRegularTime}`]: ({ employee, query }) => {
      const { attendance_date } = expect(query, { attendance_date: 'YYYY-MM-DD' });
      const { in_time, out_time } = clockOn(employee, attendance_date);
      // Refused when neither time exists. With one of them the answer holds that one alone, since
      // spreading an empty string adds no key.
      if (!in_time && !out_time) refuse(404, 'No record found');
      return ok({ ...(in_time && { in_time }), ...(out_time && { out_time }) });
    },
    [`GET ${ServiceEnum.attendanceRegularizationAppliedRequest}`]: ({ employee, query }) => {
      const { biometric_change_date: date } = expect(query, { biometric_change_date: 'YYYY-MM-DD' });
      // A free day gives an empty object, so the presence of `request_dates` is the answer.
      return ok(isTaken(employee, date) ? { request_dates: [date] } : {});
    },

    [`POST ${requests}`]: ({ employee, body }) => {
      // The table is split off because `shape` does not describe it; `readDays` checks it instead.
      const { request_table_data, ...rest } = body;
      const { reason, file_name, file_path } = expect(rest, shape);
      // A document counts when it has both a name and a path; with one of them missing the request
      // is kept without any.
      const document = file_name && file_path ? { file_name, file_path } : undefined;
      // `readDays` runs before `submit`, so a refused day leaves nothing in the store.
      regularizations.submit(employee, { reason, days: readDays(employee, request_table_data), document });
      return ok();
    },
    [`POST ${requests}/:id/withdraw`]: ({ employee, params, body }) => {
      // The whole form is checked again, but just the remarks are used; the stored days stay as
      // they were.
      const { remarks } = expect(body, {
        ...shape,
        request_table_data: [{ request_table_date: 'YYYY-MM-DD', ...row }],
        remarks: 'text',
      });
      regularizations.withdraw(params.id, employee, remarks);
      return ok();
    },
    [`GET ${requests}/:id`]: ({ employee, params }) => ok(record(regularizations.open(params.id, employee))),

    [`GET ${ServiceEnum.MssAttendanceRegularization}`]: ({ employee, query }) => {
      expect(query, {
        biometric_status_id: 'number?',
        paginate: ['true'],
        current_page: 'number',
        rowPerPage: 'number',
        from_date: 'YYYY-MM-DD?',
        to_date: 'YYYY-MM-DD?',
      });
      const { biometric_status_id: status, from_date: from, to_date: to } = query;
      const size = Number(query.rowPerPage);
      // Pages count from 1. For page 3 with 10 rows, `end` is 30 and the slice runs from 20 to 30;
      // with 23 jobs that gives three rows, and `total_page` is 3.
      const end = Number(query.current_page) * size;
      const jobs = regularizations.forManager(employee, { status, from, to });
      const list = jobs.slice(end - size, end).map((job) => {
        // Two fields of the usual row are renamed for this list; taking them out first keeps the
        // old names from going along.
        const { request_date: created_on, employee_id: employee_number, ...rest } = managerRow(job, employee);
        return { ...rest, created_on, employee_number, uniq_id: job.uniqueId };
      });
      return ok({ list, total_page: Math.ceil(jobs.length / size) });
    },
  },
};
