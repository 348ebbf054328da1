/*
 * Tells the user that a page is not there yet and offers a button that goes back. It holds no
 * state and loads nothing.
 */
import { StyleSheet, View } from 'react-native';
import { Images } from '../../../assets/Images';
import type { ScreenProps } from '../../../core/navigation';
import { FontSizes, palette, Specs, spacing } from '../../../core/theme';
import { Button } from '../basics/Button';
import { Image } from '../basics/Image';
import { Text } from '../basics/Text';

/** Stands in for the pages that the app does not have yet. */
export function NotAvailableScreen({ navigation }: ScreenProps) {
  // Of the screen props only navigation is read, so the page looks the same for whichever route
  // shows it.
  return (
    <View style={styles.screen}>
      <Image source={Images.clock} style={styles.picture} />
      <Text role="heading" aria-level={1} style={styles.title}>
        Not available yet
      </Text>
      <Text style={styles.text}>This page is not part of the app yet.</Text>
      <Button preset="action" text="Back" onPress={navigation.goBack} />
    </View>
  );
}

/**
 * The screen fills its parent and centres its content. The shared gap separates the items, and the
 * margin under the text adds to it, so the button stands further off than the other parts.
 */
const styles = StyleSheet.create({
  screen: {
    alignItems: 'center',
    backgroundColor: palette.background,
    flex: 1,
    gap: spacing[3],
    justifyContent: 'center',
    padding: spacing[5],
  },
  picture: { height: 48, tintColor: palette.PRIMARY, width: 48 },
  title: { ...Specs.fontBold, fontSize: FontSizes.twenty, textAlign: 'center' },
  text: { ...Specs.fontRegular, color: palette.TEXT, marginBottom: spacing[3], textAlign: 'center' },
});
