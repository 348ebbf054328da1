import Constants from 'expo-constants';
import { Linking, Platform } from 'react-native';

export const isAndroid = Platform.OS === 'android';
export const isIOS = Platform.OS === 'ios';
export const isIphone = Platform.OS === 'ios' && !Platform.isPad && !Platform.isTV;

/** How the API tells the systems apart: 1 is Android, 2 is iOS. */
export const osTypeId = isIOS ? 2 : 1;

export const appVersion = Constants.expoConfig?.version ?? '';

/** Opens a web page or a store page outside the app. */
export async function openPage(url: string): Promise<void> {
  try {
    await Linking.openURL(url);
  } catch {
    console.warn('No app opens this page:', url);
  }
}
