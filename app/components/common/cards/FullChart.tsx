/*
 * Draws one day as a row of three equal columns and keeps, for each row, whether its dialog is
 * open. A press on the third column opens the dialog, which repeats the type in full and adds the
 * times and the shift for a day marked 'Present'. On the attendance screen the mark is coloured,
 * and weekends are greyed over that colour.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { FontSizes, palette, Specs, spacing } from '../../../core/theme';
import { Text } from '../basics/Text';
import { Dialog } from '../frames/Dialog';

interface Props {
  date: string;
  /** The weekday's English name. */
  day: string;
  /** The day's attendance mark, or the holiday's title. */
  type: string;
  /** Gives the marks their colours. */
  isAttendanceScreen?: boolean;
  /**
   * The times, the hours and the shift are read only in the dialog, and only when `type` is
   * exactly 'Present'.
   */
  inTime?: string;
  outTime?: string;
  totalHours?: string;
  shiftTitle?: string;
}

/** One day of a list: date, weekday and type. A tap on the type tells more. */
export function FullChart({
  date,
  day,
  type,
  isAttendanceScreen,
  inTime,
  outTime,
  totalHours,
  shiftTitle,
}: Props) {
  const [isOpen, setIsOpen] = useState(false);
  // The names are compared as they are, so a short form such as 'Sat' would not count as a
  // weekend. Elsewhere than on the attendance screen Saturday looks like any other day.
  const isWeekend = isAttendanceScreen && (day === 'Saturday' || day === 'Sunday');
  // Stands last in each style array and so wins: a Saturday marked 'Present' is grey, not green.
  const grey = isWeekend && styles.weekendText;
  return (
    <View style={[styles.row, isWeekend && styles.weekend]}>
      <View style={styles.column}>
        <Text style={[styles.date, grey]}>{date}</Text>
      </View>
      <View style={[styles.column, styles.divided]}>
        <Text style={[styles.day, grey]}>{day}</Text>
      </View>
      <Pressable
        role="button"
        onPress={() => setIsOpen(true)}
        style={({ pressed }) => [styles.column, styles.divided, pressed && styles.pressed]}
      >
        <Text style={[styles.type, isAttendanceScreen && { color: markColour(type) }, grey]}>{type}</Text>
      </Pressable>
      <Dialog isVisible={isOpen} title="Description" onClose={() => setIsOpen(false)}>
        <Text style={styles.detail}>{type}</Text>
        {type === 'Present' && (
          <>
            <Text style={styles.detail}>In Time : {inTime}</Text>
            <Text style={styles.detail}>Out Time : {outTime}</Text>
            <Text style={styles.detail}>Total Hours : {totalHours}</Text>
            <Text style={styles.detail}>Shift : {shiftTitle}</Text>
          </>
        )}
      </Dialog>
    </View>
  );
}

/**
 * What is neither of the two marks falls to red, so a new mark that should be green has to be
 * added here.
 */
function markColour(mark: string): string {
  return mark === 'Present' || mark === 'On Leave' ? palette.darkGreen : palette.mediumRed;
}

const styles = StyleSheet.create({
  row: {
    backgroundColor: palette.white,
    borderBottomColor: palette.borderGrey,
    borderBottomWidth: 1,
    flexDirection: 'row',
    minHeight: 48,
  },
  weekend: { backgroundColor: palette.LIGHT },
  column: { flex: 1, justifyContent: 'center', paddingHorizontal: spacing[1], paddingVertical: spacing[2] },
  divided: { borderLeftColor: palette.borderGrey, borderLeftWidth: 1 },
  pressed: { backgroundColor: palette.offWhite },
  date: { ...Specs.fontMedium, color: palette.darkBlack, fontSize: FontSizes.thirTeen, textAlign: 'center' },
  day: { ...Specs.fontRegular, color: palette.TEXT, fontSize: FontSizes.thirTeen, textAlign: 'center' },
  type: { ...Specs.fontMedium, fontSize: FontSizes.thirTeen, textAlign: 'center' },
  weekendText: { color: palette.lightGrey },
  detail: { ...Specs.fontRegular, fontSize: FontSizes.fifTeen, marginTop: spacing[2] },
});
