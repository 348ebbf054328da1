import { type Employee, findEmployee, signIns } from './people';
import { kept } from './state';

let last = 0;
const tick = () => {
  last = Math.max(Date.now(), last + 1);
  return last;
};

/** Tokens given out before this moment are no longer good. */
const expiredUntil = kept(() => 0);

export function expireTokens(): void {
  expiredUntil.now = tick();
}

/** A token tells whose it is and when it was given out, so that it survives a restart of the demo. */
export const newToken = (employee: Employee) => `demo-${employee.id}-${tick()}`;

export function employeeOf(authorization = ''): Employee | undefined {
  const [, id, issued] = /^Bearer demo-(\d+)-(\d+)$/.exec(authorization) ?? [];
  if (id === signIns.expired.id || Number(issued) <= expiredUntil.now) return undefined;
  return findEmployee(id);
}
