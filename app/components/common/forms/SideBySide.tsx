import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { spacing } from '../../../core/theme';

/** Two fields in one row, or one below the other where there is no room for both. */
export function SideBySide({ children }: { children: [ReactNode, ReactNode] }) {
  const { fontScale } = useWindowDimensions();
  const half = [styles.half, { minWidth: 132 * fontScale }];
  return (
    <View style={styles.row}>
      <View style={half}>{children[0]}</View>
      <View style={half}>{children[1]}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { columnGap: spacing[3], flexDirection: 'row', flexWrap: 'wrap' },
  half: { flexBasis: 0, flexGrow: 1, maxWidth: '100%' },
});
