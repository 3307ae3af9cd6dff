import { clearCardImpressions } from '#home/cards';

import { forgetDealtCards } from './dealer/dealerStorage';

/** What the feed has stored of a person, but for what they have chosen. */
export async function forgetStoredData(): Promise<void> {
  await Promise.all([forgetDealtCards(), clearCardImpressions()]);
}
