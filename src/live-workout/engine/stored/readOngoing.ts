// Not built yet: nothing is stored.

import type { SessionSubtype } from '#platform/health-data';

import type { OngoingLiveWorkout } from './OngoingLiveWorkout';

export function getOngoingLiveWorkout(): Promise<OngoingLiveWorkout | null> {
  return Promise.resolve(null);
}

export function getOngoingLiveWorkoutType(): Promise<SessionSubtype | null> {
  return Promise.resolve(null);
}

/** The points that the last update gave. */
export function getOngoingLiveWorkoutScore(): Promise<string | null> {
  return Promise.resolve(null);
}
