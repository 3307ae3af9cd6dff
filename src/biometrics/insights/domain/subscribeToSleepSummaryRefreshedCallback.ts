import { DateTime } from 'luxon';

import { sleepEventsManager } from '#biometrics/data';
import { loadFeedCardsAgain } from '#home/feed';

import { getCacheKey, insightsWidgetReadCacheClient, SLEEP_STRATEGY } from './readCache';

let isSubscribed = false;

/**
 * Marks the sleep insight as stale when there is a new or corrected night, which can come without a
 * sync or long after one. Midnight does the same: "last night" is then another one, and "last week"
 * may be. Subscribing again does nothing.
 */
export function subscribeToSleepSummaryRefreshedCallback(): void {
  if (isSubscribed) return;
  isSubscribed = true;
  let day = DateTime.now().toISODate();

  sleepEventsManager.subscribe('todaySleepSummaryRefreshed', (_name, event) => {
    const today = DateTime.now().toISODate();
    const isNewDay = today !== day;
    if (!isNewDay && !event.isLastModifiedTimeModified) return;
    day = today;
    if (isNewDay) insightsWidgetReadCacheClient.clear();
    insightsWidgetReadCacheClient.clearCachedValue(getCacheKey(SLEEP_STRATEGY), SLEEP_STRATEGY);
    loadFeedCardsAgain({ domain: 'insights' });
  });
}
