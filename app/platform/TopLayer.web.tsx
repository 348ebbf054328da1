import type { ReactNode } from 'react';
import { createPortal } from 'react-dom';

/** Puts its content last in the page, outside the app's own layers, so that no modal can cover it. */
export function TopLayer({ children }: { children: ReactNode }) {
  return createPortal(children, document.body);
}
