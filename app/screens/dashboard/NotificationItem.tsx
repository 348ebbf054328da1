/*
 * Draws one notice as a row of text with a line beneath it; the row has no fixed height, so a long
 * notice makes it taller, and it answers to no press.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '../../components/common/basics/Text';
import { FontSizes, palette, Specs, spacing } from '../../core/theme';

export function NotificationItem({ notification }: { notification: string }) {
  return (
    <View style={styles.row}>
      <Text style={styles.text}>{notification}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    backgroundColor: palette.white,
    borderBottomColor: palette.borderGrey,
    borderBottomWidth: 1,
    paddingHorizontal: spacing[4],
    paddingVertical: 14,
  },
  text: { ...Specs.fontMedium, color: palette.darkBlack, fontSize: FontSizes.fourTeen, lineHeight: 21 },
});
