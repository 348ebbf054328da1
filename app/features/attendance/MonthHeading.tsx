import { StyleSheet, View } from 'react-native';
import { Text } from '../../components/common/basics/Text';
import { strings } from '../../core/strings';
import { FontSizes, palette, Specs, spacing } from '../../core/theme';

const COLUMNS = [strings.Attendance.date, strings.Attendance.day, strings.Attendance.Status];

/** Names the month whose days follow, and their columns. */
export const MonthHeading = ({ month }: { month: string }) => (
  <>
    <Text role="heading" aria-level={2} style={styles.month}>
      {month}
    </Text>
    <View style={styles.columns}>
      {COLUMNS.map((title) => (
        <Text key={title} style={styles.title}>
          {title}
        </Text>
      ))}
    </View>
  </>
);

const styles = StyleSheet.create({
  month: { ...Specs.fontBold, fontSize: FontSizes.sevenTeen, padding: spacing[4], paddingBottom: spacing[2] },
  columns: {
    alignItems: 'center',
    borderBottomColor: palette.BORDER,
    borderBottomWidth: 1,
    flexDirection: 'row',
    minHeight: 40,
  },
  title: { ...Specs.fontSemibold, flex: 1, fontSize: FontSizes.thirTeen, textAlign: 'center' },
});
