/*
 * Draws a title under a thin line, marked as a level 2 heading so that screen readers can tell it
 * from plain text.
 */
import { StyleSheet, View } from 'react-native';
import { FontSizes, palette, Specs, spacing } from '../../../core/theme';
import { Text } from '../basics/Text';

/** Begins a section of a long form. */
export const SectionTitle = ({ title }: { title: string }) => (
  <View style={styles.line}>
    <Text role="heading" aria-level={2} style={styles.title}>
      {title}
    </Text>
  </View>
);

/**
 * The border belongs to the wrapper, whose margin and padding keep space on both sides of it.
 */
const styles = StyleSheet.create({
  line: {
    borderTopColor: palette.borderHeader,
    borderTopWidth: 1,
    marginTop: spacing[5],
    paddingTop: spacing[4],
  },
  title: { ...Specs.fontSemibold, color: palette.darkBlack, fontSize: FontSizes.sixTeen },
});
