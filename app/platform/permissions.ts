// biome-ignore lint/correctness/useReactNativePlatformComponents: only Android gets as far as using it
import { PermissionsAndroid, Platform } from 'react-native';

export const StatusEnum = {
  /** Not known: the system failed to answer. */
  UNDETERMINED: 'unavailable',
  AUTHORIZED: 'granted',
  /** Refused, may be asked again. */
  DENIED: 'denied',
  /** Refused for good. */
  RESTRICTED: 'blocked',
} as const;
type PermissionState = (typeof StatusEnum)[keyof typeof StatusEnum];

export const TypeNum = {
  WRITE: 'android.permission.WRITE_EXTERNAL_STORAGE',
  READ: 'android.permission.READ_EXTERNAL_STORAGE',
  CAMERA: 'android.permission.CAMERA',
} as const;
type PermissionType = (typeof TypeNum)[keyof typeof TypeNum];

/** What the system tells the user before it asks. */
interface Rationale {
  title: string;
  message: string;
}

/** The last Android versions (API levels) that know the storage permissions. */
const LAST_API_LEVEL: Partial<Record<PermissionType, number>> = { [TypeNum.WRITE]: 28, [TypeNum.READ]: 32 };

/**
 * Only Android gives these permissions, and newer versions refuse the storage ones without asking, since
 * nothing needs them any more. Where there is nothing to give the app may go ahead.
 */
function isNeeded(permission: PermissionType): boolean {
  return Platform.OS === 'android' && Platform.Version <= (LAST_API_LEVEL[permission] ?? Infinity);
}

async function checkRequest(permission: PermissionType): Promise<PermissionState> {
  if (!isNeeded(permission)) return StatusEnum.AUTHORIZED;
  try {
    const isGranted = await PermissionsAndroid.check(permission);
    return isGranted ? StatusEnum.AUTHORIZED : StatusEnum.DENIED;
  } catch (error) {
    console.warn('The permission cannot be checked', error);
    return StatusEnum.UNDETERMINED;
  }
}

/** Asks the user for a permission that is not yet granted. */
export async function requestPermission(
  permission: PermissionType,
  rationale?: Rationale,
): Promise<PermissionState> {
  const state = await checkRequest(permission);
  if (state === StatusEnum.AUTHORIZED) return state;
  try {
    const answer = await PermissionsAndroid.request(
      permission,
      rationale && { ...rationale, buttonPositive: 'OK' },
    );
    return answer === 'never_ask_again' ? StatusEnum.RESTRICTED : answer;
  } catch (error) {
    console.warn('The permission cannot be asked for', error);
    return state;
  }
}
