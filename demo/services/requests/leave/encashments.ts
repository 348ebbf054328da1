import { ProcessId } from '../../../../app/core/constants';
import { isApproved } from '../../../jobs';
import type { Employee } from '../../../people';
import { defineRequests } from '../../../workflow';

interface Encashment {
  leave_type_id: string | number;
  number_of_leaves: string | number;
  remarks: string;
  /** What the employee had left when applying. */
  before_balance: number;
  withdraw_remark?: string;
}

const EARNED = 2;

const sample = (number_of_leaves: number, before_balance: number, remarks: string): Encashment => ({
  leave_type_id: EARNED,
  number_of_leaves,
  remarks,
  before_balance,
});

/** Days of leave that employees have themselves paid for instead of taking them. */
export const encashments = defineRequests<Encashment>({
  process: ProcessId.leaveEncashment,
  name: 'Leave Encashment',
  prefix: 'LE',
  samples: [
    sample(5, 32, 'School fees of the new term'),
    sample(3, 27, 'Repair of the roof'),
    sample(10, 45, 'Wedding in the family'),
    sample(7, 45, 'Medical treatment of my father'),
  ],
});

export const encashedDays = (employee: Employee, type: number): number =>
  encashments
    .of(employee)
    .filter((job) => isApproved(job) && Number(job.data.leave_type_id) === type)
    .reduce((days, { data }) => days + Number(data.number_of_leaves), 0);
