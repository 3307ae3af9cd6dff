import { useEffect, useState } from 'react';

import { onAppStateChange } from '#native';
import { ONE_DAY_MS } from '#platform/utilities';

/**
 * The time in epoch milliseconds. It's read again, and the component drawn again, when the next of
 * the times comes that matter to it.
 */
export function useClock(findTimes: (now: number) => readonly number[]): number {
  const [now, setNow] = useState(() => Date.now());
  const next = Math.min(now + ONE_DAY_MS, ...findTimes(now).filter((time) => time > now));

  useEffect(() => {
    const read = () => setNow(Date.now());
    const timer = setTimeout(read, next - Date.now());
    // No timer runs while the phone sleeps.
    const stopListening = onAppStateChange((state) => {
      if (state === 'active') read();
    });
    return () => {
      clearTimeout(timer);
      stopListening();
    };
    // One that comes a little early has to be set again.
  }, [next, now]);

  return now;
}
