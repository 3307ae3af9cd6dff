import { useEffect, useEffectEvent } from 'react';

/** Calls back after running for that long without a break. Another `round` starts it over. */
export function useTimer(isRunning: boolean, ms: number, onElapsed: () => void, round = ''): void {
  const elapse = useEffectEvent(onElapsed);

  useEffect(() => {
    if (!isRunning) return undefined;
    const timer = setTimeout(() => elapse(), ms);
    return () => clearTimeout(timer);
  }, [isRunning, ms, round]);
}
