/*
 * Draws a greeting from the part of the name before the first space, or nothing when that part is
 * empty.
 */
import { StyleSheet } from 'react-native';
import { Text } from '../../components/common/basics/Text';
import { FontSizes, palette, Specs } from '../../core/theme';

/** Greets an employee by the first name. */
export function Welcome({ name = '' }: { name?: string }) {
  // 'ASHA VERMA' gives 'ASHA'. An empty name splits into one empty string, so no greeting without
  // a name is drawn.
  const firstName = name.split(' ')[0];
  return firstName ? <Text style={styles.text}>{`Welcome ${firstName} !`}</Text> : null;
}

const styles = StyleSheet.create({
  text: { ...Specs.fontMedium, color: palette.TEXT, fontSize: FontSizes.sixTeen, textAlign: 'center' },
});
