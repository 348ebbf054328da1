import dayjs from 'dayjs';

/** Data that changes while the demo runs: `now` holds it, a reset builds it anew. */
export interface Kept<T> {
  now: T;
}

const resets: (() => void)[] = [];

/** Boxes are rebuilt in the order in which they were made, so one may read another that it imports. */
export function kept<T>(build: () => T): Kept<T> {
  const box = { now: build() };
  resets.push(() => {
    box.now = build();
  });
  return box;
}

export function resetAll(): void {
  for (const reset of resets) reset();
}

/** Days by which the demo's calendar is ahead of the real one. */
export const clockShift = kept(() => 0);

export const now = () => dayjs().add(clockShift.now, 'day');

/** The date this many days from today, as YYYY-MM-DD. */
export const day = (offset = 0) => now().add(offset, 'day').format('YYYY-MM-DD');
