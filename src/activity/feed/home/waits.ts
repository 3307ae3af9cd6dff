import { activitySummaries, ActivitySummaryDataSilo } from '#activity/data';
import { untilSyncEnds, waitForNextSiloLoad, waitForSiloData } from '#biometrics/data';
import type { RelativeTime } from '#platform/relative-time';

/** By its end `getLastKnown` tells what the phone knows. */
export async function waitForCachedActivitySummaryData(relativeTime: RelativeTime, ms: number) {
  const [cached] = await Promise.all([
    waitForSiloData(ActivitySummaryDataSilo, { relativeTime }, ms),
    activitySummaries.readLastKnown(relativeTime),
  ]);
  return cached?.data ?? null;
}

/** Null once the sync has ended. */
export async function waitForNextActivitySummaryData(relativeTime: RelativeTime, ms: number) {
  const nextLoad = waitForNextSiloLoad(ActivitySummaryDataSilo, { relativeTime }, ms);
  return (await untilSyncEnds(nextLoad))?.data ?? null;
}
