/*
 * A fixed table of leave kinds, each a number with its display name.
 */
import type { Named } from './people';

export const leaveTypes: Named[] = [
  { id: 1, name: 'Casual Leave' },
  { id: 2, name: 'Earned Leave' },
  { id: 3, name: 'HPL/Medical Leave' },
  { id: 4, name: 'Special Casual Leave' },
  { id: 5, name: 'Paternity Leave' },
];
