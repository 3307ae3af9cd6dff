import { activitySummaries, ActivitySummaryDataSilo } from '#activity/data';
import { untilSyncEnds, waitForNextSiloLoad, waitForSiloData } from '#biometrics/data';
import type { RelativeTime } from '#platform/relative-time';

/**
 * Waits for a period's data in the silo. After that, `getLastKnown` returns what the phone knows.
 */
export async function waitForCachedActivitySummaryData(relativeTime: RelativeTime, ms: number) {
  const [cached] = await Promise.all([
    waitForSiloData(ActivitySummaryDataSilo, { relativeTime }, ms),
    activitySummaries.readLastKnown(relativeTime),
  ]);
  return cached?.data ?? null;
}

/** Waits for a period's next load. Null if the sync ends before it. */
export async function waitForNextActivitySummaryData(relativeTime: RelativeTime, ms: number) {
  const nextLoad = waitForNextSiloLoad(ActivitySummaryDataSilo, { relativeTime }, ms);
  return (await untilSyncEnds(nextLoad))?.data ?? null;
}
