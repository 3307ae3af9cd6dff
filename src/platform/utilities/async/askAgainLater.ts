import { isToldToRetryLater } from '#native';

import { isAppActive } from '../phone/appState';
import { isKnownToBeOffline } from '../phone/Network';
import { ONE_MINUTE_MS } from '../time/timeConstants';

/** Before it's stretched. */
const LONGEST_PAUSE_MS = 10 * ONE_MINUTE_MS;

/**
 * Phones that have failed together don't come back together. It's drawn once, so that what has failed
 * together on one phone goes out together, and what two pages lack is asked for only once.
 */
const STRETCH = 1 + Math.random() / 2;

/**
 * The pace of all that asks again by itself, after so many failures in a row: a minute, then ever
 * longer, up to a quarter of an hour. Who does it also asks at once, and counts anew, when the network
 * or the person is back. Answers how to stop.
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
