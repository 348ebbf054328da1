/*
 * Draws one radio button as a pressable row: a round outline that holds a dot when selected, with
 * the label beside it if there is one. It keeps no state of its own. The choice comes in through
 * isSelected and a press goes out through selectValue, so nothing changes on the screen until the
 * parent draws it again.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { FontSizes, palette, Specs, spacing } from '../../../core/theme';
import { pressedBySpace } from '../../../platform/spaceKey';
import { Text } from '../basics/Text';

interface Props {
  /** The label. */
  renderValue?: string;
  /** Names a radio button that has no label of its own: the first value of its entry. */
  name?: string;
  isSelected?: boolean;
  /** Read out as disabled; a press is reported all the same. */
  isLocked?: boolean;
  /**
   * Called for a press on a selected button too, so the parent can treat a second press as
   * clearing the choice.
   */
  selectValue(): void;
}

/** One radio button with its label. */
export function CustomRadio({ renderValue, name, isSelected = false, isLocked, selectValue }: Props) {
  return (
    <Pressable
      role="radio"
      aria-label={name}
      aria-checked={isSelected}
      aria-disabled={isLocked}
      onPress={selectValue}
      {...pressedBySpace(selectValue)}
      style={[styles.row, !renderValue && styles.alone]}
    >
      <View style={[styles.circle, isSelected && styles.selected, isLocked && styles.locked]}>
        {isSelected && <View style={styles.dot} />}
      </View>
      {renderValue ? <Text style={styles.label}>{renderValue}</Text> : null}
    </Pressable>
  );
}

export const RadioButton = CustomRadio;

/**
 * The radii are half the sizes, 12 of 24 and 6 of 12, which makes circle and dot round; change
 * them together.
 */
const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: spacing[3],
    maxWidth: '100%',
    minHeight: 44,
    minWidth: 44,
    paddingVertical: spacing[1],
  },
  alone: { justifyContent: 'center' },
  circle: {
    alignItems: 'center',
    backgroundColor: palette.white,
    borderColor: palette.checkboxGreyBorder,
    borderRadius: 12,
    borderWidth: 1.5,
    height: 24,
    justifyContent: 'center',
    width: 24,
  },
  selected: { borderColor: palette.PRIMARYBORDER },
  locked: { backgroundColor: palette.grey6, opacity: 0.6 },
  dot: { backgroundColor: palette.PRIMARYBORDER, borderRadius: 6, height: 12, width: 12 },
  label: { ...Specs.fontRegular, color: palette.darkBlack, flexShrink: 1, fontSize: FontSizes.fifTeen },
});
