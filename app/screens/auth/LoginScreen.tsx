/*
 * Checks an employee id and a password on the phone and hands them to AuthStore.login. The typed
 * values stay in the two inputs and are read through their refs when the button or the password's
 * return key calls signIn. Local faults and a refusal by the store both end as an error on a
 * field, followed by a call to focus.
 */
import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '../../components/common/basics/Button';
import { useOnePress } from '../../components/common/basics/useOnePress';
import { FloatingLabelInput } from '../../components/common/fields/FloatingLabelInput';
import type { FieldHandle } from '../../components/common/forms/fields';
import { together } from '../../components/common/forms/useField';
import type { ScreenProps } from '../../core/navigation';
import { useStores } from '../../core/stores';
import { strings } from '../../core/strings';
import { spacing } from '../../core/theme';
import { AuthFrame } from './AuthFrame';

const texts = strings.Authentication;

/** Signs in with the employee id and the password. */
export function LoginScreen({ navigation }: ScreenProps) {
  const { AuthStore } = useStores();
  const employeeField = useRef<FieldHandle>(null);
  const passwordField = useRef<FieldHandle>(null);

  const [signIn, isBusy] = useOnePress(async () => {
    // The fallback must come before String, since String(undefined) is the text "undefined" and
    // would pass the check for an empty id.
    const employeeId = String(employeeField.current?.getValue() ?? '');
    const password = String(passwordField.current?.getValue() ?? '');
    // Neither check returns early, so an empty form marks both fields in one press. A password of
    // 5 characters gets the message about its length, an empty one the request to enter it.
    if (!employeeId) employeeField.current?.setError?.(texts.enterUsername);
    if (!password) passwordField.current?.setError?.(texts.enterPassword);
    else if (password.length < 6) passwordField.current?.setError?.(texts.greatePassword);
    const fields = together(() => [employeeField.current, passwordField.current]);
    // Length 0 is below 6 too, so this one comparison stops both the missing and the short
    // password.
    if (!employeeId || password.length < 6) return fields.focus();

    // The store receives navigation as well, and nothing here navigates after a login that
    // succeeded. A falsy status puts the store's message on the password field.
    const result = await AuthStore.login(employeeId, password, navigation);
    if (result.status) return;
    passwordField.current?.setError?.(result.message);
    fields.focus();
  });

  return (
    <AuthFrame title={texts.loginEmployee} onBack={navigation.goBack} isBusy={isBusy}>
      <FloatingLabelInput
        label={texts.employeeID}
        placeHolder={texts.employeeID}
        autoCapitalize="none"
        autoComplete="username"
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => passwordField.current?.focus?.()}
        handleRef={employeeField}
      />
      <FloatingLabelInput
        label={texts.password}
        placeHolder={texts.password}
        kind="password"
        secureTextEntry
        maxLength={30}
        autoCapitalize="none"
        autoComplete="current-password"
        returnKeyType="go"
        onSubmitEditing={signIn}
        handleRef={passwordField}
      />
      <Button preset="action" text={texts.lOGIN} onPress={signIn} style={styles.button} />
    </AuthFrame>
  );
}

const styles = StyleSheet.create({ button: { marginTop: spacing[5] } });
