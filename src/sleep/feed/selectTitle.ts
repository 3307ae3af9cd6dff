import { interimExtractFeatureAttributeValueOrNull as valueOf } from '#biometrics/data';

import type { SleepStringKey } from '../strings';
import type { SleepHomeFeedData } from './useSleepHomeFeedData';

const TITLES = {
  Great: 'home_feed_card_title_great',
  Good: 'home_feed_card_title_good',
  Fair: 'home_feed_card_title_fair',
  Poor: 'home_feed_card_title_poor',
} as const;

/** What there is to say of last night. */
export function selectTitle({
  day,
  isComputing,
  isSyncing,
  isLoadingOrSyncing,
}: Omit<SleepHomeFeedData, 'relativeTime' | 'state' | 'circle'>): SleepStringKey {
  if (isComputing) return 'home_feed_card_title_processing';
  if (!day) {
    return isLoadingOrSyncing ? 'home_feed_card_title_syncing' : 'home_feed_card_title_failed';
  }
  if (!day.hasSummaryResponseData) {
    return isSyncing ? 'home_feed_card_title_syncing' : 'home_feed_card_title_no_night';
  }
  const score = day.isSimplifiedSleep ? null : valueOf(day.biometrics.SleepScore)?.value;
  return score ? TITLES[score.threshold] : 'home_feed_card_title_without_score';
}
