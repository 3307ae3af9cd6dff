import { useEffect, useEffectEvent } from 'react';

/** Calls back once it has run for that long without a break. Another `round` begins it anew. */
export function useTimer(isRunning: boolean, ms: number, onElapsed: () => void, round = ''): void {
  const elapse = useEffectEvent(onElapsed);

  useEffect(() => {
    if (!isRunning) return undefined;
    const timer = setTimeout(() => elapse(), ms);
    return () => clearTimeout(timer);
  }, [isRunning, ms, round]);
}
