/*
 * Draws a titled card whose head is a button and whose body is there while isOpen is true. The
 * card keeps no state of its own: the parent holds isOpen and changes it when onPress reports a
 * press. That lets a parent tie several cards together, so that opening one closes another.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Images } from '../../assets/Images';
import { Image } from '../../components/common/basics/Image';
import { Text } from '../../components/common/basics/Text';
import { FontSizes, palette, Shadow, Specs, spacing } from '../../core/theme';

interface Props {
  title: string;
  isOpen: boolean;
  /**
   * Reports the press and changes nothing here: with a parent that ignores it the card stays as it
   * is.
   */
  onPress(): void;
  /**
   * Taken out of the tree when the card closes, so state held inside the content is lost by the
   * next opening.
   */
  children: ReactNode;
}

/** A card that shows its content while it is open. */
export function FoldingCard({ title, isOpen, onPress, children }: Props) {
  return (
    <View style={styles.card}>
      <View role="heading" aria-level={2}>
        <Pressable
          role="button"
          aria-expanded={isOpen}
          onPress={onPress}
          style={({ pressed }) => [styles.head, pressed && styles.pressed]}
        >
          <Text style={styles.title}>{title}</Text>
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

const styles = StyleSheet.create({
  card: {
    ...Shadow,
    backgroundColor: palette.white,
    borderRadius: 12,
    marginBottom: spacing[3],
    marginHorizontal: spacing[4],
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
  title: { ...Specs.fontBold, flexShrink: 1, fontSize: FontSizes.fifTeen },
  arrow: { height: 14, width: 14 },
  content: {
    borderTopColor: palette.borderGrey,
    borderTopWidth: 1,
    marginHorizontal: spacing[4],
    paddingVertical: spacing[4],
  },
});
