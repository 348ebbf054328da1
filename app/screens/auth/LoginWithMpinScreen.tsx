/*
 * Reads what the last sign-in stored, shows it above the card, and signs in with the MPIN typed
 * here and the stored employee id. The effect reads the storage and focuses the field on mount and
 * again on focus, while signIn reads the id afresh on each press. Success replaces the route with
 * AuthStore.firstRoute, and the two links lead to the reset or to the password sign-in.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '../../components/common/basics/Button';
import { Image } from '../../components/common/basics/Image';
import { useOnePress } from '../../components/common/basics/useOnePress';
import { FloatingLabelInput } from '../../components/common/fields/FloatingLabelInput';
import type { FieldHandle } from '../../components/common/forms/fields';
import type { ScreenProps } from '../../core/navigation';
import { addPrefix, Storage } from '../../core/Storage';
import { useStores } from '../../core/stores';
import { strings } from '../../core/strings';
import { spacing } from '../../core/theme';
import { showToast } from '../../core/Utils';
import { AuthFrame } from './AuthFrame';
import { lengthFault } from './mpinRules';
import { TextButton } from './TextButton';
import { Welcome } from './Welcome';

const texts = strings.Authentication;

/** What the last sign-in left on the phone. */
interface Known {
  token?: string;
  name?: string;
  /**
   * Bare base64 of a PNG. The data prefix is added only where the image is drawn.
   */
  photo?: string;
}

/** Signs a known employee in with the MPIN. Every start with a stored session opens here. */
export function LoginWithMpinScreen({ navigation }: ScreenProps) {
  const { AuthStore } = useStores();
  const field = useRef<FieldHandle>(null);
  // Undefined means that the storage has not been read yet, which differs from a read that found
  // nothing.
  const [known, setKnown] = useState<Known>();

  useEffect(() => {
    // The three values are set together after the last read, so a name is never drawn beside the
    // photo of the employee before.
    const read = async () => {
      const token = await Storage.get(addPrefix('authToken'));
      const name = await Storage.get(addPrefix('userData'));
      setKnown({ token, name, photo: await Storage.get(addPrefix('image')) });
    };
    const start = () => {
      void read();
      field.current?.focus?.();
    };
    // This call covers the mount. What onFocus returns becomes the cleanup of the effect.
    start();
    // whoever comes back may be somebody else
    return navigation.onFocus(start);
  }, [navigation]);

  const [signIn, isBusy] = useOnePress(async () => {
    const mpin = String(field.current?.getValue() ?? '');
    // An empty field has its own words, so lengthFault only judges typed text: '12345' gives 'MPIN
    // must be 6 character', '123456' gives nothing.
    const fault = mpin ? lengthFault(mpin) : 'Please enter MPIN';
    if (fault) return showToast(fault);
    // Read at the press and not kept in state, so the id is the one stored at that moment. Without
    // it no request goes out.
    const employeeId = await Storage.get(addPrefix('employee_id'));
    if (!employeeId) return showToast(texts.forgetMPIN);

    const result = await AuthStore.loginWithMpin({ mpin, employeeId, is_mobile: 1 });
    if (!result.status) return showToast(result.message);
    // firstRoute is read only after the login has returned.
    navigation.resetTo(AuthStore.firstRoute);
  });
  /** Leads to where the MPIN typed here will no longer count. */
  const leaveTo = (route: 'reset' | 'login') => {
    // Cleared before leaving, so that whoever comes back finds the field empty.
    field.current?.setValue?.('');
    navigation.navigate(route, { screenType: 'mpin' });
  };

  // The way back exists only once the storage has been read and holds no token. Until then, and
  // with a stored token, onBack is undefined.
  return (
    <AuthFrame
      title={texts.loginWithMPIN}
      onBack={known && !known.token ? navigation.goBack : undefined}
      isBusy={isBusy}
      above={
        <>
          {known?.photo && (
            <Image source={{ uri: `data:image/png;base64,${known.photo}` }} style={styles.photo} />
          )}
          <Welcome name={known?.name} />
        </>
      }
    >
      <FloatingLabelInput
        label="MPIN"
        kind="password"
        secureTextEntry
        maxLength={6}
        keyboardType="numeric"
        autoComplete="off"
        returnKeyType="go"
        onSubmitEditing={signIn}
        handleRef={field}
      />
      <Button preset="action" text={texts.lOGIN} onPress={signIn} style={styles.button} />
      <View style={styles.links}>
        <TextButton text={texts.forgotMPIN} onPress={() => leaveTo('reset')} />
        <TextButton text="Not you?" onPress={() => leaveTo('login')} />
      </View>
    </AuthFrame>
  );
}

const styles = StyleSheet.create({
  photo: { alignSelf: 'center', borderRadius: 40, height: 80, marginBottom: spacing[3], width: 80 },
  button: { marginTop: spacing[5] },
  links: {
    columnGap: spacing[5],
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    marginTop: spacing[3],
  },
});
