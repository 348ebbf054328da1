/*
 * Draws an outlined button with space above and below; a true editable means locked here as well,
 * so it disables the button.
 */
import { StyleSheet, View } from 'react-native';
import { Button } from '../basics/Button';
import type { FieldProps } from '../forms/fields';

/** A button among the fields of a form. */
export function FormButton({ placeholder, editable, onPress }: FieldProps<'button'>) {
  return (
    <View style={styles.gap}>
      <Button preset="outline" text={placeholder} disabled={editable} onPress={onPress} />
    </View>
  );
}

const styles = StyleSheet.create({ gap: { marginVertical: 20 } });
