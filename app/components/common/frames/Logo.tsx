/*
 * Draws the logo picture above the name, with styles that the caller can adjust for each of the
 * two.
 */
import { type ImageStyle, type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { LogoPicture } from '../../../assets/Images';
import { FontSizes, palette, Specs } from '../../../core/theme';
import { Image } from '../basics/Image';
import { Text } from '../basics/Text';

interface Props {
  /** The text "false" leaves out the picture. */
  img?: string;
  /**
   * Applied after the default of 140 by 140, so a height or width given here replaces it.
   */
  imageStyle?: StyleProp<ImageStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** The organisation's logo over its name. */
export function Logo({ img, imageStyle, textStyle }: Props) {
  return (
    <View style={styles.column}>
      {img !== 'false' && (
        <Image source={LogoPicture} resizeMode="contain" style={[styles.picture, imageStyle]} />
      )}
      <Text style={[styles.name, textStyle]}>Quorbel</Text>
    </View>
  );
}

/**
 * The space between picture and name belongs to the name, so it remains when the picture is left
 * out.
 */
const styles = StyleSheet.create({
  column: { alignItems: 'center' },
  picture: { height: 140, width: 140 },
  name: { ...Specs.fontBold, color: palette.darkGreen, fontSize: FontSizes.twenty, marginTop: 10 },
});
