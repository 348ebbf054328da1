/*
 * Turns leave jobs into the rows and records that the routes answer with. The employee's list and
 * the manager's list share a common part and add their own ids and flags, while the single record
 * tells the whole application with the current balance. Flags are worked out from the job's state
 * and today's date at each call, so nothing here is stored.
 */
import { ProcessId } from '../../../../app/core/constants';
import { isApproved, ownAccess, statusName } from '../../../jobs';
import { type Employee, findEmployee } from '../../../people';
import { day } from '../../../state';
import { managerRow } from '../../../workflow';
import { mayReport } from './joining';
import { balancesOf, type LeaveJob } from './leaves';
import { durationOf, reasons, typeOf } from './rules';

/**
 * The position is the session id, so '2' gives Second Half.
 */
const sessions = ['Full Day', 'First Half', 'Second Half'];

/** The services name a leave by other ids where it is withdrawn and where it is cancelled. */
export const requestId = (id: number) => 500_000 + id;
/**
 * Job 12 is 500012 to withdraw and 700012 to cancel. The routes subtract the same offsets, so both
 * sides must change together.
 */
export const availedId = (id: number) => 700_000 + id;

/** Where there are none, these services have a record in place of the list. */
function officials({ data }: LeaveJob) {
  // Codes that match no employee are dropped without an error.
  const found = data.responsible_employee_codes.flatMap((code) => {
    const official = findEmployee(code);
    return official ? [{ employee_name: official.name, employee_number: official.id }] : [];
  });
  return found.length ? found : {};
}

/**
 * Compared as text because a form may send the id as a number or a string. An unknown id gives
 * undefined.
 */
const reasonOf = ({ data }: LeaveJob) =>
  reasons.find(({ reason_id }) => String(reason_id) === String(data.reason_id))?.reason_title;

/** What both lists tell of a leave. */
const listed = (job: LeaveJob) => ({
  id: job.id,
  process_id: ProcessId.appliedLeave,
  leave_type_id: typeOf(job.data).id,
  leave_type_title: typeOf(job.data).name,
  process_status_id: String(job.statusId),
  process_status_name: statusName(job),
  created_on: job.date,
  availed_from: job.data.from_date,
  availed_to: job.data.to_date,
  officiating_employees: officials(job),
});

export const ownRow = (job: LeaveJob) => {
  // EDIT marks a leave to be sent again, WITHDRAW one altered in place; either can be withdrawn.
  // Cancelling is for approved leaves that start tomorrow or later, so one starting today no
  // longer qualifies.
  const access = ownAccess(job);
  return {
    ...listed(job),
    leave_availed_request_id: requestId(job.id),
    leave_availed_master_id: availedId(job.id),
    leave_availed_uniq_id: job.uniqueId,
    can_edit: access === 'EDIT',
    can_alter: access === 'WITHDRAW',
    can_withdraw: access !== 'VIEW',
    can_cancel: isApproved(job) && job.data.from_date > day(),
    can_intimate: mayReport(job),
  };
};

export const waitingRow = (job: LeaveJob, manager: Employee) => {
  // The access is that of this manager, so the same job can give different flags to different
  // managers.
  const { access, employee_name, office_name, division_name, designation_name } = managerRow(job, manager);
  return {
    ...listed(job),
    leave_unique_code: job.uniqueId,
    employee_name,
    office_name,
    division_name,
    designation_name,
    reason_for_leave: reasonOf(job),
    can_review: access === 'REVIEW' ? '1' : '0',
    can_approve: access === 'APPROVE' ? '1' : '0',
  };
};

export const record = (job: LeaveJob) => {
  const { data, employee, uniqueId } = job;
  // The types are compared as objects, so both sides must come from the same `leaveTypes` entries.
  // Where the employee is not granted the type, as with paternity leave, the balance stays
  // undefined.
  const { balance } = balancesOf(employee).find(({ type }) => type === typeOf(data)) ?? {};
  return {
    leave_master_id: data.leave_master_id,
    leave_type_title: typeOf(data).name,
    availed_from: data.from_date,
    availed_to: data.to_date,
    session_id: data.session_id,
    session_name: sessions[Number(data.session_id)],
    total_leaves: durationOf(data),
    reason_for_leave_title: reasonOf(job),
    comments: data.comment,
    address: data.address,
    contact_detail: data.contact_details,
    is_outstation_leave: data.is_outstation_leave,
    outstation_from: data.outstation_from,
    outstation_to: data.outstation_to,
    in_time: data.outstation_fromm,
    out_time: data.outstation_too,
    is_medical: data.is_medical,
    responsible_employees: officials(job),
    attachent: data.attachment,
    leave_availed_uniq_id: uniqueId,
    current_leave_balance: balance,
  };
};
