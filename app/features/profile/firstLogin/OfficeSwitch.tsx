import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Text } from '../../../components/common/basics/Text';
import { useOnePress } from '../../../components/common/basics/useOnePress';
import { GENERIC_FAILURE } from '../../../core/answers';
import { useStores } from '../../../core/stores';
import { FontSizes, palette, Specs, spacing } from '../../../core/theme';
import { showToast } from '../../../core/Utils';

/** Offers the reporting officers of all offices in place of those of the employee's own one. */
export function OfficeSwitch() {
  const { Corehr } = useStores();
  const [isEnabled, setEnabled] = useState(false);
  const [toggle] = useOnePress(async () => {
    setEnabled(!isEnabled);
    if (await Corehr.getMangegerList(isEnabled)) return;
    setEnabled(isEnabled);
    showToast(GENERIC_FAILURE);
  });
  return (
    <Pressable role="switch" aria-checked={isEnabled} onPress={toggle} style={styles.row}>
      <Text style={styles.label}>{isEnabled ? 'Showing All RM' : 'Showing Same Office RM'}</Text>
      <View style={[styles.track, isEnabled && styles.on]}>
        <View style={styles.thumb} />
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: spacing[3],
    justifyContent: 'space-between',
    marginTop: spacing[2],
    minHeight: 44,
  },
  label: { ...Specs.fontRegular, color: palette.TEXT, flexShrink: 1, fontSize: FontSizes.fourTeen },
  track: {
    alignItems: 'flex-start',
    backgroundColor: palette.grey4,
    borderRadius: 14,
    height: 28,
    padding: 3,
    width: 48,
  },
  on: { alignItems: 'flex-end', backgroundColor: palette.darkGreen },
  thumb: { backgroundColor: palette.white, borderRadius: 11, height: 22, width: 22 },
});
