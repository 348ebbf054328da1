/*
 * Turns the body of a leave application into a leave that may be stored, or refuses it at a named
 * field. The checks go from the form itself to its dates and type, then to the employee's other
 * leaves and finally to the balance. When an application is being changed, `stored` is the old
 * one: it lends its attachment and does not count as a clash with itself.
 */
import { type Fields, refuseField } from '../../../answers';
import { dashedDate } from '../../../dates';
import { expect } from '../../../expect';
import { isApproved, isOpen } from '../../../jobs';
import type { Employee } from '../../../people';
import { freeDays, type LeaveJob, leaves } from './leaves';
import { CASUAL, costOf, durationOf, type Leave, MEDICAL, masterId, reasons, terms, typeOf } from './rules';

/**
 * Derived from `terms`, so a type of leave added there is accepted by the form as well.
 */
export const masterIds = terms.map(({ type }) => masterId(type));

const shape = {
  leave_master_id: masterIds,
  from_date: 'YYYY-MM-DD',
  to_date: 'YYYY-MM-DD',
  session_nid: ['0', '1', '2'],
  session_id: ['0', '1', '2'],
  reason_id: reasons.map(({ reason_id }) => reason_id),
  address: 'text',
  contact_details: 'text',
  is_outstation_leave: ['0', '1'],
  duration: 'digits',
  comment: 'text?',
  outstation_from: 'YYYY-MM-DD?',
  outstation_to: 'YYYY-MM-DD?',
  outstation_fromm: 'HH:mm?',
  outstation_too: 'HH:mm?',
  responsible_employee_codes: 'list',
  is_medical: 'number?',
  attachment: 'record?',
} as const;

/** Reads an application, and refuses what the rules of leave do not allow. */
export function readLeave(body: Fields, employee: Employee, stored?: LeaveJob): Leave {
  const { duration, attachment, ...form } = expect(body, shape);
  const document =
    attachment && expect(attachment, { path: 'text', file_name: 'text', server_file_name: 'text' });
  // A change that sends no new document keeps the one already stored; a first application without
  // one has undefined here.
  const leave = { ...form, attachment: document ?? stored?.data.attachment };
  const type = typeOf(leave);
  const isHalf = leave.session_id !== '0';

  if (leave.to_date < leave.from_date) refuseField('to_date', 'after', 'The leave ends before it begins.');
  // The client's count is not taken on trust but must equal the one worked out from the leave.
  if (Number(duration) !== durationOf(leave))
    refuseField('duration', 'same', `The leave takes ${durationOf(leave)} days, not ${duration}.`);
  if (!Number(duration)) refuseField('from_date', 'workday', 'There is no working day between these dates.');
  if (isHalf && type.id !== CASUAL) refuseField('session_id', 'type', `${type.name} has no half days.`);
  // Refuses when both sides are equal: a medical leave without is_medical, or another type with
  // it.
  if ((leave.is_medical === undefined) === (type.id === MEDICAL))
    refuseField('is_medical', 'type', 'Only HPL/Medical Leave tells whether it is medical.');
  if (terms.some((term) => term.type === type.id && term.needsDocument) && !leave.attachment)
    refuseField('attachment', 'required', `${type.name} needs a document.`);
  // One date alone does not count as having dates, so a leave out of station with just
  // outstation_from is refused.
  const hasDates = !!leave.outstation_from && !!leave.outstation_to;
  if (hasDates !== (leave.is_outstation_leave === '1'))
    refuseField('outstation_from', 'outstation', 'Dates out of station belong to a leave out of station.');

  // Leaves that are neither open nor approved do not block the time.
  const others = leaves.of(employee).filter((job) => job !== stored && (isOpen(job) || isApproved(job)));
  const clash = others.find(({ data }) => overlap(data, leave));
  if (clash) {
    const { from_date, to_date } = clash.data;
    const dates = `${dashedDate(from_date)} to ${dashedDate(to_date)}`;
    refuseField(
      'from_date',
      'overlap',
      `You already have a leave in this time: ${clash.uniqueId}, ${dates}.`,
    );
  }

  // The cost may equal what is free: with 5 days left, a cost of 5 passes and 6 is refused.
  const free = freeDays(employee, type.id, stored);
  if (costOf(leave) > free)
    refuseField('leave_master_id', 'balance', `You can still apply for ${free} days of ${type.name}.`);
  return leave;
}

/** The two halves of one day may be separate leaves. */
function overlap(one: Leave, other: Leave): boolean {
  // ISO dates compare correctly as text. Both ends are inclusive, so a leave ending on the day
  // another begins goes on to the next test.
  if (one.from_date > other.to_date || one.to_date < other.from_date) return false;
  // Sorting makes the order of the two leaves irrelevant: '2' and '1' also join to '1,2'.
  const halves = [one.session_id, other.session_id].map(String).sort();
  // Sessions 1 and 2 are free of each other only if both leaves are single days. Two of session 1
  // join to '1,1' and overlap, as does a half day with a whole one, '0,1'.
  return halves.join() !== '1,2' || one.from_date !== one.to_date || other.from_date !== other.to_date;
}
