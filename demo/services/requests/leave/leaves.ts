import { ProcessId } from '../../../../app/core/constants';
import { isApproved, type Job } from '../../../jobs';
import { leaveTypes } from '../../../leaveTypes';
import { type Employee, entry } from '../../../people';
import { defineRequests } from '../../../workflow';
import { encashedDays } from './encashments';
import { costOf, type Leave, PATERNITY, terms, typeOf } from './rules';
import { sampleLeaves, sampleLives } from './samples';

export type LeaveJob = Job<Leave>;

export const leaves = defineRequests<Leave>({
  process: ProcessId.appliedLeave,
  name: 'Leave',
  prefix: 'LV',
  lives: sampleLives,
  // worked out anew at each reset, for their dates count from today
  get samples() {
    return sampleLeaves();
  },
});

/** Still waits for a decision or for its employee. */
export const isOpen = ({ place, route }: LeaveJob) => place < route.length;

export const costOfType = (type: number, jobs: LeaveJob[]) =>
  jobs.filter(({ data }) => typeOf(data).id === type).reduce((days, { data }) => days + costOf(data), 0);

/** What an employee has of each type of leave: the days granted, less those taken and those paid out. */
export function balancesOf(employee: Employee) {
  const approved = leaves.of(employee).filter(isApproved);
  return terms
    .filter(({ type }) => type !== PATERNITY || employee.gender === 'M')
    .map(({ type, days, needsDocument }) => ({
      type: entry(leaveTypes, type),
      balance: days - costOfType(type, approved) - encashedDays(employee, type),
      needsDocument,
    }));
}
