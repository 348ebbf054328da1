import { ProcessId } from '../../../../app/core/constants';
import { isApproved, isOpen, type Job } from '../../../jobs';
import { leaveTypes } from '../../../leaveTypes';
import { type Employee, entry } from '../../../people';
import { kept } from '../../../state';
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

/** Days that managers have granted beside the usual ones. */
const credits = kept((): { employee: string; type: number; days: number }[] => []);

export function credit({ id }: Employee, type: number, days: number): void {
  credits.now.push({ employee: id, type, days });
}

const creditedDays = ({ id }: Employee, type: number) =>
  credits.now
    .filter((entry) => entry.employee === id && entry.type === type)
    .reduce((sum, { days }) => sum + days, 0);

const costOfType = (type: number, jobs: LeaveJob[]) =>
  jobs.filter(({ data }) => typeOf(data).id === type).reduce((days, { data }) => days + costOf(data), 0);

/** What an employee has of each type of leave: the days granted, less those taken and those paid out. */
export function balancesOf(employee: Employee) {
  const approved = leaves.of(employee).filter(isApproved);
  return terms
    .filter(({ type }) => type !== PATERNITY || employee.gender === 'M')
    .map(({ type, days, needsDocument }) => ({
      type: entry(leaveTypes, type),
      balance:
        days +
        creditedDays(employee, type) -
        costOfType(type, approved) -
        encashedDays(employee, type, isApproved),
      needsDocument,
    }));
}

/** The days of a type that an employee can still apply for. What waits is spoken for, but for a leave that is altered. */
export function freeDays(employee: Employee, type: number, altered?: LeaveJob): number {
  const balance = balancesOf(employee).find((candidate) => candidate.type.id === type)?.balance ?? 0;
  const waiting = leaves.of(employee).filter((job) => job !== altered && isOpen(job));
  return balance - costOfType(type, waiting) - encashedDays(employee, type, isOpen);
}
