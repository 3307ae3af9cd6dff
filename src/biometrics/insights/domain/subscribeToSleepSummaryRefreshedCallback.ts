import { DateTime } from 'luxon';

import { sleepEventsManager } from '#biometrics/data';
import { loadFeedCardsAgain } from '#home/feed';

import { getCacheKey, insightsWidgetReadCacheClient, SLEEP_STRATEGY } from './readCache';

let isSubscribed = false;

/**
 * Marks the insights as stale when there is a new or corrected night, which can come without a sync
 * or long after one. After days without a sync, "last week" grows with it. Midnight does the same:
 * "last night" is then another one, and "last week" may be. Subscribing again does nothing.
 */
export function subscribeToSleepSummaryRefreshedCallback(): void {
  if (isSubscribed) return;
  isSubscribed = true;
  let day = DateTime.now().toISODate();

  sleepEventsManager.subscribe('todaySleepSummaryRefreshed', (_name, event) => {
    const today = DateTime.now().toISODate();
    if (today === day && !event.isLastModifiedTimeModified) return;
    day = today;
    for (const strategy of [SLEEP_STRATEGY, undefined]) {
      insightsWidgetReadCacheClient.clearCachedValue(getCacheKey(strategy), strategy);
    }
    loadFeedCardsAgain({ domain: 'insights' });
  });
}
