import { BackHandler } from 'react-native';

/** Makes the phone's back button do nothing until the function returned is called. */
export function holdBackButton(): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', () => true);
  return () => subscription.remove();
}
