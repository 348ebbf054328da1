import { asList, type Flag, isSuccess, isYes, type Listed } from '../../../core/answers';
import type { RootStore } from '../../../RootStore';
import { ServiceEnum } from '../../../services/ServiceEnum';

/** What the organisation knows of a day that somebody has worked overtime on. */
export interface WorkedDay {
  /** The overtime worked, as HH:MM; empty for none. */
  time: string;
  /** The same as a number of hours. */
  hours: number;
  /** What an hour is paid; not a number where the employee has no dearness allowance. */
  rate: number;
  /** The day is in a claim already. */
  isTaken: boolean;
}

interface PayElement {
  pay_code_name?: string;
  amount?: string | number;
  isotaapplied?: Flag;
}

/** Pay for an hour of overtime: 182 hours make a month. */
export const ratePerHour = (basic: unknown, allowance: unknown): number =>
  ((Number.parseFloat(String(basic)) + Number.parseFloat(String(allowance))) / 182) * 1.1;

/** Looks a day (YYYY-MM-DD) up. Nothing comes of a look-up that failed. */
export async function lookUpDay(stores: RootStore, day: string): Promise<WorkedDay | undefined> {
  const { AuthStore, GlobalStore } = stores;
  const { otaWorkHoliday, EmployeeDa } = ServiceEnum;
  const [work, pay] = await Promise.all([
    GlobalStore.call<{ hours?: { totalHours?: number; totalHoursMinute?: string } }>(
      'get',
      `${otaWorkHoliday}?for_date=${day}`,
    ),
    GlobalStore.call<Listed<PayElement>>(
      'get',
      `${EmployeeDa}?employee_master_id=${AuthStore.empMasterId}&effective_date=${day}`,
    ),
  ]);
  if (!isSuccess(work) || !isSuccess(pay)) return undefined;
  const { totalHoursMinute, totalHours } = work.data?.hours ?? {};
  const elements = asList(pay.data);
  const allowance = elements.find(({ pay_code_name }) => pay_code_name === 'Dearness Allowance');
  return {
    time: totalHoursMinute ?? '',
    hours: Number(totalHours ?? 0),
    rate: ratePerHour(AuthStore.basic_salary, allowance?.amount),
    // it may also count the claims
    isTaken: isYes(elements[0]?.isotaapplied) || Number(elements[0]?.isotaapplied) > 0,
  };
}
