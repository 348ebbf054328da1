/*
 * Draws a person as a pressable row with an icon, two lines of text and a tick when chosen. It
 * keeps no state: a press is only reported, and the tick moves once the caller passes a new
 * isChosen.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { Images } from '../../../assets/Images';
import { FontSizes, palette, Specs, spacing } from '../../../core/theme';
import { pressedBySpace } from '../../../platform/spaceKey';
import { Image } from '../basics/Image';
import { Text } from '../basics/Text';

interface Props {
  name: string;
  /** The line under the name. */
  detail: string;
  isChosen: boolean;
  onPress(): void;
}

/** One line of a finder's list. At most one of them is chosen. */
export function PersonCard({ name, detail, isChosen, onPress }: Props) {
  // The tick is just a picture, so aria-checked is what tells a screen reader which row is chosen.
  return (
    <Pressable
      role="radio"
      aria-checked={isChosen}
      onPress={onPress}
      {...pressedBySpace(onPress)}
      style={styles.card}
    >
      <Image source={Images.darkUser} style={styles.user} />
      <View style={styles.texts}>
        <Text style={styles.name}>{name}</Text>
        <Text style={styles.detail}>{detail}</Text>
      </View>
      {isChosen && <Image source={Images.tick} style={styles.tick} />}
    </Pressable>
  );
}

/**
 * The card has a minimum height instead of a fixed one, so large text can stretch it; flex on the
 * texts pushes the tick to the far edge.
 */
const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    borderBottomColor: palette.borderGrey,
    borderBottomWidth: 1,
    flexDirection: 'row',
    gap: spacing[3],
    minHeight: 70,
    paddingVertical: spacing[2],
  },
  user: { height: 24, tintColor: palette.TEXT, width: 24 },
  texts: { flex: 1, gap: 2 },
  name: { ...Specs.fontSemibold, color: palette.darkBlack, fontSize: FontSizes.fifTeen },
  detail: { ...Specs.fontRegular, color: palette.TEXT, fontSize: FontSizes.thirTeen },
  tick: { height: 20, tintColor: palette.PRIMARY, width: 20 },
});
