import { ProcessId } from '../../../../app/core/constants';
import type { Job } from '../../../jobs';
import type { Employee } from '../../../people';
import { defineRequests } from '../../../workflow';
import { EARNED } from './rules';

interface Encashment {
  leave_type_id: string | number;
  number_of_leaves: string | number;
  remarks: string;
  /** What the employee had left when applying. */
  before_balance: number;
  withdraw_remark?: string;
}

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
    sample(3, 23, 'Repair of the roof'),
    sample(10, 45, 'Wedding in the family'),
    sample(7, 45, 'Medical treatment of my father'),
    sample(4, 45, 'Fees of my examination'),
    sample(6, 45, 'A new cooker'),
  ],
});

/** The days of a type in those of an employee's encashments that are meant. */
export const encashedDays = (employee: Employee, type: number, isMeant: (job: Job) => boolean): number =>
  encashments
    .of(employee)
    .filter((job) => isMeant(job) && Number(job.data.leave_type_id) === type)
    .reduce((days, { data }) => days + Number(data.number_of_leaves), 0);
