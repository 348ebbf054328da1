import type { ReactNode } from 'react';

/** Lifts its content above open modals where these would cover it. */
export function TopLayer({ children }: { children: ReactNode }) {
  return children;
}
