/*
 * Lets a signed-in employee change the MPIN from a form of three secret fields. A press reads the
 * form, checks the values one after another, and calls AuthStore.changeMpin only when all checks
 * pass. The outcome is shown as a toast, and success also leaves the screen. While the work runs,
 * isBusy disables the button and shows the loader.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '../../components/common/basics/Button';
import { useOnePress } from '../../components/common/basics/useOnePress';
import { Form } from '../../components/common/forms/Form';
import type { InputField } from '../../components/common/forms/fields';
import type { FormHandle } from '../../components/common/forms/formHandle';
import { Loader } from '../../components/common/frames/Loader';
import type { AppNavigation } from '../../core/navigation';
import { useStores } from '../../core/stores';
import { strings } from '../../core/strings';
import { spacing } from '../../core/theme';
import { showToast } from '../../core/Utils';

const MPIN_LENGTH = 6;

function mpinField(id: string, placeHolder: string): InputField {
  return {
    type: 'input',
    id,
    placeHolder,
    require: true,
    maxLength: MPIN_LENGTH,
    keyboardType: 'numeric',
    isFromMpin: true,
    secureTextEntry: true,
  };
}

/**
 * The order counts: update takes the values apart by position, so moving a line here would swap
 * the current and the new MPIN.
 */
const SettingsForm = [
  mpinField('currentmpin', 'Current MPIN'),
  mpinField('newmpin', 'New MPIN'),
  mpinField('newmpin1', 'Confirm New MPIN'),
];

export function ChangeMpinForm({ navigation }: { navigation: AppNavigation }) {
  const { AuthStore } = useStores();
  const form = useRef<FormHandle>(null);

  const [update, isBusy] = useOnePress(async () => {
    // Without a form result the empty object turns each value into '', and the first check below
    // ends the press.
    const values = form.current?.getForm() ?? {};
    const [currentmpin, newmpin, newmpin1] = SettingsForm.map(({ id }) => String(values[id] ?? ''));
    // An empty field says so itself.
    if (!currentmpin) return;
    if (currentmpin.length !== MPIN_LENGTH) return showToast('Current MPIN must be 6 character');
    if (!newmpin) return;
    if (newmpin.length !== MPIN_LENGTH) return showToast('New MPIN must be 6 character');
    // This also covers an empty confirmation, since '' differs from any six characters.
    if (newmpin !== newmpin1) return showToast('New Mpin and Confirm New Mpin must be same');

    // The employee id comes from the store, not from the form.
    const result = await AuthStore.changeMpin({
      currentmpin,
      newmpin,
      newmpin1,
      employeeId: AuthStore.empId,
    });
    showToast(result.message, result.status ? 'success' : 'error');
    // A refusal keeps the form open, so the employee can correct it and press again.
    if (result.status) navigation.goBack();
  });

  return (
    <View style={styles.form}>
      <Form
        formData={SettingsForm}
        handleRef={form}
        inside="card"
        renderFooterComponent={
          <Button
            preset="action"
            text={strings.Settings.updateMPIN}
            disabled={isBusy}
            onPress={update}
            style={styles.button}
          />
        }
      />
      <Loader loading={isBusy} />
    </View>
  );
}

const styles = StyleSheet.create({
  form: { marginTop: -spacing[3] },
  button: { marginTop: spacing[4] },
});
