/*
 * Reads the record that the screen before left in AuthStore.createMpinDate, and sends its
 * employeeId and MPIN together with the typed code to be verified. A success leads on to the
 * closing screen. The same record serves to ask for another code, which the countdown holds back
 * while it runs.
 */
import { observer } from 'mobx-react-lite';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '../../components/common/basics/Button';
import { useOnePress } from '../../components/common/basics/useOnePress';
import { InputPin, type PinHandle } from '../../components/common/fields/InputPin';
import type { ScreenProps } from '../../core/navigation';
import { useStores } from '../../core/stores';
import { strings } from '../../core/strings';
import { palette, spacing } from '../../core/theme';
import { showToast } from '../../core/Utils';
import { AuthFrame } from './AuthFrame';
import { Note } from './Note';
import { TextButton } from './TextButton';
import { useCountdown } from './useCountdown';

const texts = strings.Authentication;

/** Confirms a new MPIN with the one-time password sent to the employee's phone. */
export const CreateNewMpinOtpScreen = observer(({ navigation, route }: ScreenProps) => {
  const { AuthStore } = useStores();
  const { seconds, restart } = useCountdown(45);
  // The field keeps the digits itself, and they are read through this handle when the button is
  // pressed.
  const pin = useRef<PinHandle>(null);
  // The record's otp is the new MPIN, hence the other name; the otp in verify is the code typed
  // here.
  const { employeeId, otp: mpin, mobile_no } = AuthStore.createMpinDate;

  const [verify, isVerifying] = useOnePress(async () => {
    const otp = pin.current?.getValue();
    // An empty field ends the press without a message or a request.
    if (!otp) return;
    const result = await AuthStore.verifyOtp({ employeeId, otp, mpin });
    if (!result.status) return showToast(result.message);
    showToast(texts.oTPVerifiedSuccessfully, 'success');
    // Hands on the parameters it was opened with, such as the screenType 'createMpin'.
    navigation.navigate('ResetPasswordSuccess', route.params);
  });
  const [resend, isSending] = useOnePress(async () => {
    // The button can be pressed during the countdown too, and then only tells the user to wait.
    if (seconds > 0) return showToast(texts.applyAfterSeconds);
    // Asking for a new code means creating the MPIN once more with the same record.
    const result = await AuthStore.createMpin(AuthStore.createMpinDate);
    if (!result.status) return showToast(result.message);
    // Only a success starts the wait again, so after a failure the user can retry at once.
    restart();
    showToast(texts.sendOTP, 'success');
  });

  return (
    <AuthFrame title={texts.verification} onBack={navigation.goBack} isBusy={isVerifying || isSending}>
      <Note text={texts.enter6DigitOTPCode + masked(mobile_no)} />
      <InputPin autoFocus keyboardType="number-pad" handleRef={pin} />
      <View style={styles.resend}>
        <TextButton
          text={`Resend OTP in 00:${String(seconds).padStart(2, '0')}`}
          colour={seconds > 0 ? palette.darkGreen : palette.TEXT}
          onPress={resend}
        />
      </View>
      <Button preset="action" text={texts.submit} onPress={verify} />
    </AuthFrame>
  );
});

/** A phone number of which only both ends show. */
export function masked(number: string | number = ''): string {
  // Stars each character with at least two before and two after it: 1234567890 becomes 12******90.
  // Four characters or fewer stay as they are, and a missing number gives an empty text.
  return String(number).replace(/(?<=..).(?=..)/g, '*');
}

const styles = StyleSheet.create({ resend: { alignItems: 'center', marginVertical: spacing[3] } });
