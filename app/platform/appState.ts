import { AppState } from 'react-native';

/** Tells when the app comes to the foreground (true) or leaves it. Returns what ends the reports. */
export function onAppStateChange(handler: (active: boolean) => void): () => void {
  const subscription = AppState.addEventListener('change', (state) => handler(state === 'active'));
  return () => subscription.remove();
}
