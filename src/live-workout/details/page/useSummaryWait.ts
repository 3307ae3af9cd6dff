import { useEffect, useState } from 'react';

import { ONE_SECOND_MS } from '#platform/utilities';

/** For the whole workout, and again for its summary, which is asked for then. */
const PATIENCE_MS = 2 * ONE_SECOND_MS;

interface Summary {
  /** Figures are shown meanwhile, and nothing can be changed. */
  isBeingSaved: boolean;
  /** The service has told all that it knows of the workout. */
  isComplete: boolean;
  isOnItsWay: boolean;
  isThere: boolean;
}

/**
 * Whether the summary may take the page's place. The page waits a moment for it, and then settles on
 * its figures: what somebody reads, or is about to press, stays until they ask for the summary.
 */
export function useSummaryWait({ isBeingSaved, isComplete, isOnItsWay, isThere }: Summary) {
  const [phase, setPhase] = useState<'first' | 'settled' | 'asked'>('first');
  const [isPatient, setIsPatient] = useState(true);
  useEffect(() => {
    if (isBeingSaved) return undefined;
    const timer = setTimeout(() => setIsPatient(false), PATIENCE_MS);
    return () => clearTimeout(timer);
  }, [isBeingSaved, isComplete]);

  const isAwaited = isBeingSaved || (isOnItsWay && (isPatient || phase === 'asked'));
  if (phase !== 'settled' && !isAwaited && !isThere) setPhase('settled');

  return {
    isShown: isThere && phase !== 'settled',
    /** What the page shows may be gone in a moment. */
    isSettling: isAwaited && phase === 'first',
    ask: () => setPhase('asked'),
  };
}
