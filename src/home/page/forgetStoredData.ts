import { clearCardImpressions } from '#home/cards';

import { forgetDealtCards } from './dealer/dealerStorage';

/** Deletes what the feed has stored of a person, except for their own choices. */
export async function forgetStoredData(): Promise<void> {
  await Promise.all([forgetDealtCards(), clearCardImpressions()]);
}
