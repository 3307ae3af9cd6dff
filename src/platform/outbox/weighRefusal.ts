import { ONE_DAY_MS } from '#platform/utilities';

/** So long a no may be the service's own mistake, as after a bad release. */
const PATIENCE_MS = 7 * ONE_DAY_MS;

/**
 * For a service that says no to the only copy of something, which one answer may not cost. Keep
 * `refusedSince`, in epoch milliseconds, and hand it in at the next no: one that comes days after the
 * first is final.
 */
export function weighRefusal(refusedSince?: number): { refusedSince: number; isFinal: boolean } {
  const now = Date.now();
  // The phone's clock may have been fast.
  const since = Math.min(refusedSince ?? now, now);
  return { refusedSince: since, isFinal: now - since >= PATIENCE_MS };
}
