import { ActivitySummaryDataSilo } from '#activity/data';
import { untilSyncEnds, waitForNextSiloLoad, waitForSiloData } from '#biometrics/data';
import type { RelativeTime } from '#platform/relative-time';

export async function waitForCachedActivitySummaryData(relativeTime: RelativeTime, ms: number) {
  return (await waitForSiloData(ActivitySummaryDataSilo, { relativeTime }, ms))?.data ?? null;
}

/** Null once the sync has ended. */
export async function waitForNextActivitySummaryData(relativeTime: RelativeTime, ms: number) {
  const nextLoad = waitForNextSiloLoad(ActivitySummaryDataSilo, { relativeTime }, ms);
  return (await untilSyncEnds(nextLoad))?.data ?? null;
}
