import { isToldToRetryLater } from '#native';

import { isAppActive } from '../phone/appState';
import { isKnownToBeOffline } from '../phone/Network';
import { ONE_MINUTE_MS } from '../time/timeConstants';

/** The longest pause, before `STRETCH` is applied. */
const LONGEST_PAUSE_MS = 10 * ONE_MINUTE_MS;

/**
 * A random factor, so that phones which have failed together don't all return at the same time.
 * It's chosen once, so that simultaneous failures on one phone are repeated together, and two pages
 * request the same data only once.
 */
const STRETCH = 1 + Math.random() / 2;

/**
 * Calls `ask` after a pause, which all automatic repeats use. It depends on the number of
 * consecutive failures: a minute at first, then increasing up to a quarter of an hour. Callers
 * should also repeat immediately, and count from 0 again, when the network or the person is back.
 * Returns a function that cancels this.
 */
export function askAgainLater(failures: number, ask: () => void): () => void {
  const wait = (ms: number) => setTimeout(() => void askIfWorthwhile(), STRETCH * ms);
  let timer = wait(Math.min(2 ** (failures - 1) * ONE_MINUTE_MS, LONGEST_PAUSE_MS));
  let isStopped = false;

  async function askIfWorthwhile(): Promise<void> {
    const isBadMoment = isToldToRetryLater() || !isAppActive() || (await isKnownToBeOffline());
    if (isStopped) return;
    if (isBadMoment) timer = wait(ONE_MINUTE_MS);
    else ask();
  }

  return () => {
    isStopped = true;
    clearTimeout(timer);
  };
}
