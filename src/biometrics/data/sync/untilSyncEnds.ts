// These functions are for cards of the feed that wait for what a sync brings. If such a wait lasted
// longer than the sync, it would hold up the feed and the next pull.

import { filter, firstValueFrom, from, takeUntil, type ObservableInput } from 'rxjs';

import { getSyncStateObservable, shouldSyncSpinnerShowing } from '#connectivity/sync-state';
import type { PresentableDataRequest } from '#home/contract';
import { ONE_SECOND_MS } from '#platform/utilities';

/**
 * Resolves with the first outcome, or with null when the sync has ended. The outcome may have come
 * before the wait, or may never come.
 */
export function untilSyncEnds<Outcome>(outcome: ObservableInput<Outcome>): Promise<Outcome | null> {
  const syncEnd = getSyncStateObservable().pipe(filter((sync) => !shouldSyncSpinnerShowing(sync)));
  return firstValueFrom(from(outcome).pipe(takeUntil(syncEnd)), { defaultValue: null });
}

/** How long a load of the feed may wait for the sync, so that it ends before the feed gives it up. */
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
