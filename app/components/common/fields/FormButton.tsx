import { StyleSheet, View } from 'react-native';
import { Button } from '../basics/Button';
import type { FieldProps } from '../forms/fields';

type Props = FieldProps<'button'> & { onButtonClick?(): void };

/** A button among the fields of a form. A hidden one leaves its gap. */
export function FormButton({ placeholder, notVisible, editable, onPress, onButtonClick }: Props) {
  return (
    <View style={styles.gap}>
      {!notVisible && (
        <Button preset="outline" text={placeholder} disabled={editable} onPress={onPress ?? onButtonClick} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ gap: { marginVertical: 20 } });
