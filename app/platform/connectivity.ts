import { addEventListener, configure } from '@react-native-community/netinfo';

/**
 * Reports whether the phone is connected, soon after the call and at each change; null while it cannot tell.
 * Returns what ends the reports.
 */
export function watchConnectivity(report: (connected: boolean | null) => void): () => void {
  // Starts the library anew, for it would first report what it knew before the phone slept. Only the phone's own
  // state counts: no calls to a server of others to find out whether it can be reached.
  configure({ reachabilityShouldRun: () => false });
  return addEventListener(({ isConnected }) => report(isConnected));
}
