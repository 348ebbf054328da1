/*
 * Shares a few flex styles and two thin wrappers around View, one for rows and one for React
 * Native's default column.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';

export const CommonStyles = StyleSheet.create({
  center: { alignItems: 'center', justifyContent: 'center' },
  flexOne: { flex: 1 },
  flexTwo: { flex: 2 },
  flexThree: { flex: 3 },
  flexFour: { flex: 4 },
  row: { alignSelf: 'stretch', flexDirection: 'row' },
});

/**
 * The caller's style comes last and can override the row's own.
 */
export function HorizontalLayout({ style, ...rest }: ViewProps) {
  return <View {...rest} style={[CommonStyles.row, style]} />;
}

export function VerticalLayout(props: ViewProps) {
  return <View {...props} />;
}
