/*
 * Writes the first and last day of a leave as one line of text.
 */
import { StyleSheet } from 'react-native';
import { Text } from '../../components/common/basics/Text';
import { dateFormat } from '../../core/dates';
import { FontSizes, palette, Specs, spacing } from '../../core/theme';
import type { RequestRow } from '../../workflow/requests/rows';
import { entryOf } from './lists';

/** The days of a leave, on its closed card. */
export function LeaveDays({ leave }: { leave: RequestRow }) {
  const { availed_from, availed_to } = entryOf(leave);
  // The Set compares the formatted texts and drops a repeat. A leave from the 3rd to the 3rd gives
  // one date, and one from the 3rd to the 5th gives both, joined by "to" in that order.
  const days = new Set([availed_from, availed_to].map(dateFormat));
  return <Text style={styles.days}>{[...days].join(' to ')}</Text>;
}

const styles = StyleSheet.create({
  days: {
    ...Specs.fontRegular,
    color: palette.TEXT,
    fontSize: FontSizes.fourTeen,
    paddingBottom: spacing[3],
    paddingHorizontal: spacing[4],
  },
});
