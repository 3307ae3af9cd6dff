import { useCallback, useEffect, useRef, useState } from 'react';

import { NUTRITION_ERROR_LOG_TAG } from '#nutrition/base';
import { describeError, Log, toError } from '#platform/utilities';

interface Loaded<Value> {
  value: Value;
  error: Error | undefined;
  loading: boolean;
}

/**
 * Loads as soon as the component is shown, and anew with another `load` or default: so keep both in
 * a constant, a `useCallback` or a `useMemo`. Of several loads the newest counts.
 */
export function useAsyncLoader<Value>(load: () => Promise<Value>, defaultValue: Value) {
  const [state, setState] = useState<Loaded<Value>>({
    value: defaultValue,
    error: undefined,
    loading: true,
  });
  const newest = useRef<object>(undefined);

  const run = useCallback(
    async (isSilent: boolean) => {
      const current = {};
      newest.current = current;
      const tell = (next: (old: Loaded<Value>) => Loaded<Value>) => {
        if (newest.current === current) setState(next);
      };

      if (!isSilent) tell(() => ({ value: defaultValue, error: undefined, loading: true }));
      try {
        const value = await load();
        tell(() => ({ value, error: undefined, loading: false }));
      } catch (reason) {
        Log.error(NUTRITION_ERROR_LOG_TAG, `Error loading data: ${describeError(reason)}`);
        const failed = { value: defaultValue, error: toError(reason), loading: false };
        // What is shown was true a moment ago: better than an error in its place.
        tell((old) => (isSilent && !old.loading && !old.error ? old : failed));
      }
    },
    [load, defaultValue],
  );

  useEffect(() => {
    void run(false);
    return () => {
      newest.current = undefined;
    };
  }, [run]);

  return {
    ...state,
    /** Shows that it loads, and the default until then. */
    reload: useCallback(() => run(false), [run]),
    /** What was shown stays until the answer is there, and if it fails. */
    reloadWithoutSpinner: useCallback(() => run(true), [run]),
  };
}
