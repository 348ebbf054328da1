/*
 * Draws the pair of buttons that ends a form and hands each press to its own callback.
 */
import { StyleSheet, View } from 'react-native';
import { spacing } from '../../core/theme';
import { Button } from './Button';

interface Props {
  firstButton?: string;
  secondButton?: string;
  firstButtonClick(): void;
  secondButtonClick(): void;
  /**
   * Reaches the second button only, so the user can still leave while the form cannot be sent.
   */
  disabled?: boolean;
}

/** Two equal buttons side by side: the way out, and the way on. */
export function FormFooterButton({
  firstButton = 'Cancel',
  secondButton = 'Submit',
  firstButtonClick,
  secondButtonClick,
  disabled,
}: Props) {
  return (
    <View style={styles.row}>
      <Button preset="cancel" text={firstButton} onPress={firstButtonClick} style={styles.half} />
      <Button
        preset="action"
        text={secondButton}
        onPress={secondButtonClick}
        disabled={disabled}
        style={styles.half}
      />
    </View>
  );
}

/**
 * With `flex: 1` on both, a longer text does not make its button wider than the other.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing[3], paddingTop: spacing[4] },
  half: { flex: 1 },
});
