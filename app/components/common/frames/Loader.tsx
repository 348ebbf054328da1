import { useEffect } from 'react';
import { ActivityIndicator, Platform, StyleSheet, View } from 'react-native';
import { palette } from '../../../core/theme';
import { holdBackButton } from '../../../platform/backButton';

/** The busy overlay: covers the screen, takes every touch and the back button while `loading`. */
export function Loader({ loading }: { loading: unknown }) {
  return loading ? <Busy /> : null;
}

function Busy() {
  useEffect(holdBackButton, []);
  return (
    <View role="progressbar" aria-label="Loading" style={styles.cover}>
      <View aria-hidden style={styles.card}>
        <ActivityIndicator size="large" color={palette.PRIMARY} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    // The overlay may stand inside a scrolling form: in the browser it still covers the whole window.
    ...Platform.select({ web: { position: 'fixed' as 'absolute' } }),
    alignItems: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.25)',
    justifyContent: 'center',
    zIndex: 100,
  },
  card: { backgroundColor: palette.white, borderRadius: 16, padding: 24 },
});
