import { createContext, useContext } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { spacing } from '../../../core/theme';

export const BUTTON_SIZE = 56;
export const BUTTON_BOTTOM = 64;

/** Whether a floating button stands over the screen's content. */
export const FloatingRoom = createContext(false);

/** What a scrolling screen leaves free at its end, so that nothing covers its last lines for good. */
export function useRoomAtEnd(): number {
  const insets = useContext(SafeAreaInsetsContext);
  const hasButton = useContext(FloatingRoom);
  return (insets?.bottom ?? 0) + (hasButton ? BUTTON_BOTTOM + BUTTON_SIZE + spacing[3] : spacing[5]);
}
