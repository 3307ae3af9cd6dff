import { useEffect, useEffectEvent } from 'react';

import { useAppState } from '#platform/utilities';

const TIME_LIMIT_MS = 30_000;

/**
 * Limits the time for loading, because a stream that stalls reports no error, and its spinner would
 * never end. In the background no time counts, as Android only loads a clip on the return.
 */
export function useLoadingTimeLimit(isWaiting: boolean, onTimeUp: (reason: string) => void): void {
  const giveUp = useEffectEvent(() => onTimeUp('The clip took too long to load.'));

  const isAway = useAppState() === 'background';

  useEffect(() => {
    if (!isWaiting || isAway) return undefined;
    const timer = setTimeout(() => giveUp(), TIME_LIMIT_MS);
    return () => clearTimeout(timer);
  }, [isWaiting, isAway]);
}
