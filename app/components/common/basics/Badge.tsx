import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { palette, Specs } from '../../../core/theme';
import { Text } from './Text';

interface Props {
  count?: number | string | null;
  /** Where it stands on its neighbour. */
  style?: StyleProp<ViewStyle>;
}

/** The red counter on a bell or a tile; nothing at all for 0. */
export function Badge({ count, style }: Props) {
  const number = Number(count);
  if (!count || number === 0) return null;
  return (
    <View style={[styles.circle, style]}>
      <Text style={styles.text}>{number <= 99 ? number : '99+'}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  circle: {
    alignItems: 'center',
    backgroundColor: palette.mediumRed,
    borderRadius: 20,
    justifyContent: 'center',
    minHeight: 18,
    minWidth: 18,
    paddingHorizontal: 4,
    position: 'absolute',
    zIndex: 1,
  },
  text: { ...Specs.fontBold, color: palette.white, fontSize: 10 },
});
