/*
 * Draws two lines of text and keeps no state; the caller's style reaches the outer View alone, so
 * font and colour stay the same wherever it stands.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { FontSizes, palette, Specs } from '../../../core/theme';
import { Text } from '../basics/Text';

interface Props {
  title: string;
  des: string;
  style?: StyleProp<ViewStyle>;
}

/** A small title over a large description. */
export function TitleComponent({ title, des, style }: Props) {
  // Only the title has the heading role; the larger text below it is plain text.
  return (
    <View style={style}>
      <Text role="heading" aria-level={1} style={styles.title}>
        {title}
      </Text>
      <Text style={styles.description}>{des}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  title: { ...Specs.fontMedium, color: palette.darkGreen, fontSize: FontSizes.twelve },
  description: { ...Specs.fontMedium, fontSize: FontSizes.twentyTwo },
});
