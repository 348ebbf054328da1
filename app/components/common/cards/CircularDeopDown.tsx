/*
 * Draws a small round arrow button without state of its own. The caller flips `dropdownUp` in
 * `onPress`, and the flag turns the one picture by 180 degrees and tells screen readers whether
 * the part is open.
 */
import { Pressable, StyleSheet } from 'react-native';
import { Images } from '../../../assets/Images';
import { palette } from '../../../core/theme';
import { Image } from '../basics/Image';

interface Props {
  /** Open: the arrow points up. */
  dropdownUp?: boolean;
  onPress(): void;
}

/** A round button that folds something out and in. */
export function CircularDeopDown({ dropdownUp = false, onPress }: Props) {
  // The circle measures 30, and a hit slop of 7 on both sides widens the touch area to 30 + 7 + 7
  // = 44.
  return (
    <Pressable
      role="button"
      aria-label="Details"
      aria-expanded={dropdownUp}
      hitSlop={7}
      onPress={onPress}
      style={styles.circle}
    >
      <Image source={Images.dropdown} style={[styles.arrow, dropdownUp && styles.up]} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  circle: {
    alignItems: 'center',
    backgroundColor: palette.white,
    borderColor: palette.borderGrey,
    borderRadius: 15,
    borderWidth: 1,
    height: 30,
    justifyContent: 'center',
    width: 30,
  },
  arrow: { height: 14, width: 14 },
  up: { transform: [{ rotate: '180deg' }] },
});
