/*
 * Draws a cancel button and an action button in one wrapping row. `disabled` reaches the second
 * button alone, so the first can still be pressed.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { spacing } from '../../../core/theme';
import { Button } from '../basics/Button';

interface Props {
  firstButton?: string;
  secondButton?: string;
  firstButtonClick(): void;
  secondButtonClick(): void;
  disabled?: boolean;
}

/** Two equal buttons side by side, or stacked where the text is large: the way out, and the way on. */
export function FormFooterButton({
  firstButton = 'Cancel',
  secondButton = 'Submit',
  firstButtonClick,
  secondButtonClick,
  disabled,
}: Props) {
  const { fontScale } = useWindowDimensions();
  // The minimum grows with the system's text size: 108 at scale 1, 162 at 1.5. Two halves of 162
  // and the gap need more than 324, and a narrower row wraps them onto two lines.
  const half = [styles.half, { minWidth: 108 * fontScale }];
  return (
    <View style={styles.row}>
      <Button preset="cancel" text={firstButton} onPress={firstButtonClick} style={half} />
      <Button
        preset="action"
        text={secondButton}
        onPress={secondButtonClick}
        disabled={disabled}
        style={half}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing[3], paddingTop: spacing[5] },
  half: { flexBasis: 0, flexGrow: 1, maxWidth: '100%' },
});
