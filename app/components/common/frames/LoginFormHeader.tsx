/*
 * Shows a centred heading of level 1 for a form, in a row that the caller can restyle.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { FontSizes, palette, Specs } from '../../../core/theme';
import { Text } from '../basics/Text';

interface Props {
  text: string;
  containerStyle?: StyleProp<ViewStyle>;
}

/** The heading of a sign-in form. */
export function LoginFormHeader({ text, containerStyle }: Props) {
  return (
    <View style={[styles.row, containerStyle]}>
      <Text role="heading" aria-level={1} style={styles.text}>
        {text}
      </Text>
    </View>
  );
}

/**
 * The text may shrink, so a long heading wraps inside the row. The caller's containerStyle comes
 * after row and wins where both set a value.
 */
const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', justifyContent: 'center', minHeight: 50 },
  text: {
    ...Specs.fontBold,
    color: palette.DARKTEXTCOLOR,
    flexShrink: 1,
    fontSize: FontSizes.twenty,
    textAlign: 'center',
  },
});
