import {
  forgetActivityFigures,
  forgetFtue,
  forgetLocalWorkouts,
  resetCurrentViewingActivityDetailsPages,
} from '#activity/data';
import { forgetCelebrations } from '#activity/feed';

/** What activity has stored of a person: none of it may pass to the next one on this phone. */
export async function forgetStoredData(): Promise<void> {
  resetCurrentViewingActivityDetailsPages();
  await Promise.all([forgetFtue(), forgetCelebrations()]);
}

/** For a sign-out and a deletion. At a change of person the figures go by themselves. */
export async function forgetAll(): Promise<void> {
  forgetLocalWorkouts();
  await Promise.all([forgetActivityFigures(), forgetStoredData()]);
}
