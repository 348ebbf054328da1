/*
 * Supplies the leaves that the demo starts with. One table holds both the life of each request,
 * that is who filed it, when and how far it got, and the leave itself, given relative to today.
 * The lives are exported as they are, and the leaves are worked out from the same rows when asked
 * for.
 */
import { findEmployee, signIns } from '../../../people';
import type { SampleLife } from '../../../workflow';
import { type Leave, MEDICAL, masterId, workdays } from './rules';

interface Sample extends SampleLife {
  /**
   * The plain type id, as in `terms`; `masterId` turns 3 into 603 for the stored leave.
   */
  type: number;
  /** Days from today to the first day of the leave. */
  starts: number;
  /**
   * Working days, not calendar days: 8 days span at least ten on the calendar.
   */
  days: number;
  /** The position among the reasons. */
  reason: number;
  /**
   * Laid over the defaults last, so these fields win.
   */
  details?: Partial<Leave>;
}

const asha = signIns.employee.id;
/**
 * More steps than any route has, so the request has gone all the way.
 */
const decided = Number.POSITIVE_INFINITY;
const certificate = {
  attachment: { path: 'samples/Medical certificate.pdf', file_name: 'Medical certificate.pdf' },
};

/** A year of an employee's leave, and what her managers have on their desks; the oldest first. */
// biome-ignore format: one line a leave
const samples: Sample[] = [
  { by: asha, age: 330, passed: decided, type: 1, starts: -325, days: 1, reason: 0 },
  { by: asha, age: 290, passed: decided, type: 2, starts: -270, days: 8, reason: 3 },
  { by: '100102', age: 250, passed: decided, type: 2, starts: -240, days: 5, reason: 3 },
  { by: asha, age: 228, passed: decided, type: 3, starts: -230, days: 3, reason: 2, details: { is_medical: 1, ...certificate } },
  { by: asha, age: 180, passed: decided, type: 1, starts: -178, days: 1, reason: 0, details: { session_id: '1' } },
  { by: '100110', age: 140, passed: decided, type: 1, starts: -135, days: 2, reason: 1 },
  { by: asha, age: 130, passed: decided, type: 1, starts: -126, days: 2, reason: 1 },
  { by: asha, age: 75, passed: decided, type: 4, starts: -70, days: 1, reason: 0 },
  { by: asha, age: 40, passed: decided, type: 2, starts: -30, days: 5, reason: 3 },
  { by: asha, age: 20, passed: decided, type: 2, starts: 45, days: 4, reason: 1 },
  { by: asha, age: 12, passed: 0, isReverted: true, type: 1, starts: 12, days: 2, reason: 4, details: { comment: 'Shifting to a new house' } },
  { by: '100110', age: 9, passed: 0, type: 1, starts: 6, days: 1, reason: 0 },
  { by: '100111', age: 7, passed: 1, type: 2, starts: 15, days: 6, reason: 3 },
  { by: '100112', age: 5, passed: 2, type: 1, starts: 8, days: 2, reason: 1 },
  { by: signIns.noMpin.id, age: 3, passed: 0, type: 3, starts: -4, days: 3, reason: 2, details: { is_medical: 0, ...certificate } },
];

/**
 * Must keep the order of `sampleLeaves`, since a life and its leave belong together by position.
 */
export const sampleLives: SampleLife[] = samples;

/**
 * Medical leave starts with `is_medical` 0, which `details` may raise to 1: the three days of such
 * a sample then cost six. A start on a weekend or holiday moves on to the next working day.
 */
export const sampleLeaves = (): Leave[] =>
  samples.map(({ by, type, starts, days, reason, details }) => ({
    ...workdays(starts, days),
    leave_master_id: masterId(type),
    session_id: '0',
    reason_id: 1 + reason,
    address: '14 Lodhi Road, New Delhi',
    contact_details: findEmployee(by)?.mobile ?? '',
    is_outstation_leave: '0',
    responsible_employee_codes: [by === signIns.noMpin.id ? asha : signIns.noMpin.id],
    ...(type === MEDICAL && { is_medical: 0 }),
    ...details,
  }));
