import { createContext, type Ref, useCallback, useContext, useImperativeHandle, useRef } from 'react';
import { AccessibilityInfo, type ScrollView, type ScrollViewProps, type View } from 'react-native';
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

/** The room above a control for its caption. */
const CAPTION = 80;

const ScrollTo = createContext((_control: View) => {});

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
  const scrollTo = useCallback((control: View) => {
    const frame = view.current?.getNativeScrollRef();
    if (!frame) return;
    const { top, height } = frame.getBoundingClientRect();
    const place = control.getBoundingClientRect().top - top - CAPTION;
    // the lower half may lie under the keyboard
    if (place < 0 || place > height / 2) view.current?.scrollTo({ y: Math.max(0, frame.scrollTop + place) });
  }, []);
  return (
    <ScrollTo value={scrollTo}>
      <KeyboardAwareScrollView ref={view} bottomOffset={30} keyboardShouldPersistTaps="handled" {...props} />
    </ScrollTo>
  );
}

/** Leads people to a control that is no text field: it comes onto the screen, and a screen reader goes on from it. */
export function useLeadTo() {
  const scrollTo = useContext(ScrollTo);
  return (control: View) => {
    scrollTo(control);
    AccessibilityInfo.sendAccessibilityEvent(control, 'focus');
  };
}

/** Follows the keyboard for all `KeyboardScroll`s. The app renders it once, around everything. */
export const KeyboardHost = KeyboardProvider;

/** What the open keyboard covers of the screen. */
export const useKeyboardHeight = () => useKeyboardState(({ isVisible, height }) => (isVisible ? height : 0));
