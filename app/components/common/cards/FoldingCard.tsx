/*
 * Draws a card whose heading is a button and whose content exists only while the card is open. No
 * state is kept here: a press goes out through `onPress`, and the card folds or unfolds when the
 * parent passes another `isOpen`. That one flag drives the arrow, the expanded state told to
 * screen readers and the content, so the three agree.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Images } from '../../../assets/Images';
import { FontSizes, palette, Shadow, Specs, spacing } from '../../../core/theme';
import { Image } from '../basics/Image';
import { Text } from '../basics/Text';

interface Props {
  title: string;
  /** A line under the title. */
  detail?: string;
  isOpen: boolean;
  onPress(): void;
  children: ReactNode;
}

/** A card that shows its content while it is open. */
export function FoldingCard({ title, detail, isOpen, onPress, children }: Props) {
  // Closing unmounts `children`, so state held inside them is lost; what has to survive a fold
  // belongs in the parent.
  return (
    <View style={styles.card}>
      <View role="heading" aria-level={2}>
        <Pressable
          role="button"
          aria-expanded={isOpen}
          onPress={onPress}
          style={({ pressed }) => [styles.head, pressed && styles.pressed]}
        >
          <View style={styles.texts}>
            <Text style={styles.title}>{title}</Text>
            {detail && <Text style={styles.detail}>{detail}</Text>}
          </View>
          <Image
            source={isOpen ? Images.greenUpArrow : Images.dropdown}
            resizeMode="contain"
            style={styles.arrow}
          />
        </Pressable>
      </View>
      {isOpen && <View style={styles.content}>{children}</View>}
    </View>
  );
}

/**
 * `texts` may shrink, so a long title wraps instead of pushing the arrow out of the card.
 */
const styles = StyleSheet.create({
  card: {
    ...Shadow,
    backgroundColor: palette.white,
    borderRadius: 12,
    marginHorizontal: spacing[4],
    marginTop: spacing[3],
  },
  head: {
    alignItems: 'center',
    borderRadius: 12,
    flexDirection: 'row',
    gap: spacing[3],
    justifyContent: 'space-between',
    minHeight: 56,
    padding: spacing[4],
  },
  pressed: { backgroundColor: palette.disabled },
  texts: { flexShrink: 1, gap: spacing[1] },
  title: { ...Specs.fontBold, fontSize: FontSizes.fifTeen },
  detail: { ...Specs.fontRegular, color: palette.TEXT, fontSize: FontSizes.thirTeen },
  arrow: { height: 14, width: 14 },
  content: {
    borderTopColor: palette.borderGrey,
    borderTopWidth: 1,
    marginHorizontal: spacing[4],
    paddingVertical: spacing[4],
  },
});
