import * as v from 'valibot';

import { ONE_DAY_MS } from '#platform/utilities';

/** So long a no may be the service's own mistake, as after a bad release. */
const PATIENCE_MS = 7 * ONE_DAY_MS;
/** On so many days it has to say no: a phone that was away for weeks has asked only once. */
export const REFUSED_DAYS = 4;

/** The first no of each day, in epoch milliseconds. */
export const Refusals = v.array(v.number());
export type Refusals = v.InferOutput<typeof Refusals>;

const dayOf = (time: number) => Math.floor(time / ONE_DAY_MS);

/**
 * For a service that says no to the only copy of something, which one answer may not cost. Keep
 * `refusedSince`, and hand it in at the next no: it's final once there were some on several days, and
 * the first is a week ago.
 */
export function weighRefusal(noted: Refusals = []): { refusedSince: Refusals; isFinal: boolean } {
  const now = Date.now();
  // The phone's clock may have been fast.
  const earlier = noted.filter((time) => time <= now);
  const isNewDay = !earlier.some((time) => dayOf(time) === dayOf(now));
  const refusedSince = isNewDay ? [...earlier, now] : earlier;
  const [first = now] = refusedSince;
  const isFinal = refusedSince.length >= REFUSED_DAYS && now - first >= PATIENCE_MS;
  return { refusedSince, isFinal };
}
