/*
 * Shows the general failure message over a button that hands the retry to the caller. It keeps no
 * state, so the caller starts the new attempt and decides when this gives way to the content.
 */
import { StyleSheet, View } from 'react-native';
import { GENERIC_FAILURE } from '../../../core/answers';
import { Specs, spacing } from '../../../core/theme';
import { Button } from '../basics/Button';
import { Text } from '../basics/Text';

/** Stands in place of what a screen could not load. */
export function LoadFailed({ onRetry }: { onRetry(): void }) {
  return (
    <View style={styles.place}>
      <Text style={styles.text}>{GENERIC_FAILURE}</Text>
      <Button preset="outline" text="Try again" onPress={onRetry} />
    </View>
  );
}

const styles = StyleSheet.create({
  place: { alignItems: 'center', gap: spacing[4], padding: spacing[5] },
  text: { ...Specs.fontRegular, textAlign: 'center' },
});
