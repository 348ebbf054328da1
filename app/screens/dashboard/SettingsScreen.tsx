/*
 * Holds the settings as a scrolling page with one folding card, closed at first, around the form
 * for changing the MPIN. The open state lives here; the form gets the navigation to leave the
 * screen.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { FoldingCard } from '../../components/common/cards/FoldingCard';
import { ScreenFrame } from '../../components/common/frames/ScreenFrame';
import type { ScreenProps } from '../../core/navigation';
import { strings } from '../../core/strings';
import { spacing } from '../../core/theme';
import { KeyboardScroll } from '../../platform/KeyboardScroll';
import { ChangeMpinForm } from './ChangeMpinForm';

export function SettingsScreen({ navigation }: ScreenProps) {
  const [isOpen, setOpen] = useState(false);
  // With taps "handled", a button in the form gets its press while the keyboard is open, instead
  // of the first tap merely closing the keyboard.
  return (
    <ScreenFrame navigation={navigation} title={strings.Profile.settings}>
      <KeyboardScroll contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
        <FoldingCard title={strings.Settings.changeMPIN} isOpen={isOpen} onPress={() => setOpen(!isOpen)}>
          <ChangeMpinForm navigation={navigation} />
        </FoldingCard>
      </KeyboardScroll>
    </ScreenFrame>
  );
}

const styles = StyleSheet.create({ content: { paddingBottom: spacing[3] } });
