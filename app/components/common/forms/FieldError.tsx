import { useId } from 'react';
import { StyleSheet } from 'react-native';
import { FontSizes, palette, Specs, spacing } from '../../../core/theme';
import { Text } from '../basics/Text';

/** What is wrong with a field, for the line under it and for the control by which a screen reader knows of it. */
export function useFault(text: string | false | undefined) {
  const id = useId();
  // browsers and phones read different properties
  const control: object = text
    ? { 'aria-invalid': true, 'aria-describedby': id, accessibilityHint: text }
    : {};
  return { id, text, control };
}

export type Fault = ReturnType<typeof useFault>;

/** The red line under a field that lacks something. Without a text there is none. */
export function FieldError({ id, text }: Pick<Fault, 'id' | 'text'>) {
  return text ? (
    <Text id={id} style={styles.error}>
      {text}
    </Text>
  ) : null;
}

const styles = StyleSheet.create({
  error: { ...Specs.fontRegular, color: palette.errorRed, fontSize: FontSizes.twelve, marginTop: spacing[1] },
});
