/*
 * Draws the title row of a screen, with an optional back button and title at the left and an
 * optional text, icon and help button at the right. ListHeader handles the left side and the help
 * button itself and hands its remaining props to RightEnd, which draws a pressable link, plain
 * text or nothing. On both sides a text of blanks counts as no text.
 */
import {
  type ImageSourcePropType,
  Pressable,
  StyleSheet,
  type TextStyle,
  useWindowDimensions,
  View,
} from 'react-native';
import { Images } from '../../../assets/Images';
import { FontSizes, palette, Specs, spacing } from '../../../core/theme';
import { Image } from '../basics/Image';
import { Text } from '../basics/Text';

export interface ListHeaderProps {
  leftImage?: ImageSourcePropType;
  onLeftImagePress?(): void;
  /** The screen's title. */
  leftText?: string;
  /**
   * Enough by itself to show the right end, even without a text.
   */
  rightImage?: ImageSourcePropType;
  rightText?: string;
  /** Without it the right end is plain text. */
  onFilterPress?(): void;
  /** A filter holds: its icon tells. */
  isFiltered?: boolean;
  /**
   * Matters only together with onFilterPress: the link stays in place, dimmed, and ignores
   * presses.
   */
  touchDisable?: boolean;
  textDecoration?: TextStyle['textDecorationLine'];
  /**
   * Colours the text but not the icon; isFiltered colours both and adds a red dot.
   */
  isColorGreen?: boolean;
  /** Leaves out the right end. */
  filterByDisable?: boolean;
  onHelp?(): void;
}

/** The title row of a screen: the way back, the title, and a link or a request's id at the right. */
export function ListHeader({
  leftImage,
  onLeftImagePress,
  leftText,
  filterByDisable,
  onHelp,
  ...right
}: ListHeaderProps) {
  const { width, fontScale } = useWindowDimensions();
  // Measures the width in units of the user's text size. A window of 390 counts as 390 at a scale
  // of 1, but as 300 at a scale of 1.3, and then the title gets the smaller font.
  const isNarrow = width / fontScale < 350;
  return (
    <View style={styles.row}>
      <View style={styles.left}>
        {leftImage && (
          <Pressable role="button" aria-label="Back" onPress={onLeftImagePress} style={styles.back}>
            <Image source={leftImage} resizeMode="contain" style={styles.backImage} />
          </Pressable>
        )}
        {leftText?.trim() ? (
          <Text role="heading" aria-level={1} style={[styles.title, isNarrow && styles.smallTitle]}>
            {leftText}
          </Text>
        ) : null}
      </View>
      <View style={styles.right}>
        {!filterByDisable && <RightEnd {...right} />}
        {onHelp && (
          <Pressable role="button" aria-label="Help" onPress={onHelp} style={styles.help}>
            <Image source={Images.help} resizeMode="contain" style={styles.helpImage} />
          </Pressable>
        )}
      </View>
    </View>
  );
}

function RightEnd({
  rightImage,
  rightText,
  onFilterPress,
  touchDisable,
  textDecoration,
  isColorGreen,
  isFiltered,
}: ListHeaderProps) {
  // Returning null here also avoids an empty link of 44 points in height that could still be
  // pressed.
  if (!rightText?.trim() && !rightImage) return null;
  // Built once, so that the plain and the pressable form show the same thing.
  const content = (
    <>
      {rightImage && (
        <Image
          source={rightImage}
          resizeMode="contain"
          style={[styles.rightImage, isFiltered && styles.greenImage]}
        />
      )}
      {isFiltered && <View style={styles.mark} />}
      <Text
        style={[
          styles.rightText,
          { textDecorationLine: textDecoration },
          (isColorGreen || isFiltered) && styles.green,
        ]}
      >
        {rightText?.trim()}
      </Text>
    </>
  );
  // A plain view has no button role, so a screen reader does not offer a press that would do
  // nothing.
  if (!onFilterPress) return <View style={styles.link}>{content}</View>;
  return (
    <Pressable
      role="button"
      disabled={touchDisable}
      onPress={onFilterPress}
      style={({ pressed }) => [styles.link, (pressed || touchDisable) && styles.dimmed]}
    >
      {content}
    </Pressable>
  );
}

/**
 * The negative margins undo the space around the pictures inside their 44 point touch areas: back
 * has (44 - 20) / 2 = 12 and help (44 - 24) / 2 = 10, so the pictures line up with the row's
 * padding. The mark is placed from the corner of the link, not of the icon: in a link 44 high the
 * icon starts at 14, so a dot at left 11 and top 12 sits on its upper right corner. A change to
 * one of these sizes needs the matching offset changed too.
 */
const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    columnGap: spacing[3],
    flexDirection: 'row',
    minHeight: 52,
    paddingHorizontal: spacing[4],
    paddingVertical: spacing[1],
  },
  left: { alignItems: 'center', flex: 1, flexDirection: 'row' },
  back: { alignItems: 'center', height: 44, justifyContent: 'center', marginLeft: -12, width: 44 },
  backImage: { height: 20, tintColor: palette.darkBlack, width: 20 },
  title: {
    ...Specs.fontBold,
    color: palette.darkBlack,
    flexShrink: 1,
    fontSize: FontSizes.sevenTeen,
    paddingVertical: spacing[1],
  },
  smallTitle: { fontSize: FontSizes.fifTeen },
  right: { alignItems: 'center', flexDirection: 'row', gap: 6, maxWidth: '50%' },
  link: { alignItems: 'center', flexDirection: 'row', flexShrink: 1, gap: 6, minHeight: 44 },
  rightImage: { height: 16, tintColor: palette.TEXT, width: 16 },
  rightText: { ...Specs.fontMedium, color: palette.TEXT, flexShrink: 1, fontSize: FontSizes.fourTeen },
  help: { alignItems: 'center', height: 44, justifyContent: 'center', marginRight: -10, width: 44 },
  helpImage: { height: 24, tintColor: palette.darkGreen, width: 24 },
  green: { color: palette.darkGreen },
  greenImage: { tintColor: palette.darkGreen },
  mark: {
    backgroundColor: palette.errorRed,
    borderRadius: 4,
    height: 8,
    left: 11,
    position: 'absolute',
    top: 12,
    width: 8,
  },
  dimmed: { opacity: 0.5 },
});
