import { ProcessId } from '../../core/constants';
import type { EmployeeRecord } from '../../core/EmployeeRecord';

/** Employees whose home is in one of these states have a process of their own. */
const DoubleHraStateIds = [2, 3, 15, 16, 17, 18, 22, 25, 29, 36];

const PROCESSES: Record<string, string> = {
  1: ProcessId.doubleEstablishmentRequest,
  2: ProcessId.doubleEstablishment,
};

/** The type of the requests that an employee makes. */
export const requestTypeOf = ({ permStateId }: Pick<EmployeeRecord, 'permStateId'>) =>
  DoubleHraStateIds.includes(Number(permStateId)) ? '2' : '1';

/** The process of a request by its type. */
export const processOfType = (type: unknown): string | undefined => PROCESSES[String(type)];
