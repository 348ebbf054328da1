/*
 * Serves the leave routes: what an employee has left, how long a leave would last, filing,
 * altering, withdrawing and cancelling it, and the list a manager sees. Bodies and queries are
 * checked first, then the work goes to `leaves`, which holds the jobs, and the builders in records
 * shape the answers. The ids in the withdraw and cancel paths are shifted ones and are turned back
 * into job ids here.
 */
import { ProcessId } from '../../../../app/core/constants';
import { ServiceEnum } from '../../../../app/services/ServiceEnum';
import { ok, refuse, type Service } from '../../../answers';
import { expect } from '../../../expect';
import { cancel, isApproved, ownAccess } from '../../../jobs';
import type { Employee } from '../../../people';
import { day } from '../../../state';
import { masterIds, readLeave } from './application';
import { balancesOf, type LeaveJob, leaves } from './leaves';
import { availedId, ownRow, record, requestId, waitingRow } from './records';
import { durationOf, masterId, reasons } from './rules';

/**
 * Opening a leave is not enough to change it: the applicant must also be the caller, or the answer
 * is 403. Reading a single leave goes through `leaves.open` alone.
 */
const own = (id: unknown, employee: Employee): LeaveJob => {
  const job = leaves.open(id, employee);
  return job.employee.id === employee.id ? job : refuse(403, 'This leave is not yours');
};

export const service: Service = {
  routes: {
    [`GET ${ServiceEnum.LeavesAvailable}`]: ({ employee }) =>
      ok({
        list: balancesOf(employee).map(({ type, balance, needsDocument }) => ({
          leave_type_id: type.id,
          leave_master_id: masterId(type.id),
          leave_name: type.name,
          balance,
          process_id: ProcessId.appliedLeave,
          file_upload_required: needsDocument ? '1' : '0',
        })),
      }),
    [`GET ${ServiceEnum.LeaveReason}`]: () => ok({ list: reasons }),
    [`GET ${ServiceEnum.leaveDuration}`]: ({ query }) => {
      const dates = expect(query, {
        leave_master_id: masterIds.map(String),
        from_date: 'YYYY-MM-DD',
        to_date: 'YYYY-MM-DD',
        session_id: ['0', '1', '2'],
      });
      // ISO dates compare as text in calendar order. The limit also bounds how far ahead
      // `durationOf` walks, since it steps through the leave day by day.
      if (dates.to_date > day(730)) refuse(422, 'The holidays of that year are not known yet.');
      return ok({ duration: durationOf(dates) });
    },

    [`GET ${ServiceEnum.MyLeave}`]: ({ employee }) => ok({ list: leaves.of(employee).map(ownRow) }),
    [`GET ${ServiceEnum.MyLeave}/:id`]: ({ employee, params }) =>
      ok(record(leaves.open(params.id, employee))),
    [`POST ${ServiceEnum.MyLeave}`]: ({ employee, body }) => {
      leaves.submit(employee, readLeave(body, employee));
      return ok();
    },
    // a leave that nobody has looked at yet is altered where it lies; one that came back is sent again
    [`POST ${ServiceEnum.MyLeave}/:id`]: ({ employee, params, body }) => {
      const job = own(params.id, employee);
      // The two remarks are split off so that `readLeave` gets the form alone. They must be
      // present as text but are not stored.
      const { alteration_remarks, edit_remarks, ...form } = body;
      expect({ alteration_remarks, edit_remarks }, { alteration_remarks: 'text', edit_remarks: 'text' });
      const changed = readLeave(form, employee, job);
      // Only the data is replaced here, so the job keeps its id and its place in the route.
      if (ownAccess(job) === 'WITHDRAW') job.data = changed;
      else leaves.resubmit(job.id, employee, changed);
      return ok();
    },
    [`POST ${ServiceEnum.MyLeave}/:id/withdraw`]: ({ employee, params, body }) => {
      const { remarks = '' } = expect(body, { remarks: 'text?' });
      // The path carries the request id, so 500012 less `requestId(0)`, which is 500000, gives job
      // 12.
      leaves.withdraw(Number(params.id) - requestId(0), employee, remarks);
      return ok();
    },
    [`POST ${ServiceEnum.MyLeave}/:id/cancel`]: ({ employee, params, body }) => {
      const { remarks } = expect(body, { remarks: 'text' });
      // Here the path carries the availed id instead: 700012 stands for job 12.
      cancel(own(Number(params.id) - availedId(0), employee), remarks);
      return ok();
    },

    [`GET ${ServiceEnum.PendingApprove}`]: ({ employee }) => {
      // Waiting leaves come first, then the approved ones of this manager, which stay listed after
      // the decision.
      const jobs = [...leaves.waitingFor(employee), ...leaves.forManager(employee).filter(isApproved)];
      return ok({ list: jobs.map((job) => waitingRow(job, employee)) });
    },
  },
};
