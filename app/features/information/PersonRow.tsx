import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Text } from '../../components/common/basics/Text';
import { FontSizes, palette, Specs, spacing } from '../../core/theme';
import { Photo } from './Photo';

interface Props {
  name: string;
  /** The line under the name. */
  detail: string;
  onPress(): void;
  /** Stands at the end of the row. */
  children?: ReactNode;
}

/** An employee in a list of people. */
export function PersonRow({ name, detail, onPress, children }: Props) {
  return (
    <Pressable
      role="button"
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <Photo size={40} />
      <View style={styles.texts}>
        <Text style={styles.name}>{name}</Text>
        <Text style={styles.detail}>{detail}</Text>
      </View>
      {children}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    backgroundColor: palette.white,
    borderBottomColor: palette.borderGrey,
    borderBottomWidth: 1,
    flexDirection: 'row',
    gap: spacing[3],
    minHeight: 68,
    paddingHorizontal: spacing[4],
    paddingVertical: spacing[3],
  },
  pressed: { backgroundColor: palette.disabled },
  texts: { flex: 1, gap: 2 },
  name: { ...Specs.fontBold, fontSize: FontSizes.fifTeen },
  detail: { ...Specs.fontRegular, color: palette.TEXT, fontSize: FontSizes.thirTeen },
});
