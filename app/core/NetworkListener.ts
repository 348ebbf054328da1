import { watchConnectivity } from '../platform/connectivity';
import { addPrefix, Storage } from './Storage';

let stop: (() => void) | undefined;

/**
 * Keeps the connectivity flag that every call looks at. Starting it again refreshes the flag. Resolves once
 * the first report is stored.
 */
export function NetworkListener(): Promise<void> {
  stop?.();
  return new Promise((resolve) => {
    stop = watchConnectivity((isConnected) => {
      void Storage.set(addPrefix('isConnected'), JSON.stringify(isConnected)).then(resolve);
    });
  });
}
