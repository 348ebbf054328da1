import { type Ref, useImperativeHandle, useRef } from 'react';
import type { ScrollView, ScrollViewProps } from 'react-native';
import {
  KeyboardAwareScrollView,
  type KeyboardAwareScrollViewRef,
  KeyboardProvider,
  useKeyboardState,
} from 'react-native-keyboard-controller';

interface Props extends ScrollViewProps {
  /** False leaves the place of the focused field alone. */
  enabled?: boolean;
  ref?: Ref<Pick<ScrollView, 'scrollTo' | 'scrollToEnd'>>;
}

/** A scroll view that keeps the focused field above the keyboard. */
export function KeyboardScroll({ ref, ...props }: Props) {
  const view = useRef<KeyboardAwareScrollViewRef>(null);
  useImperativeHandle(
    ref,
    () => ({
      scrollTo: (place) => view.current?.scrollTo(place),
      scrollToEnd: (options) => view.current?.scrollToEnd(options),
    }),
    [],
  );
  return (
    <KeyboardAwareScrollView ref={view} bottomOffset={30} keyboardShouldPersistTaps="handled" {...props} />
  );
}

/** Follows the keyboard for all `KeyboardScroll`s. The app renders it once, around everything. */
export const KeyboardHost = KeyboardProvider;

/** What the open keyboard covers of the screen. */
export const useKeyboardHeight = () => useKeyboardState(({ isVisible, height }) => (isVisible ? height : 0));
