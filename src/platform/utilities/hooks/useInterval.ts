import { useEffect, useRef } from 'react';

import { NonInterval } from '../async/timeLimits';

/** Calls the latest callback once in every delay. A delay of null stops it. */
export function useInterval(callback: () => void, delayMs: number | null): void {
  const latestCallback = useRef(callback);
  useEffect(() => {
    latestCallback.current = callback;
  });

  useEffect(() => {
    if (delayMs === null || delayMs === NonInterval) return undefined;
    const timer = setInterval(() => latestCallback.current(), delayMs);
    return () => clearInterval(timer);
  }, [delayMs]);
}
