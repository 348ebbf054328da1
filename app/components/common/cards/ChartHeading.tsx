/*
 * Writes a bold title and below it a row of column names over a thin line. The title is a
 * second-level heading for screen readers, and the names share the width equally.
 */
import { StyleSheet, View } from 'react-native';
import { FontSizes, palette, Specs, spacing } from '../../../core/theme';
import { Text } from '../basics/Text';

interface Props {
  title: string;
  /**
   * Each name is also its React key, so two columns of one heading must not have the same name.
   */
  columns: string[];
}

/** Names the days that follow as a `FullChart` each, and their columns. */
export const ChartHeading = ({ title, columns }: Props) => (
  <>
    <Text role="heading" aria-level={2} style={styles.title}>
      {title}
    </Text>
    <View style={styles.columns}>
      {columns.map((column) => (
        <Text key={column} style={styles.column}>
          {column}
        </Text>
      ))}
    </View>
  </>
);

const styles = StyleSheet.create({
  title: { ...Specs.fontBold, fontSize: FontSizes.sevenTeen, padding: spacing[4], paddingBottom: spacing[2] },
  columns: {
    alignItems: 'center',
    borderBottomColor: palette.lighterGrey,
    borderBottomWidth: 1,
    flexDirection: 'row',
    minHeight: 40,
  },
  column: { ...Specs.fontSemibold, flex: 1, fontSize: FontSizes.thirTeen, textAlign: 'center' },
});
