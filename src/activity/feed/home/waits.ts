import { ActivitySummaryDataSilo } from '#activity/data';
import { waitForNextSiloLoad, waitForSiloData } from '#biometrics/data';
import { getSyncStateObservable, shouldSyncSpinnerShowing } from '#connectivity/sync-state';
import type { PresentableDataRequest } from '#home/contract';
import type { RelativeTime } from '#platform/relative-time';
import { ONE_SECOND_MS } from '#platform/utilities';

export async function waitForCachedActivitySummaryData(relativeTime: RelativeTime, ms: number) {
  return (await waitForSiloData(ActivitySummaryDataSilo, { relativeTime }, ms))?.data ?? null;
}

export async function waitForNextActivitySummaryData(relativeTime: RelativeTime, ms: number) {
  return (await waitForNextSiloLoad(ActivitySummaryDataSilo, { relativeTime }, ms))?.data ?? null;
}

/** The wait for a sync's summary ends before the feed gives the load up. */
export function timeForSync(request: PresentableDataRequest): number {
  return Math.max(0, request.belowTheFoldTimeoutMs - request.cacheTimeoutMs - ONE_SECOND_MS);
}

export function isSyncRunning(): boolean {
  let isRunning = false;
  getSyncStateObservable()
    .subscribe((state) => (isRunning = shouldSyncSpinnerShowing(state)))
    .unsubscribe();
  return isRunning;
}
