import type { ReactNode } from 'react';
import { ScrollView } from 'react-native';

/** The browser itself keeps the focused field in view. */
export const KeyboardScroll = ScrollView;

export function KeyboardHost({ children }: { children: ReactNode }) {
  return children;
}

export const useKeyboardHeight = () => 0;
