import { watchConnectivity } from '../platform/connectivity';
import { addPrefix, Storage } from './Storage';

/** A phone that never reports its connectivity must not keep the app from starting. */
const LONGEST_WAIT = 2000;

let stop: (() => void) | undefined;
let starting: Promise<void> | undefined;

/**
 * Keeps the connectivity flag that every call looks at. Starting it again refreshes the flag. Resolves once
 * the first report is stored.
 */
export function NetworkListener(): Promise<void> {
  starting ??= listen().finally(() => {
    starting = undefined;
  });
  return starting;
}

function listen(): Promise<void> {
  stop?.();
  return new Promise((resolve) => {
    setTimeout(resolve, LONGEST_WAIT);
    stop = watchConnectivity((isConnected) => {
      void Storage.set(addPrefix('isConnected'), JSON.stringify(isConnected)).then(resolve);
    });
  });
}

/** Whether the phone was connected by its last report. */
export async function isConnected(): Promise<boolean> {
  return (await Storage.get(addPrefix('isConnected'))) === 'true';
}
