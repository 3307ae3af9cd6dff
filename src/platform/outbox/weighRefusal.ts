import * as v from 'valibot';

import { ONE_DAY_MS } from '#platform/utilities';

/** How long refusals may be the service's own mistake, for example after a faulty release. */
const PATIENCE_MS = 7 * ONE_DAY_MS;
/**
 * On how many days the service has to refuse. Otherwise, a phone that was away for weeks would only
 * have asked once.
 */
export const REFUSED_DAYS = 4;

/** The time of the first refusal on each day, in epoch milliseconds. */
export const Refusals = v.array(v.number());
export type Refusals = v.InferOutput<typeof Refusals>;

const dayOf = (time: number) => Math.floor(time / ONE_DAY_MS);

/**
 * Decides whether a refusal is final, if the phone has the only copy of the data. Store
 * `refusedSince`, and pass it at the next refusal. It's final after refusals on several days, of
 * which the first is a week ago.
 */
export function weighRefusal(noted: Refusals = []): { refusedSince: Refusals; isFinal: boolean } {
  const now = Date.now();
  // Times in the future are ignored, because the phone's clock may have been fast.
  const earlier = noted.filter((time) => time <= now);
  const isNewDay = !earlier.some((time) => dayOf(time) === dayOf(now));
  const refusedSince = isNewDay ? [...earlier, now] : earlier;
  const [first = now] = refusedSince;
  const isFinal = refusedSince.length >= REFUSED_DAYS && now - first >= PATIENCE_MS;
  return { refusedSince, isFinal };
}
