import { filter, firstValueFrom, from, takeUntil } from 'rxjs';

import { ActivitySummaryDataSilo } from '#activity/data';
import { waitForNextSiloLoad, waitForSiloData } from '#biometrics/data';
import { getSyncStateObservable, shouldSyncSpinnerShowing } from '#connectivity/sync-state';
import type { PresentableDataRequest } from '#home/contract';
import type { RelativeTime } from '#platform/relative-time';
import { ONE_SECOND_MS } from '#platform/utilities';

export async function waitForCachedActivitySummaryData(relativeTime: RelativeTime, ms: number) {
  return (await waitForSiloData(ActivitySummaryDataSilo, { relativeTime }, ms))?.data ?? null;
}

/** Null once the sync has ended: its summary may have come before the wait, or never. */
export async function waitForNextActivitySummaryData(relativeTime: RelativeTime, ms: number) {
  const nextLoad = from(waitForNextSiloLoad(ActivitySummaryDataSilo, { relativeTime }, ms));
  const syncEnd = getSyncStateObservable().pipe(filter((sync) => !shouldSyncSpinnerShowing(sync)));
  const state = await firstValueFrom(nextLoad.pipe(takeUntil(syncEnd)), { defaultValue: null });
  return state?.data ?? null;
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
