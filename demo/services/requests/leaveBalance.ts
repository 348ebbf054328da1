/*
 * Handles requests to correct a leave balance. Most routes come from `usualRoutes`, and a separate
 * one lets the approver settle how many days to grant. A request passes review, dispatch and
 * approval, and only the approval credits the days, which `balancesOf` then counts in.
 */
import { ProcessId } from '../../../app/core/constants';
import { ServiceEnum } from '../../../app/services/ServiceEnum';
import { ok, type Service } from '../../answers';
import type { Stored } from '../../expect';
import { type Job, ownAccess, statusName } from '../../jobs';
import { leaveTypes } from '../../leaveTypes';
import { entry } from '../../people';
import { settles, usualRoutes } from '../../requestRoutes';
import { defineRequests } from '../../workflow';
import { credit } from './leave/leaves';

/**
 * Only known leave types are accepted. The days arrive as text of digits and are turned into a
 * number when credited.
 */
const body = {
  leave_type_id: leaveTypes.map(({ id }) => id),
  no_of_days: 'digits',
  remarks: 'text',
  document_name: 'text?',
  document_path: 'text?',
} as const;

type BalanceRequest = Stored<typeof body>;

const sample = (leave_type_id: number, no_of_days: string, remarks: string): BalanceRequest => ({
  leave_type_id,
  no_of_days,
  remarks,
});
const proof = { document_name: 'Service record.pdf', document_path: 'samples/Service record.pdf' };

/**
 * The credit goes to the employee who asked, not to the manager who approves.
 */
const balanceRequests = defineRequests<BalanceRequest>({
  process: ProcessId.leaveBalanceNew,
  name: 'Leave Balance',
  prefix: 'LB',
  route: ['REVIEW', 'DISPATCH', 'APPROVE'],
  samples: [
    { ...sample(2, '12', 'Earned leave of the previous posting is missing'), ...proof },
    sample(1, '4', 'Casual leave was not credited in January'),
    { ...sample(3, '8', 'Half pay leave was deducted twice'), ...proof },
  ],
  // The settled figure wins over the one asked for: 5 asked and 3 settled credits 3. Because of
  // `??`, a settled 0 counts as 0 and only a missing figure falls back to the request.
  onApproved: ({ employee, data }) =>
    credit(employee, Number(data.leave_type_id), Number(data.approved_no_of_days ?? data.no_of_days)),
});

/**
 * The id may be stored as text or as a number, hence the conversion before the lookup.
 */
const leaveName = ({ data }: Job<BalanceRequest>) => entry(leaveTypes, Number(data.leave_type_id)).name;

const ownRow = (job: Job<BalanceRequest>) => ({
  id: job.id,
  access: ownAccess(job),
  leave_name: leaveName(job),
  request_date: job.date,
  process_status_name: statusName(job),
  leave_balance_uniq_id: job.uniqueId,
});

export const service: Service = {
  routes: {
    ...usualRoutes(balanceRequests, {
      path: ServiceEnum.leaveBalance,
      body,
      ofUpdate: { primary_key: 'integer' },
      updatedByUniqueId: true,
      // Spreading the data also shows the settled days once the approver has set them.
      record: (job) => ({
        ...job.data,
        leave_name: leaveName(job),
        office_name: job.employee.office.name,
        request_date: job.date,
        leave_balance_uniq_id: job.uniqueId,
      }),
      ownList: { query: { listing_type: 'ess' }, answer: (jobs) => ({ list: jobs.map(ownRow) }) },
      list: {
        filter: {
          listing_type: ['mss'],
          process_status_id: 'number?',
          office_id: 'number?',
          leave_type_id: 'number?',
        },
        names: { uniqueId: 'leave_balance_uniq_id' },
        answer: (list, totalCount) => ({ page: { totalCount }, list }),
      },
    }),
    [`POST ${ServiceEnum.leaveBalance}/:id/update-status`]: settles(
      balanceRequests,
      { id: 'number', approved_balance: 'number?' },
      ({ approved_balance }) => ({ approved_no_of_days: approved_balance }),
    ),
    // These are the plain type ids that the form sends back, not the master ids used when applying
    // for leave.
    [`GET ${ServiceEnum.leaveTypes}`]: () => ok(leaveTypes.map(({ id, name }) => ({ id, leave_name: name }))),
  },
};
