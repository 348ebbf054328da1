import { StyleSheet } from 'react-native';
import { Text } from '../../components/common/basics/Text';
import { FontSizes, palette, Specs, spacing } from '../../core/theme';

/** A few words under the title of a card. They break where the card is full, not where the text table says. */
export function Note({ text }: { text: string }) {
  return <Text style={styles.text}>{text.replace(/\s+/g, ' ')}</Text>;
}

const styles = StyleSheet.create({
  text: {
    ...Specs.fontRegular,
    color: palette.TEXT,
    fontSize: FontSizes.fifTeen,
    marginBottom: spacing[3],
    textAlign: 'center',
  },
});
