import { useRef, useState } from 'react';

/** Guards an action that sends something: further presses are ignored until the first has ended. */
export function useOnePress<Details extends unknown[]>(action: (...details: Details) => Promise<unknown>) {
  const isRunning = useRef(false);
  const [isBusy, setBusy] = useState(false);
  const press = async (...details: Details) => {
    if (isRunning.current) return;
    isRunning.current = true;
    setBusy(true);
    try {
      await action(...details);
    } finally {
      isRunning.current = false;
      setBusy(false);
    }
  };
  return [press, isBusy] as const;
}
