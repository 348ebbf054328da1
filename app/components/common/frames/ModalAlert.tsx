/*
 * Shows a title and a message on a card in a modal. The message alone controls it: a text opens
 * the notice, and an undefined or empty one hides it.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { FontSizes, palette, Specs, spacing } from '../../../core/theme';
import { Text } from '../basics/Text';
import { CommonModal } from './CommonModal';

interface Props {
  title: string;
  /** The notice shows while there is a message. */
  message?: string;
}

/** A notice that the user cannot close. */
export function ModalAlert({ title, message }: Props) {
  return (
    <CommonModal isVisible={!!message} label={title}>
      <View style={styles.layer}>
        <View style={styles.card}>
          <Text role="heading" aria-level={2} style={styles.title}>
            {title}
          </Text>
          <ScrollView style={styles.scroll}>
            <Text style={styles.message}>{message}</Text>
          </ScrollView>
        </View>
      </View>
    </CommonModal>
  );
}

/**
 * The card grows with its message up to the height of the layer, and from there the message
 * scrolls while the title stays. The flexGrow of 0 keeps the scroll area from stretching when the
 * text is short. The larger bottom padding lifts the card above the middle.
 */
const styles = StyleSheet.create({
  layer: {
    alignItems: 'center',
    flex: 1,
    justifyContent: 'center',
    padding: spacing[5],
    paddingBottom: '30%',
  },
  card: {
    backgroundColor: palette.white,
    borderRadius: 16,
    gap: spacing[3],
    maxHeight: '100%',
    maxWidth: 420,
    padding: spacing[5],
    width: '100%',
  },
  title: { ...Specs.fontBold, color: palette.darkGreen, fontSize: FontSizes.eightTeen, textAlign: 'center' },
  scroll: { flexGrow: 0 },
  message: { ...Specs.fontRegular, fontSize: FontSizes.fifTeen, textAlign: 'center' },
});
