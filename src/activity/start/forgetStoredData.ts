import {
  forgetActivityFigures,
  forgetFtue,
  forgetLocalWorkouts,
  resetCurrentViewingActivityDetailsPages,
} from '#activity/data';
import { forgetCelebrations } from '#activity/feed';

/**
 * Deletes what activity has stored of a person, so that the next one on this phone doesn't get it.
 */
export async function forgetStoredData(): Promise<void> {
  resetCurrentViewingActivityDetailsPages();
  await Promise.all([forgetFtue(), forgetCelebrations()]);
}

/**
 * Forgets everything at a sign-out or a deletion. When only the person changes, the silos handle
 * the figures themselves.
 */
export async function forgetAll(): Promise<void> {
  forgetLocalWorkouts();
  await Promise.all([forgetActivityFigures(), forgetStoredData()]);
}
