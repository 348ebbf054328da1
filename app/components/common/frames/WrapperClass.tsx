/*
 * Lays its children in one column inside a scroll view and lets the caller style the two
 * separately.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { KeyboardScroll } from '../../../platform/KeyboardScroll';

interface Props {
  styleContainer?: StyleProp<ViewStyle>;
  innerContainerStyle?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The centred column of the sign-in screens. It scrolls where the screen is too low for it. */
export function WrapperClass({ styleContainer, innerContainerStyle, children }: Props) {
  return (
    <KeyboardScroll
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      style={[styles.outer, styleContainer]}
      contentContainerStyle={styles.content}
    >
      <View style={[styles.inner, innerContainerStyle]}>{children}</View>
    </KeyboardScroll>
  );
}

/**
 * Both flexGrow values let the column fill a high screen and still grow past a low one. The width
 * is 80% up to 440: a parent of 400 gives 320, one of 600 gives 440, not 480.
 */
const styles = StyleSheet.create({
  outer: { flex: 1 },
  content: { flexGrow: 1 },
  inner: { alignSelf: 'center', flexGrow: 1, maxWidth: 440, width: '80%' },
});
