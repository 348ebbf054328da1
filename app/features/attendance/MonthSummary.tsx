import { StyleSheet, View } from 'react-native';
import { markColour } from '../../components/common/FullChart';
import { Text } from '../../components/common/Text';
import { strings } from '../../core/strings';
import { FontSizes, palette, Shadow, Specs, spacing } from '../../core/theme';
import type { AttendanceListModel } from '../../workflow/information/records';

interface Props {
  month: string;
  days: readonly AttendanceListModel[];
}

/** How a month went: its days counted by their marks. It stands on top of the list of days. */
export function MonthSummary({ month, days }: Props) {
  return (
    <>
      <View style={styles.card}>
        <Text role="heading" aria-level={2} style={styles.month}>
          {month}
        </Text>
        <View style={styles.marks}>
          {countMarks(days).map(({ mark, count, colour }) => (
            <View key={mark} style={[styles.mark, { borderLeftColor: colour }]}>
              <Text style={styles.count}>{count}</Text>
              <Text style={styles.name}>{mark}</Text>
            </View>
          ))}
        </View>
      </View>
      <View style={styles.head}>
        {[strings.Attendance.date, strings.Attendance.day, strings.Attendance.Status].map((title) => (
          <Text key={title} style={styles.title}>
            {title}
          </Text>
        ))}
      </View>
    </>
  );
}

const isWeekend = ({ day }: AttendanceListModel) => day === 'Saturday' || day === 'Sunday';

/** The marks of working days come first, the most frequent at the front. */
export function countMarks(days: readonly AttendanceListModel[]) {
  return [...new Set(days.map(({ type }) => type))]
    .map((mark) => {
      const marked = days.filter(({ type }) => type === mark);
      const isFree = marked.every(isWeekend);
      return { mark, count: marked.length, isFree, colour: isFree ? palette.grey5 : markColour(mark) };
    })
    .sort((one, other) => Number(one.isFree) - Number(other.isFree) || other.count - one.count);
}

const styles = StyleSheet.create({
  card: {
    ...Shadow,
    backgroundColor: palette.white,
    borderRadius: 12,
    margin: spacing[4],
    marginTop: spacing[2],
    padding: spacing[4],
  },
  month: { ...Specs.fontBold, fontSize: FontSizes.sevenTeen },
  marks: { columnGap: spacing[3], flexDirection: 'row', flexWrap: 'wrap', rowGap: spacing[3], marginTop: 12 },
  mark: { borderLeftWidth: 3, paddingLeft: spacing[2], width: '30%' },
  count: { ...Specs.fontBold, fontSize: FontSizes.twenty },
  name: { ...Specs.fontRegular, color: palette.TEXT, fontSize: FontSizes.thirTeen },
  head: {
    alignItems: 'center',
    borderBottomColor: palette.BORDER,
    borderBottomWidth: 1,
    flexDirection: 'row',
    minHeight: 40,
  },
  title: { ...Specs.fontSemibold, flex: 1, fontSize: FontSizes.thirTeen, textAlign: 'center' },
});
