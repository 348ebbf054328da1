import type { Employee } from './people';
import { day, kept } from './state';

export interface Notice {
  section: string;
  notification: string;
}

const sections = ['Policies', 'Holidays', 'Training'];

/** Notices that everyone has had for a while: enough for three pages. */
const older = kept((): Notice[] =>
  Array.from({ length: 48 }, (_, index) => ({
    section: sections[Math.floor(index / 7) % sections.length] ?? '',
    notification: `Circular ${348 - index} of ${day(-index - 1)} has been published.`,
  })),
);

const personal = kept(() => new Map<string, Notice[]>());

export function notify({ id }: Employee, section: string, notification: string): void {
  personal.now.set(id, [{ section, notification }, ...(personal.now.get(id) ?? [])]);
}

/** Newest first. */
export const noticesOf = ({ id }: Employee): Notice[] => [...(personal.now.get(id) ?? []), ...older.now];
