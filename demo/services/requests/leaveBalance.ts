import { ProcessId } from '../../../app/core/constants';
import { ServiceEnum } from '../../../app/services/ServiceEnum';
import { ok, type Service } from '../../answers';
import { type Checked, expect } from '../../expect';
import { type Job, ownAccess, statusName } from '../../jobs';
import { leaveTypes } from '../../leaveTypes';
import { entry } from '../../people';
import { defineRequests, managerRow } from '../../workflow';

const shape = {
  leave_type_id: leaveTypes.map(({ id }) => id),
  no_of_days: 'number',
  remarks: 'text',
  document_name: 'text?',
  document_path: 'text?',
} as const;

type BalanceRequest = Partial<Checked<typeof shape>> & {
  leave_type_id: number;
  approved_no_of_days?: string | number;
};

const sample = (leave_type_id: number, no_of_days: string, remarks: string): BalanceRequest => ({
  leave_type_id,
  no_of_days,
  remarks,
  document_name: 'Service record.pdf',
  document_path: 'samples/Service record.pdf',
});

const balanceRequests = defineRequests<BalanceRequest>({
  process: ProcessId.leaveBalanceNew,
  name: 'Leave Balance',
  prefix: 'LB',
  route: ['REVIEW', 'DISPATCH', 'APPROVE'],
  samples: [
    sample(2, '12', 'Earned leave of the previous posting is missing'),
    sample(1, '4', 'Casual leave was not credited in January'),
    sample(3, '8', 'Half pay leave was deducted twice'),
  ],
});

type BalanceJob = Job<BalanceRequest>;

const leaveName = ({ data }: BalanceJob) => entry(leaveTypes, Number(data.leave_type_id)).name;

const ownRow = (job: BalanceJob) => ({
  id: job.id,
  access: ownAccess(job),
  leave_name: leaveName(job),
  request_date: job.date,
  process_status_name: statusName(job),
  leave_balance_uniq_id: job.uniqueId,
});

const record = (job: BalanceJob) => ({
  ...job.data,
  leave_name: leaveName(job),
  office_name: job.employee.office.name,
  request_date: job.date,
  leave_balance_uniq_id: job.uniqueId,
});

export const service: Service = {
  routes: {
    [`GET ${ServiceEnum.leaveTypes}`]: () => ok(leaveTypes.map(({ id, name }) => ({ id, leave_name: name }))),

    [`GET ${ServiceEnum.leaveBalance}`]: ({ employee, query }) => {
      if (query.listing_type === 'ess') return ok({ list: balanceRequests.of(employee).map(ownRow) });
      expect(query, {
        listing_type: ['mss'],
        start: 'number',
        rowPerPage: 'number',
        process_status_id: 'number?',
        office_id: 'number?',
        leave_type_id: 'number?',
      });
      const { start, rowPerPage, process_status_id: status, office_id: office, leave_type_id: type } = query;
      const found = balanceRequests
        .forManager(employee, { status })
        .filter((job) => !office || String(job.employee.office.id) === office)
        .filter((job) => !type || String(job.data.leave_type_id) === type);
      const first = Number(start);
      const page = found.slice(first, first + Number(rowPerPage));
      return ok({
        page: { totalCount: found.length },
        list: page.map((job) => ({ ...managerRow(job, employee), leave_balance_uniq_id: job.uniqueId })),
      });
    },

    [`GET ${ServiceEnum.leaveBalance}/:id`]: ({ employee, params }) =>
      ok(record(balanceRequests.open(params.id, employee))),

    [`POST ${ServiceEnum.leaveBalance}`]: ({ employee, body }) => {
      balanceRequests.submit(employee, expect(body, shape));
      return ok();
    },
    [`PUT ${ServiceEnum.leaveBalance}/:id`]: ({ employee, params, body }) => {
      const { primary_key, ...changed } = expect(body, { ...shape, primary_key: 'number' });
      balanceRequests.resubmit(params.id, employee, changed);
      return ok();
    },

    // the days that a manager grants, sent before the decision
    [`POST ${ServiceEnum.leaveBalance}/:id/update-status`]: ({ employee, params, body }) => {
      const { approved_balance } = expect(body, { id: 'number', approved_balance: 'number?' });
      balanceRequests.amend(params.id, employee, { approved_no_of_days: approved_balance });
      return ok();
    },
  },
};
