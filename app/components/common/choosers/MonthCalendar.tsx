import dayjs from 'dayjs';
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { formatDay, toDay, today, toMonth, within } from '../../../core/dates';
import { FontSizes, palette, Specs } from '../../../core/theme';
import { Text } from '../basics/Text';
import { CalendarCell, CalendarPage } from './CalendarPage';
import { MonthChooser } from './MonthChooser';

interface Props {
  /** The marked day. The calendar opens on its month, or on the one nearest to today that has days on offer. */
  day: string;
  /** The first and the last day on offer. */
  minimum?: string;
  maximum?: string;
  onPress(day: string): void;
}

const WEEKDAYS = ['Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat', 'Sun'];

/** What the sheet of a calendar needs besides the days. */
const AROUND_DAYS = 172;

/** Six weeks fit the sheet also on a phone that lies on its side. */
function useDayHeight(): number {
  const { height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const room = height * 0.88 - bottom - AROUND_DAYS;
  return Math.min(44, Math.max(24, Math.floor(room / 6)));
}

/** The days of a month. The title opens a list of years, for dates that lie far away. */
export function MonthCalendar({ day, minimum = '', maximum = '', onPress }: Props) {
  const [month, setMonth] = useState(() => toMonth(day || within(today(), minimum, maximum)));
  const [isMonthOpen, setMonthOpen] = useState(false);
  const height = useDayHeight();
  if (isMonthOpen) {
    return (
      <MonthChooser
        startsWithYears
        month={month}
        minimum={toMonth(minimum)}
        maximum={toMonth(maximum)}
        onChoose={(chosen) => {
          setMonth(chosen);
          setMonthOpen(false);
        }}
      />
    );
  }
  const first = dayjs(month);
  return (
    <CalendarPage
      title={formatDay(month, 'MMMM YYYY')}
      unit="month"
      onTurn={(step) => setMonth(toMonth(first.add(step, 'month').toDate()))}
      onTitlePress={() => setMonthOpen(true)}
    >
      <View style={[styles.days, { minHeight: 26 + 6 * height }]}>
        {WEEKDAYS.map((weekday) => (
          <Text key={weekday} maxFontSizeMultiplier={1.5} style={[styles.blank, styles.weekday]}>
            {weekday}
          </Text>
        ))}
        {Array.from({ length: (first.day() + 6) % 7 }, (_, index) => (
          <View key={WEEKDAYS[index]} style={styles.blank} />
        ))}
        {Array.from({ length: first.daysInMonth() }, (_, index) => {
          const each = toDay(first.date(index + 1).toDate());
          return (
            <CalendarCell
              key={each}
              columns={7}
              height={height}
              name={formatDay(each, 'D MMMM YYYY')}
              text={String(index + 1)}
              isChosen={each === day}
              isCurrent={each === today()}
              disabled={each < minimum || (!!maximum && each > maximum)}
              onPress={() => onPress(each)}
            />
          );
        })}
      </View>
    </CalendarPage>
  );
}

const styles = StyleSheet.create({
  // high enough for six weeks, so that the arrows stay where they are from month to month
  days: { alignContent: 'flex-start', flexDirection: 'row', flexWrap: 'wrap' },
  blank: { width: '14.28%' },
  weekday: {
    ...Specs.fontMedium,
    color: palette.greyText,
    fontSize: FontSizes.twelve,
    paddingVertical: 4,
    textAlign: 'center',
  },
});
