import { recallHeights } from '#home/cards';
import { recallDsarNews } from '#identity/privacy-common';

import { recallSlots } from './plan/lastSlots';

/** What stood on home last, and how high it was: so it stands from the first frame on. */
export async function recallPlaces(): Promise<void> {
  await Promise.all([recallHeights(), recallSlots(), recallDsarNews()]);
}
