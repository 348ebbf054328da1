import { StyleSheet, View } from 'react-native';
import { Text } from '../../../components/common/basics/Text';
import { FontSizes, palette, Specs, spacing } from '../../../core/theme';
import { PersonRow } from '../PersonRow';

interface Props {
  name: string;
  empCode: string;
  /** Leaves out when the last message came, and how many are new. */
  hideTime?: boolean;
  onPress(): void;
}

export const EmployeeListItem = ({ name, empCode, hideTime, onPress }: Props) => (
  <PersonRow name={name} detail={`Employee Number: ${empCode}`} onPress={onPress}>
    {!hideTime && (
      <View style={styles.end}>
        <Text style={styles.time}>Yesterday</Text>
        <Text style={styles.badge}>2</Text>
      </View>
    )}
  </PersonRow>
);

const styles = StyleSheet.create({
  end: { alignItems: 'flex-end', gap: spacing[1] },
  time: { ...Specs.fontRegular, color: palette.TEXT, fontSize: FontSizes.twelve },
  badge: {
    ...Specs.fontBold,
    backgroundColor: palette.darkGreen,
    borderRadius: 10,
    color: palette.white,
    fontSize: FontSizes.eleven,
    minWidth: 20,
    overflow: 'hidden',
    paddingHorizontal: 6,
    paddingVertical: 2,
    textAlign: 'center',
  },
});
