import { StyleSheet } from 'react-native';
import { FontSizes, palette, Specs, spacing } from '../../../core/theme';
import { Text } from '../basics/Text';

/** The red line under a field that lacks something. Without a text there is none. */
export function FieldError({ text }: { text: string | false | undefined }) {
  return text ? <Text style={styles.error}>{text}</Text> : null;
}

const styles = StyleSheet.create({
  error: { ...Specs.fontRegular, color: palette.errorRed, fontSize: FontSizes.twelve, marginTop: spacing[1] },
});
