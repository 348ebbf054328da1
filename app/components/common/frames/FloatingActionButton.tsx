/*
 * Draws a round add button near the lower right corner and lets a finger drag it about the window.
 * The pan handlers on the outer view turn the finger's movement into a shift held in state, which
 * the view applies as a transform, so its layout position stays the base for the limits. The
 * Pressable inside asks hasMoved before it reports a press, so that letting go after a drag does
 * not start the action.
 */
import { useMemo, useRef, useState } from 'react';
import {
  Dimensions,
  PanResponder,
  type PanResponderGestureState,
  Pressable,
  StyleSheet,
  View,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Images } from '../../../assets/Images';
import { palette } from '../../../core/theme';
import { Image } from '../basics/Image';
import { BUTTON_BOTTOM, BUTTON_SIZE as SIZE } from './room';

const DRAG_STARTS_AT = 6;

/** The round button that starts a new request. It can be dragged away from what it covers. */
export function FloatingActionButton({ onActionPress }: { onActionPress(): void }) {
  const { bottom } = useSafeAreaInsets();
  const { shift, drag, hasMoved, onLayout } = useDrag();
  return (
    <View
      {...drag}
      onLayout={onLayout}
      style={[
        styles.place,
        { bottom: bottom + BUTTON_BOTTOM },
        { transform: [{ translateX: shift.x }, { translateY: shift.y }] },
      ]}
    >
      <Pressable
        role="button"
        aria-label="Add request"
        onPress={() => !hasMoved() && onActionPress()}
        style={({ pressed }) => [styles.button, pressed && styles.pressed]}
      >
        <Image source={Images.add} resizeMode="contain" style={styles.picture} />
      </Pressable>
    </View>
  );
}

/** Moves a view with the finger, within the window. */
function useDrag() {
  const [shift, setShift] = useState({ x: 0, y: 0 });
  const origin = useRef({ x: 0, y: 0 });
  // The shift at which the last drag ended. The gesture counts dx and dy from its own start, so
  // after a drag that ended at 40 a dx of 10 gives 50.
  const before = useRef(shift);
  const isDragging = useRef(false);

  // Made once: the handlers read refs and a state setter only, so they never work with an outdated
  // shift.
  const drag = useMemo(() => {
    const follow = ({ dx, dy }: PanResponderGestureState) => {
      const window = Dimensions.get('window');
      const { x, y } = origin.current;
      const next = {
        x: clamp(before.current.x + dx, -x, window.width - SIZE - x),
        y: clamp(before.current.y + dy, -y, window.height - SIZE - y),
      };
      setShift(next);
      return next;
    };
    const end = (_: unknown, gesture: PanResponderGestureState) => {
      // Keeps the clamped shift, not the raw one, so that the next drag starts where the button
      // stands even if the finger went past the edge.
      before.current = follow(gesture);
      // a browser reports the press only after the end of the drag
      setTimeout(() => {
        isDragging.current = false;
      });
    };
    return PanResponder.create({
      // Asked in the capture phase, so the outer view can take the touch over from the Pressable.
      // A move of (3, 4) is 5 long and remains a press; (6, 3) is about 6.7 and becomes a drag.
      onMoveShouldSetPanResponderCapture: (_, { dx, dy }) => Math.hypot(dx, dy) > DRAG_STARTS_AT,
      onPanResponderGrant: () => {
        isDragging.current = true;
      },
      onPanResponderMove: (_, gesture) => {
        follow(gesture);
      },
      onPanResponderRelease: end,
      onPanResponderTerminate: end,
    }).panHandlers;
  }, []);

  return {
    shift,
    drag,
    hasMoved: () => isDragging.current,
    onLayout: ({ nativeEvent }: { nativeEvent: { layout: { x: number; y: number } } }) => {
      origin.current = nativeEvent.layout;
    },
  };
}

const clamp = (value: number, low: number, high: number) => Math.min(Math.max(value, low), high);

const styles = StyleSheet.create({
  place: { position: 'absolute', right: 24, zIndex: 10 },
  button: {
    alignItems: 'center',
    backgroundColor: palette.darkGreen,
    borderRadius: SIZE / 2,
    boxShadow: '0 4px 12px rgba(16, 24, 32, 0.28)',
    height: SIZE,
    justifyContent: 'center',
    width: SIZE,
  },
  pressed: { opacity: 0.85 },
  picture: { height: 28, tintColor: palette.white, width: 28 },
});
