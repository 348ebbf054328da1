/*
 * Confirms a created or a reset MPIN with a picture, a title and a note, and offers a button to
 * the MPIN sign-in. The screenType of the route selects both texts.
 */
import { StyleSheet } from 'react-native';
import { Images } from '../../assets/Images';
import { Button } from '../../components/common/basics/Button';
import { Image } from '../../components/common/basics/Image';
import type { ScreenProps } from '../../core/navigation';
import { strings } from '../../core/strings';
import { spacing } from '../../core/theme';
import { AuthFrame } from './AuthFrame';
import { Note } from './Note';

const texts = strings.Authentication;

/** Says that the MPIN has been set, and leads to the sign-in with it. */
export function ResetPasswordSuccessScreen({
  navigation,
  route,
}: ScreenProps<{ screenType: 'mpin' | 'createMpin' }>) {
  // Just 'createMpin' selects the words for a first MPIN; any other value falls to those for a
  // reset.
  const isNew = route.params.screenType === 'createMpin';
  // No onBack is passed to the frame, so the button is the one way on that this screen itself
  // provides.
  return (
    <AuthFrame
      title={isNew ? texts.mPINCreated : texts.mPINResetSuccessfull}
      above={<Image source={Images.success} style={styles.tick} />}
    >
      <Note text={isNew ? texts.createdNewMPIN : texts.resetMPIN} />
      <Button
        preset="action"
        text="Login"
        onPress={() => navigation.navigate('LoginWithMpin')}
        style={styles.button}
      />
    </AuthFrame>
  );
}

const styles = StyleSheet.create({
  tick: { alignSelf: 'center', height: 88, marginVertical: spacing[3], width: 88 },
  button: { marginTop: spacing[3] },
});
