/*
 * Provides the frame and the cells from which calendar pages are built. The page knows no dates:
 * arrows and swipes both end in `onTurn` with 1 or -1, and the parent answers with a new title and
 * new children. Cells likewise only show the state they are given and report a press.
 */
import { type ReactNode, useRef } from 'react';
import { PanResponder, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { Images } from '../../../assets/Images';
import { FontSizes, palette, Specs, spacing } from '../../../core/theme';
import { chosenState } from '../../../platform/chosen';
import { Image } from '../basics/Image';
import { Text } from '../basics/Text';

interface PageProps {
  title: string;
  /** What the arrows turn. */
  unit: 'month' | 'year';
  /** Moves on by 1, or back by -1. */
  onTurn(step: number): void;
  /**
   * Only told to screen readers; what unfolds is up to the parent, through `children`.
   */
  isTitleOpen?: boolean;
  onTitlePress(): void;
  children: ReactNode;
}

/** A page of a calendar: a title that folds out, between two arrows. A swipe turns the page too. */
export function CalendarPage({
  title,
  unit,
  onTurn,
  isTitleOpen = false,
  onTitlePress,
  children,
}: PageProps) {
  // The responder below is kept from the first render, and its handlers with it. Through this ref
  // they reach the latest `onTurn`; otherwise a swipe would go on calling the first one, with the
  // month or year it knew then.
  const turn = useRef(onTurn);
  turn.current = onTurn;
  const swipe = useRef(
    PanResponder.create({
      // Claims the touch on a move, not at its start, so taps still reach the cells. The move has
      // to be mostly sideways: 30 across and 10 down is claimed, as 30 > 20 on both counts, but 30
      // across and 16 down is not, as 30 < 32, and can scroll the page.
      onMoveShouldSetPanResponder: (_, { dx, dy }) => Math.abs(dx) > 20 && Math.abs(dx) > 2 * Math.abs(dy),
      // The finger's whole way decides the direction, not its length: -40 and -200 both turn one
      // page on.
      onPanResponderRelease: (_, { dx }) => turn.current(dx < 0 ? 1 : -1),
    }),
  ).current;
  return (
    <ScrollView bounces={false} keyboardShouldPersistTaps="handled" style={styles.scroll}>
      <View {...swipe.panHandlers}>
        <View style={styles.head}>
          <Pressable
            role="button"
            aria-label={`Previous ${unit}`}
            onPress={() => onTurn(-1)}
            style={styles.arrow}
          >
            <Image source={Images.leftArrow} style={styles.arrowImage} />
          </Pressable>
          <Pressable role="button" aria-expanded={isTitleOpen} onPress={onTitlePress} style={styles.title}>
            <Text style={styles.titleText}>{title}</Text>
            <Image source={Images.dropdown} style={styles.dropdown} />
          </Pressable>
          <Pressable role="button" aria-label={`Next ${unit}`} onPress={() => onTurn(1)} style={styles.arrow}>
            <Image source={Images.rightArrow} style={styles.arrowImage} />
          </Pressable>
        </View>
        {children}
      </View>
    </ScrollView>
  );
}

interface CellProps {
  /** The full name, where the text is short for it. */
  name?: string;
  text: string;
  /**
   * How many cells share a line; it sets the width of each.
   */
  columns: 3 | 4 | 7;
  isChosen?: boolean;
  isCurrent?: boolean;
  disabled?: boolean;
  /** At least; a fingertip when absent. */
  height?: number;
  onPress(): void;
}

/** A day, a month or a year to choose. */
export function CalendarCell({
  name,
  text,
  columns,
  isChosen,
  isCurrent,
  disabled,
  height = 44,
  onPress,
}: CellProps) {
  // The width is cut to two decimals, never rounded up: seven columns get 14.28 %, together 99.96
  // %. With 14.29 % they would take 100.03 %, and in a wrapping row the seventh day would fall to
  // the next line. The chosen styles come last, so they win over those for the current and the
  // disabled cell.
  return (
    <Pressable
      role="button"
      aria-label={name}
      {...chosenState(!!isChosen)}
      disabled={disabled}
      onPress={onPress}
      style={[styles.cell, { minHeight: height, width: `${Math.floor(10_000 / columns) / 100}%` }]}
    >
      <View style={[styles.mark, isCurrent && styles.current, isChosen && styles.chosen]}>
        <Text style={[styles.cellText, disabled && styles.disabledText, isChosen && styles.chosenText]}>
          {text}
        </Text>
      </View>
    </Pressable>
  );
}

/**
 * `mark` has a transparent border from the start, so that colouring it for the current cell does
 * not change the size.
 */
const styles = StyleSheet.create({
  scroll: { flexGrow: 0 },
  head: { alignItems: 'center', flexDirection: 'row', justifyContent: 'space-between' },
  arrow: { alignItems: 'center', height: 44, justifyContent: 'center', width: 44 },
  arrowImage: { height: 18, tintColor: palette.darkGreen, width: 18 },
  title: { alignItems: 'center', flexDirection: 'row', flexShrink: 1, gap: spacing[2], minHeight: 44 },
  titleText: { ...Specs.fontBold, flexShrink: 1, fontSize: FontSizes.sixTeen },
  dropdown: { height: 12, tintColor: palette.TEXT, width: 12 },
  cell: { padding: 2 },
  mark: {
    alignItems: 'center',
    borderColor: 'transparent',
    borderRadius: 10,
    borderWidth: 1,
    flexGrow: 1,
    justifyContent: 'center',
  },
  current: { borderColor: palette.PRIMARYBORDER },
  chosen: { backgroundColor: palette.darkGreen, borderColor: palette.darkGreen },
  cellText: { ...Specs.fontMedium, fontSize: FontSizes.fifTeen },
  disabledText: { color: palette.grey5 },
  chosenText: { color: palette.white },
});
