import { recallHeights } from '#home/cards';
import { recallDsarNews } from '#identity/privacy-common';

import { recallSlots } from './plan/lastSlots';

/**
 * Reads what was on home last, and how high it was, so that it has its place from the first frame
 * on.
 */
export async function recallPlaces(): Promise<void> {
  await Promise.all([recallHeights(), recallSlots(), recallDsarNews()]);
}
