/*
 * Takes and lists reports on resuming duty, each tied to one approved leave of the employee. A
 * report is filed and then approved in the same request, on behalf of the manager who holds it.
 * `mayReport` decides both whether a report is accepted and whether a leave's row offers one.
 */
import { ProcessId } from '../../../../app/core/constants';
import { ServiceEnum } from '../../../../app/services/ServiceEnum';
import { ok, refuse, type Service } from '../../../answers';
import { expect } from '../../../expect';
import { holderOf, isApproved, statusName } from '../../../jobs';
import { day } from '../../../state';
import { defineRequests } from '../../../workflow';
import { type LeaveJob, leaves } from './leaves';

/**
 * Remarks and document fields are checked but not stored; a report keeps only the leave and the
 * date.
 */
const shape = {
  leave_availed_request_id: 'number',
  date_resume: 'YYYY-MM-DD',
  remarks: 'text',
  document_name: 'text?',
  document_path: 'text?',
  document_server: 'text?',
} as const;

interface Report {
  /**
   * The leave's `uniqueId`, not its numeric job id; `mayReport` finds earlier reports by it.
   */
  leaveId: string;
  date_resume: string;
}

/** Reports on resuming duty after a leave. The manager takes note of them at once. */
const reports = defineRequests<Report>({
  process: ProcessId.joinDuty,
  name: 'Joining Duty',
  prefix: 'JD',
  route: ['APPROVE'],
});

/** A leave that is over is reported once. */
export const mayReport = (job: LeaveJob) =>
  isApproved(job) &&
  job.data.to_date < day() &&
  job.data.to_date > day(-60) &&
  !reports.of(job.employee).some(({ data }) => data.leaveId === job.uniqueId);

export const service: Service = {
  routes: {
    [`POST ${ServiceEnum.joiningDuty}`]: ({ employee, body }) => {
      const { leave_availed_request_id, date_resume } = expect(body, shape);
      const leave = leaves.open(leave_availed_request_id, employee);
      if (!mayReport(leave)) refuse(409, 'No joining report is expected for this leave');
      // Both are ISO dates, so text order is date order. After a leave to 2026-03-10 the earliest
      // date accepted is 2026-03-11.
      if (date_resume <= leave.data.to_date) refuse(422, 'Duty is resumed after the last day of the leave');
      const report = reports.submit(employee, { leaveId: leave.uniqueId, date_resume });
      // The route has a single step, so one decision completes it. Without a holder the report is
      // simply left waiting.
      const manager = holderOf(report)?.employee;
      if (manager) reports.decide(report.id, manager, 'approve', { comments: 'Noted' });
      return ok();
    },
    [`GET ${ServiceEnum.joiningDuty}`]: ({ employee }) =>
      ok({
        list: reports.of(employee).map((report) => ({
          id: report.id,
          process_id: ProcessId.joinDuty,
          process_status_name: statusName(report),
          leave_availed_uniq_id: report.data.leaveId,
          date_resume: report.data.date_resume,
        })),
      }),
  },
};
