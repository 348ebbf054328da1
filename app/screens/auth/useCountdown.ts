import { useEffect, useState } from 'react';

/** Counts seconds down to 0. It starts with the screen, and again whenever `restart` is called. */
export function useCountdown(from: number) {
  const [seconds, setSeconds] = useState(from);
  useEffect(() => {
    if (seconds === 0) return;
    const tick = setTimeout(() => setSeconds(seconds - 1), 1000);
    return () => clearTimeout(tick);
  }, [seconds]);
  return { seconds, restart: () => setSeconds(from) };
}
