import { ActivityIndicator, StyleSheet } from 'react-native';
import { palette, spacing } from '../../../core/theme';

/** Stands where something is on its way, while all else can be used. */
export function Spinner() {
  return <ActivityIndicator aria-label="Loading more" color={palette.darkGreen} style={styles.spinner} />;
}

const styles = StyleSheet.create({ spinner: { padding: spacing[4] } });
