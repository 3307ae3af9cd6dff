import { sleepEventsManager } from '#biometrics/data';
import { loadFeedCardsAgain } from '#home/feed';

import { getCacheKey, insightsWidgetReadCacheClient, SLEEP_STRATEGY } from './readCache';

let isSubscribed = false;

/**
 * A new or corrected night makes the sleep insight stale. It comes without a sync, or long after one.
 * Asking again does nothing.
 */
export function subscribeToSleepSummaryRefreshedCallback(): void {
  if (isSubscribed) return;
  isSubscribed = true;

  sleepEventsManager.subscribe('todaySleepSummaryRefreshed', (_name, event) => {
    if (!event.isLastModifiedTimeModified) return;
    insightsWidgetReadCacheClient.clearCachedValue(getCacheKey(SLEEP_STRATEGY), SLEEP_STRATEGY);
    loadFeedCardsAgain({ domain: 'insights' });
  });
}
