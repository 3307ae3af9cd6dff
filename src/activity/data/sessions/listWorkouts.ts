import { useMemo, useSyncExternalStore } from 'react';
import * as v from 'valibot';

import {
  StoredSessionSchema,
  type CreateActivitySessionInput,
  type StoredSession,
} from '#biometrics/requests';
import { createRelativeTimeWindow, type RelativeTime } from '#platform/relative-time';

import type { ActivitySummaryData } from '../summary/ActivitySummarySchema';
import {
  extractActivitySummaryWorkouts,
  type ActivitySummaryWorkout,
} from './ActivitySummaryWorkout';
import { getLocalWorkouts, onLocalWorkoutsChange } from './localWorkouts';

/**
 * Describes a waiting workout like one from the service. It has no figures yet, as the service
 * knows at most its beginning.
 */
export function describeWaitingWorkout({
  id,
  startTime,
  endTime,
  sessionSubtype,
  ...session
}: CreateActivitySessionInput): StoredSession {
  return v.parse(StoredSessionSchema, {
    id,
    version: '',
    startTime,
    endTime,
    sessionSubtype,
    creationType: session.creationType,
    sessionSummary: {
      __typename: 'ActivitySessionSummary',
      activitySessionOrigin: session.activitySessionOrigin,
      labsHealthContentId: session.labsHealthContentId,
      activityPause: session.activityPause,
    },
  });
}

/**
 * The period's workouts, the latest first. They come from its summary if there is one, and from the
 * phone.
 */
export function listWorkouts(
  period: RelativeTime,
  summary: ActivitySummaryData | null,
  { waiting, deleted } = getLocalWorkouts(),
): ActivitySummaryWorkout[] {
  const all = summary?.data.workouts ?? [];
  // After the service has stored a workout, the summary's version is better, as soon as it has the
  // end.
  const own = waiting.filter(({ session, isStored }) => {
    const told = all.find(({ sessionId }) => sessionId === session.id);
    const toldEnd = Date.parse(told?.legacyEdge.endTime ?? '');
    return !isStored || !(toldEnd >= Date.parse(session.endTime));
  });
  const hidden = new Set([...deleted, ...own.map(({ session }) => session.id)]);
  if (own.length === 0 && !all.some(({ sessionId }) => hidden.has(sessionId))) return all;

  const { startTime, endTime } = createRelativeTimeWindow(period);
  const edges = own
    .filter(({ session }) => !deleted.has(session.id))
    .map(({ session }) => describeWaitingWorkout(session));
  return [
    ...all.filter(({ sessionId }) => !hidden.has(sessionId)),
    ...extractActivitySummaryWorkouts(edges).filter(
      (workout) => startTime <= workout.startTime && workout.startTime <= endTime,
    ),
  ].sort((one, other) => other.startTime.toMillis() - one.startTime.toMillis());
}

export function useWorkouts(
  period: RelativeTime,
  summary: ActivitySummaryData | null,
): ActivitySummaryWorkout[] {
  const local = useSyncExternalStore(onLocalWorkoutsChange, getLocalWorkouts);
  return useMemo(() => listWorkouts(period, summary, local), [period, summary, local]);
}
