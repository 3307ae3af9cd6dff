import { DateTime } from 'luxon';

import type { AccessoryFitnessSession } from '#native';

import type { BandWorkout } from '../BandState';
import type { BandIdentity } from '../models';

const inIso = (time: number) => new Date(time).toISOString();

/** The workout in the form in which the band tells it. */
export function describeWorkout(workout: BandWorkout | null): AccessoryFitnessSession | null {
  if (!workout) return null;

  const { activeMs, changedAt, state } = workout;
  const activeSince = state === 'Active' ? Date.now() - changedAt : 0;
  return {
    // As iOS writes ids.
    sessionUUID: workout.sessionId.toUpperCase(),
    state,
    sequenceID: String(workout.sequence),
    activityType: workout.activityType,
    sessionActiveDuration: Math.floor((activeMs + activeSince) / 1000),
    sessionOrigin: 'DataSync',
    sessionStartTimestamp: inIso(workout.startedAt),
    sessionEventTimestamp: inIso(changedAt),
  };
}

/** An ended workout in the form that the service takes. */
export const toSession = (workout: BandWorkout, { model, serialNumber }: BandIdentity) => ({
  id: workout.sessionId,
  startTime: inIso(workout.startedAt),
  endTime: inIso(workout.changedAt),
  sessionSubtype: workout.activityType,
  localTimeOffset: DateTime.fromMillis(workout.startedAt).offset / 60,
  activityPause: workout.pauses.map(({ from, until }) => ({
    pauseStartTime: inIso(from),
    pauseEndTime: inIso(until),
  })),
  dataSource: { type: model.hasScreen ? 'Kolvar' : 'Rossel', identifier: serialNumber },
  activitySessionOrigin: 'DataSync',
});
