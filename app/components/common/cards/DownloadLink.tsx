/*
 * Draws a centred button of a download icon and an underlined text. It fetches nothing itself: the
 * press goes straight to the caller's `onPress`, and nothing blocks a second press while the first
 * is still at work.
 */
import { Pressable, StyleSheet } from 'react-native';
import { Images } from '../../../assets/Images';
import { FontSizes, palette, Specs, spacing } from '../../../core/theme';
import { Image } from '../basics/Image';
import { Text } from '../basics/Text';

/** The link at the end of a card that brings its document to the phone. */
export function DownloadLink({ text, onPress }: { text: string; onPress(): void }) {
  return (
    <Pressable
      role="button"
      onPress={onPress}
      style={({ pressed }) => [styles.link, pressed && styles.pressed]}
    >
      <Image source={Images.download} resizeMode="contain" style={styles.icon} />
      <Text style={styles.text}>{text}</Text>
    </Pressable>
  );
}

/**
 * The link is at least 44 high for the finger. `flexShrink` lets a long text wrap beside the icon
 * rather than run out of the row.
 */
const styles = StyleSheet.create({
  link: {
    alignItems: 'center',
    alignSelf: 'center',
    flexDirection: 'row',
    gap: spacing[2],
    minHeight: 44,
    paddingHorizontal: spacing[2],
  },
  pressed: { opacity: 0.6 },
  icon: { height: 18, tintColor: palette.darkGreen, width: 18 },
  text: {
    ...Specs.fontMedium,
    color: palette.darkGreen,
    flexShrink: 1,
    fontSize: FontSizes.fourTeen,
    textDecorationLine: 'underline',
  },
});
