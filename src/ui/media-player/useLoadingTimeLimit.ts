import { useEffect, useEffectEvent } from 'react';

const TIME_LIMIT_MS = 30_000;

/**
 * Limits the time for loading, because a stream that stalls reports no error, and its spinner would
 * never end.
 */
export function useLoadingTimeLimit(isWaiting: boolean, onTimeUp: (reason: string) => void): void {
  const giveUp = useEffectEvent(() => onTimeUp('The clip took too long to load.'));

  useEffect(() => {
    if (!isWaiting) return undefined;
    const timer = setTimeout(() => giveUp(), TIME_LIMIT_MS);
    return () => clearTimeout(timer);
  }, [isWaiting]);
}
