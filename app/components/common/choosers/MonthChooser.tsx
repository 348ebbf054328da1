/*
 * Shows the twelve months of one year as cells and reports the pressed one by its first day. The
 * year in view is the component's own state: the arrows step it, and the title swaps the months
 * for a list of years. Choosing a year there only changes the view and brings the months back; the
 * caller hears nothing until a month is pressed. Months are compared as texts, so the bounds must
 * have the same YYYY-MM-01 form.
 */
import dayjs from 'dayjs';
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { formatDay, today, toMonth, within } from '../../../core/dates';
import { CalendarCell, CalendarPage } from './CalendarPage';

interface Props {
  /** The marked month, by its first day. */
  month?: string;
  /** Opens on this month while none is marked. */
  opensOn?: string;
  /** The first and the last month on offer. */
  minimum?: string;
  maximum?: string;
  /** Opens with the list of years. */
  startsWithYears?: boolean;
  onChoose(month: string): void;
}

/** The months of a year. The title opens a list of years. */
export function MonthChooser({
  month,
  opensOn,
  minimum = '',
  maximum = '',
  startsWithYears,
  onChoose,
}: Props) {
  // Worked out at mount only, so a month passed in later does not move the view. Empty texts fall
  // through to the next choice; "2024-05-01" gives 2024.
  const [year, setYear] = useState(() =>
    Number((month || opensOn || within(today(), minimum, maximum)).slice(0, 4)),
  );
  const { fontScale } = useWindowDimensions();
  const [isListOpen, setListOpen] = useState(!!startsWithYears);
  return (
    <CalendarPage
      title={String(year)}
      unit="year"
      onTurn={(step) => setYear(year + step)}
      isTitleOpen={isListOpen}
      onTitlePress={() => setListOpen(!isListOpen)}
    >
      {isListOpen ? (
        <Years
          year={year}
          first={Number(minimum.slice(0, 4)) || 1900}
          last={Number(maximum.slice(0, 4)) || dayjs().year() + 25}
          onChoose={(chosen) => {
            setYear(chosen);
            setListOpen(false);
          }}
        />
      ) : (
        <View style={styles.grid}>
          {Array.from({ length: 12 }, (_, index) => {
            // The padding makes text order the order of time: index 4 of 2024 gives "2024-05-01",
            // which sorts before "2024-10-01".
            const first = `${year}-${String(index + 1).padStart(2, '0')}-01`;
            return (
              <CalendarCell
                key={first}
                columns={3}
                name={formatDay(first, 'MMMM YYYY')}
                text={formatDay(first, fontScale > 1.1 ? 'MMM' : 'MMMM')}
                isChosen={first === month}
                isCurrent={first === toMonth(today())}
                disabled={first < minimum || (!!maximum && first > maximum)}
                onPress={() => onChoose(first)}
              />
            );
          })}
        </View>
      )}
    </CalendarPage>
  );
}

interface YearsProps {
  year: number;
  first: number;
  last: number;
  onChoose(year: number): void;
}

function Years({ year, first, last, onChoose }: YearsProps) {
  const list = useRef<ScrollView>(null);
  // The arrows can take the year outside the range on offer, so the list is stretched to hold it:
  // with first 2000 and year 1995 it starts at 1995.
  const start = Math.min(first, year);
  const count = Math.max(last, year) - start + 1;
  return (
    <ScrollView
      ref={list}
      nestedScrollEnabled
      style={styles.years}
      onContentSizeChange={(_, height) => {
        // The height of a row is known only after layout, hence the work at this point. For 1990
        // to 2029 there are 10 rows; 2010 stands in row 5 counted from 0, so the list scrolls by 3
        // rows and leaves two above it.
        const row = height / Math.ceil(count / 4);
        list.current?.scrollTo({ y: row * (Math.floor((year - start) / 4) - 2), animated: false });
      }}
    >
      <View style={styles.grid}>
        {Array.from({ length: count }, (_, index) => start + index).map((each) => (
          <CalendarCell
            key={each}
            columns={4}
            text={String(each)}
            isChosen={each === year}
            onPress={() => onChoose(each)}
          />
        ))}
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  years: { height: 264 },
});
