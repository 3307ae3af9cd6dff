import { sleepEventsManager } from '#biometrics/data';

import { getCacheKey, insightsWidgetReadCacheClient, SLEEP_STRATEGY } from './readCache';

let isSubscribed = false;

/** A new night makes the kept sleep insight stale. Asking again does nothing. */
export function subscribeToSleepSummaryRefreshedCallback(): void {
  if (isSubscribed) return;
  isSubscribed = true;

  sleepEventsManager.subscribe('todaySleepSummaryRefreshed', (_name, event) => {
    if (!event.isLastModifiedTimeModified) return;
    insightsWidgetReadCacheClient.clearCachedValue(getCacheKey(SLEEP_STRATEGY), SLEEP_STRATEGY);
  });
}
