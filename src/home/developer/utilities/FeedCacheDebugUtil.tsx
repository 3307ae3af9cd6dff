import { CARD_IMPRESSION_CACHE_KEY, clearCardImpressions } from '#home/cards';
import {
  CARD_DEALER_CACHE_KEY,
  CARD_FIRST_DEALT_CACHE_KEY,
  CARD_HISTORY_CACHE_KEY,
  forgetPinnedMetrics,
  SELECTED_PINNED_METRICS_CACHE_KEY,
} from '#home/page';
import { COHORTIX_TREATMENT_CACHE_KEY } from '#home/treatments';
import { RivuzePersistentStorage } from '#platform/utilities';

import { CacheDebugUtil } from './CacheDebugUtil';
import { Block } from './parts';

const FEED_KEYS = [
  CARD_DEALER_CACHE_KEY,
  CARD_HISTORY_CACHE_KEY,
  CARD_FIRST_DEALT_CACHE_KEY,
  CARD_IMPRESSION_CACHE_KEY,
  COHORTIX_TREATMENT_CACHE_KEY,
  SELECTED_PINNED_METRICS_CACHE_KEY,
];

// Clears memory too, or impressions and tiles would be stored again from there.
const clearFeedCache = () =>
  Promise.all([
    RivuzePersistentStorage.multiRemove(FEED_KEYS),
    clearCardImpressions(),
    forgetPinnedMetrics(),
  ]);

export function FeedCacheDebugUtil() {
  return (
    <Block title="Feed Cache Utility">
      <CacheDebugUtil cacheName="Feed" cacheKeys={FEED_KEYS} clearCache={clearFeedCache} />
    </Block>
  );
}
