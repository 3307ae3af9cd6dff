import { useEffect, useState } from 'react';

import { sleep } from '#platform/utilities';

/** The workouts' cards come after the plan that names them, and its loaders don't wait for them. */
export const giveCatalogTime = () => sleep(5000);

/**
 * Loads what isn't there. If it still isn't there afterwards, the person can try again. `load`
 * never rejects, and stays the same function.
 */
export function useLoadMissing(
  isMissing: boolean,
  load: () => Promise<unknown>,
): { hasFailed: boolean; tryAgain: () => void } {
  const [attempt, setAttempt] = useState(1);
  const [hasEnded, setHasEnded] = useState(false);

  useEffect(() => {
    if (!isMissing) return undefined;
    let isCurrent = true;
    void load().then(() => {
      if (isCurrent) setHasEnded(true);
    });
    return () => {
      isCurrent = false;
      setHasEnded(false);
    };
  }, [isMissing, load, attempt]);

  return { hasFailed: isMissing && hasEnded, tryAgain: () => setAttempt(attempt + 1) };
}
