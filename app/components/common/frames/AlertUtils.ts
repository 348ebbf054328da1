import { type AlertButton, openAlert } from '../../../platform/alert';

const DELAY_MS = 230;

export const AlertUtils = {
  /** Opens an alert once the change of screen or state that led to it has settled. */
  showAlert(title: string, message: string, buttons: AlertButton[], cancelable = false): void {
    setTimeout(() => openAlert(title, message, buttons, cancelable), DELAY_MS);
  },
};
