/*
 * Draws one pressable row in which the text takes all the free width and so pushes the picture to
 * the end. The caller's styles are laid over the button's own, and the order in each style list
 * decides which of them wins.
 */
import {
  type ImageSourcePropType,
  type ImageStyle,
  Pressable,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { Image } from '../../components/common/basics/Image';
import { Text } from '../../components/common/basics/Text';
import { FontSizes, palette, Specs, spacing } from '../../core/theme';

interface Props {
  text: string;
  textColor?: string;
  /**
   * Comes after textColor, so a colour given here wins over it.
   */
  textStyle?: StyleProp<TextStyle>;
  /**
   * Can change anything in the row, but while the button is pressed its opacity is 0.8 whatever
   * stands here.
   */
  style?: StyleProp<ViewStyle>;
  /**
   * Without it no picture is drawn, and imageStyle and tintColor have no effect.
   */
  img?: ImageSourcePropType;
  imageStyle?: StyleProp<ImageStyle>;
  tintColor?: string;
  onPress(): void;
}

/** A wide button with a picture, usually an arrow, at its end. */
export function ArrowButton({
  text,
  textColor = palette.white,
  textStyle,
  style,
  img,
  imageStyle,
  tintColor,
  onPress,
}: Props) {
  return (
    <Pressable
      role="button"
      onPress={onPress}
      style={({ pressed }) => [styles.row, style, pressed && styles.pressed]}
    >
      <Text style={[styles.text, { color: textColor }, textStyle]}>{text}</Text>
      {img && <Image source={img} style={[styles.picture, { tintColor }, imageStyle]} />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    backgroundColor: palette.darkGreen,
    borderRadius: 12,
    flexDirection: 'row',
    gap: spacing[3],
    minHeight: 60,
    paddingHorizontal: spacing[5],
    paddingVertical: spacing[3],
  },
  text: { ...Specs.fontSemibold, flex: 1, fontSize: FontSizes.sixTeen },
  picture: { height: 22, width: 22 },
  pressed: { opacity: 0.8 },
});
