/*
 * Gives an employee one list of notices from two sources: 48 generated ones that all share, and
 * those that `notify` files under the employee's id.
 */
import type { Employee } from './people';
import { kept, now } from './state';

export interface Notice {
  section: string;
  notification: string;
}

const papers = [
  { section: 'Policies', paper: 'Circular' },
  { section: 'Holidays', paper: 'Holiday notice' },
  { section: 'Training', paper: 'Training calendar' },
];

/** Notices that everyone has had for a while: enough for three pages. */
const older = kept((): Notice[] =>
  Array.from({ length: 48 }, (_, index) => {
    // Seven notices in a row share a section: index 6 is still Policies, 7 is Holidays, and 21 is
    // Policies again.
    const { section = '', paper } = papers[Math.floor(index / 7) % papers.length] ?? {};
    const date = now()
      .subtract(index + 1, 'day')
      .format('DD-MM-YYYY');
    return { section, notification: `${paper} ${348 - index} of ${date} has been published.` };
  }),
);

const personal = kept(() => new Map<string, Notice[]>());

export function notify({ id }: Employee, section: string, notification: string): void {
  // The new notice goes in front, which keeps the order that `noticesOf` relies on.
  personal.now.set(id, [{ section, notification }, ...(personal.now.get(id) ?? [])]);
}

/** Newest first. */
export const noticesOf = ({ id }: Employee): Notice[] => [...(personal.now.get(id) ?? []), ...older.now];
