import type { ReactNode } from 'react';
import { ScrollView, type View } from 'react-native';

/** The browser itself keeps the focused field in view. */
export const KeyboardScroll = ScrollView;

/** The browser brings what it gives the focus onto the screen. */
export const useLeadTo = () => (control: View) => control.focus();

export function KeyboardHost({ children }: { children: ReactNode }) {
  return children;
}

export const useKeyboardHeight = () => 0;
