import { useEffect, useEffectEvent } from 'react';

const TIME_LIMIT_MS = 30_000;

/** A stream that stalls reports no error, and its spinner would turn for ever. */
export function useLoadingTimeLimit(isWaiting: boolean, onTimeUp: (reason: string) => void): void {
  const giveUp = useEffectEvent(() => onTimeUp('The clip took too long to load.'));

  useEffect(() => {
    if (!isWaiting) return undefined;
    const timer = setTimeout(() => giveUp(), TIME_LIMIT_MS);
    return () => clearTimeout(timer);
  }, [isWaiting]);
}
