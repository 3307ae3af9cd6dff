import { useEffect, useState } from 'react';

import { onAppStateChange } from '#native';
import { ONE_DAY_MS } from '#platform/utilities';

/**
 * Gives the time in epoch milliseconds. It's updated, and the component redrawn, at the next of the
 * given times.
 */
export function useClock(findTimes: (now: number) => readonly number[]): number {
  const [now, setNow] = useState(() => Date.now());
  const next = Math.min(now + ONE_DAY_MS, ...findTimes(now).filter((time) => time > now));

  useEffect(() => {
    const read = () => setNow(Date.now());
    const timer = setTimeout(read, next - Date.now());
    // Timers don't run while the phone sleeps, so a return also updates the time.
    const stopListening = onAppStateChange((state) => {
      if (state === 'active') read();
    });
    return () => {
      clearTimeout(timer);
      stopListening();
    };
    // `now` is included, as a timer that comes a little early has to be set again.
  }, [next, now]);

  return now;
}
