import { useEffect, useState } from 'react';

/**
 * Loads what a screen needs when it opens. `load` resolves with nothing, or throws, when that cannot be had;
 * then there is a `retry`. `reload` loads anew for another reason.
 */
export function useLoaded<Data extends object>(load: () => Promise<Data | undefined>) {
  const [state, setState] = useState<Data | 'failed'>();
  const start = async () => {
    setState(undefined);
    try {
      setState((await load()) ?? 'failed');
    } catch (failure) {
      console.error('A screen could not load', failure);
      setState('failed');
    }
  };
  useEffect(() => {
    void start();
  }, []);
  return {
    loaded: state === 'failed' ? undefined : state,
    isLoading: !state,
    reload: start,
    retry: state === 'failed' ? start : undefined,
  };
}
