import {
  forgetFtue,
  forgetLastActivityDataDate,
  resetCurrentViewingActivityDetailsPages,
} from '#activity/data';
import { forgetCelebrations } from '#activity/feed';

/** What activity has stored of a person: none of it may pass to the next one on this phone. */
export async function forgetStoredData(): Promise<void> {
  resetCurrentViewingActivityDetailsPages();
  await Promise.all([forgetLastActivityDataDate(), forgetFtue(), forgetCelebrations()]);
}
