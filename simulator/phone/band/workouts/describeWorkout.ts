import type { AccessoryFitnessSession } from '#native';

import type { BandWorkout } from '../BandState';

const inIso = (time: number) => new Date(time).toISOString();

/** As the band tells it. */
export function describeWorkout(workout: BandWorkout | null): AccessoryFitnessSession | null {
  if (!workout) return null;

  const { activeMs, changedAt, state } = workout;
  const activeSince = state === 'Active' ? Date.now() - changedAt : 0;
  return {
    sessionUUID: workout.sessionId,
    state,
    sequenceID: String(workout.sequence),
    activityType: workout.activityType,
    sessionActiveDuration: Math.floor((activeMs + activeSince) / 1000),
    sessionOrigin: 'DataSync',
    sessionStartTimestamp: inIso(workout.startedAt),
    sessionEventTimestamp: inIso(changedAt),
  };
}
