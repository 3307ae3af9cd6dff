import { clearCardImpressions } from '#home/cards';

import { forgetDealtCards } from './dealer/dealerStorage';
import { forgetPinnedMetrics } from './tiles/pinnedMetrics';

/** All that the feed has stored of a person. */
export async function forgetStoredData(): Promise<void> {
  await Promise.all([forgetDealtCards(), forgetPinnedMetrics(), clearCardImpressions()]);
}
