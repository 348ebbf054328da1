/*
 * Takes the details for a first MPIN, checks them on the phone, has the store create it and leads
 * on to the screen for the one-time password. That screen gets the record through
 * AuthStore.createMpinDate, not through the route, so the record must be stored before navigating.
 * Skipping goes through the store too, which is handed the navigation.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { useOnePress } from '../../components/common/basics/useOnePress';
import type { MpinRecord } from '../../core/AuthStore';
import type { ScreenProps } from '../../core/navigation';
import { useStores } from '../../core/stores';
import { strings } from '../../core/strings';
import { spacing } from '../../core/theme';
import { showToast } from '../../core/Utils';
import { AuthFrame } from './AuthFrame';
import { MpinForm } from './MpinForm';
import { CreateMpinForm } from './mpinForms';
import { newMpinFault } from './mpinRules';
import { TextButton } from './TextButton';
import { Welcome } from './Welcome';

const texts = strings.Authentication;

/**
 * Here otp and confirm_otp hold the new MPIN and its repetition, not a one-time password.
 */
type NewMpin = Required<Pick<MpinRecord, 'employeeId' | 'dob' | 'otp' | 'confirm_otp'>>;

/** Creates the employee's first MPIN, which may also wait. */
export const CreateMpinScreen = observer(({ navigation }: ScreenProps) => {
  const { AuthStore } = useStores();

  const [create, isCreating] = useOnePress(async (record: NewMpin) => {
    const fault = newMpinFault(record.otp, record.confirm_otp, texts.mpinAreDifferent);
    // A fault ends the press before anything is sent.
    if (fault) return showToast(fault);
    const result = await AuthStore.createMpin(record);
    // Stored even when the server refuses, but then without a number, so that none from an earlier
    // attempt stays behind.
    AuthStore.createMpinDate = { ...record, mobile_no: result.status ? result.mobile_no : undefined };
    if (!result.status) return showToast(result.message);
    // Reached only after a success, so a refused attempt does not get its employee remembered.
    await AuthStore.remember(record.employeeId);
    navigation.navigate('CreateNewMpinOtp', { screenType: 'createMpin' });
  });
  const [skip, isSkipping] = useOnePress(() => AuthStore.mpinSkip(navigation));

  return (
    <AuthFrame
      title={texts.createNewMPIN}
      above={<Welcome name={AuthStore.empName} />}
      isBusy={isCreating || isSkipping}
    >
      <MpinForm fields={CreateMpinForm} button={texts.continue} onSubmit={create} />
      <View style={styles.skip}>
        <TextButton text="Skip >>" onPress={skip} />
      </View>
    </AuthFrame>
  );
});

const styles = StyleSheet.create({ skip: { alignItems: 'center', marginTop: spacing[3] } });
