import { Alert } from 'react-native';

export interface AlertButton {
  text: string;
  onPress?: () => void;
}

/** Opens the phone's own alert. Unless it is cancelable only its buttons close it. */
export function openAlert(title: string, message: string, buttons: AlertButton[], cancelable: boolean): void {
  Alert.alert(title, message, buttons, { cancelable });
}

/** Draws the alerts where the system has none of its own. The app renders it once. */
export function AlertHost() {
  return null;
}
