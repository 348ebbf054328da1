/*
 * Checks a new MPIN on the phone, asks the store about the employee id, and then moves on to the
 * OTP screen. The id is remembered and the values are left in AuthStore before navigating, since
 * the route itself carries only the screenType.
 */
import { useOnePress } from '../../components/common/basics/useOnePress';
import type { ScreenProps } from '../../core/navigation';
import { useStores } from '../../core/stores';
import { showToast } from '../../core/Utils';
import { AuthFrame } from './AuthFrame';
import { MpinForm } from './MpinForm';
import { ResetMpinForm } from './mpinForms';
import { newMpinFault } from './mpinRules';

/**
 * These keys must match the ids in ResetMpinForm, from which MpinForm derives the type of its
 * values.
 */
interface NewMpin {
  employeeId: string;
  mpin: string;
  mpin_confirm: string;
}

/** Replaces a forgotten MPIN. */
export function ResetScreen({ navigation }: ScreenProps) {
  const { AuthStore } = useStores();

  const [reset, isBusy] = useOnePress(async (values: NewMpin) => {
    const { employeeId, mpin, mpin_confirm } = values;
    // The length is judged first: '12345' typed twice is reported as too short, not as equal.
    const fault = newMpinFault(mpin, mpin_confirm, 'New MPIN and confirm New MPIN must be same');
    if (fault) return showToast(fault);
    const result = await AuthStore.resetPassword({ employeeId });
    if (!result.status) return showToast(result.message);
    // Only now: a refused number must not replace the one that the next MPIN sign-in uses.
    await AuthStore.remember(employeeId);
    // The new MPIN is stored under otp as well as mpin, together with the mobile number from the
    // answer.
    AuthStore.createMpinDate = { ...values, otp: mpin, mobile_no: result.mobile_no };
    navigation.navigate('CreateNewMpinOtp', { screenType: 'mpin' });
  });

  return (
    <AuthFrame title="Forgot MPIN" onBack={navigation.goBack} isBusy={isBusy}>
      <MpinForm fields={ResetMpinForm} button="Proceed" onSubmit={reset} />
    </AuthFrame>
  );
}
