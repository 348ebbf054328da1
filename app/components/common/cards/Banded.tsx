/*
 * Stacks a title on a grey band over its value, inside one thin border. The outer view is a group
 * named after the title, and a caller's style can override its looks.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { FontSizes, palette, Specs, spacing } from '../../../core/theme';
import { Text } from '../basics/Text';

interface Props {
  title: string;
  /**
   * Goes to the lower line untested, with no placeholder, so `BankDetails` puts in its own `_`.
   */
  value?: string | number;
  style?: StyleProp<ViewStyle>;
}

/** A value under a grey band with its title. */
export function Banded({ title, value, style }: Props) {
  return (
    <View role="group" aria-label={title} style={[styles.banded, style]}>
      <Text style={styles.band}>{title}</Text>
      <Text style={styles.value}>{value}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  banded: { borderColor: palette.borderGrey, borderWidth: 1 },
  band: {
    ...Specs.fontMedium,
    backgroundColor: palette.LIGHT,
    color: palette.TEXTLABEL,
    fontSize: FontSizes.twelve,
    paddingHorizontal: 6,
    paddingVertical: spacing[2],
  },
  value: {
    ...Specs.fontRegular,
    fontSize: FontSizes.thirTeen,
    paddingHorizontal: 6,
    paddingVertical: spacing[2],
  },
});
