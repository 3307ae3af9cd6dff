// Whether a workout earns points. Only the service knows this, and only for a session that it has.

import * as v from 'valibot';

import type { StoredSession } from '#biometrics/requests';
import { createNotesById } from '#platform/outbox';

import type { LiveWorkoutSession } from './LiveWorkout';
import { racedGetActivitySessionBasicInfo } from './service/sessionRequests';
import { isLiveWorkoutNoScoreSession } from './stored/sessionRules';
import { setOngoingLiveWorkoutScoreType } from './stored/writeOngoing';
import { setSession, type Workout } from './workouts';

/** The kinds of workouts that earn no points, as far as the service has said so. */
const known = createNotesById('workoutScoreTypes', v.literal('None'));

async function setScoreType(workout: Workout, scoreType: string | null): Promise<void> {
  setSession(workout, { ...workout.session, scoreType });
  await setOngoingLiveWorkoutScoreType(workout.session.sessionID, scoreType ?? '');
}

/** Uses what the service has said of another workout of that kind. */
export async function recallScoreType(workout: Workout): Promise<void> {
  const { activityType, scoreType } = workout.session;
  if (scoreType !== undefined) return;
  const recalled = await known.read(activityType);
  if (recalled) await setScoreType(workout, recalled);
}

/**
 * This is a separate request: if the service doesn't know the field, it would refuse the workout
 * itself.
 */
export async function noteScoreType(
  workout: Workout,
  { id, sessionSummary }: StoredSession,
): Promise<void> {
  const { activityType, scoreType } = workout.session;
  if (sessionSummary?.sessionScore || scoreType !== undefined) return;

  const found = await racedGetActivitySessionBasicInfo(id);
  if (!found || found === 'Unclear') return;
  await setScoreType(workout, found.sessionSummary?.scoreType ?? null);
  if (isLiveWorkoutNoScoreSession(workout.session)) await known.change(activityType, () => 'None');
}

/**
 * Forgets that this kind of workout earns no points, as the service may have changed that. It's
 * asked again about the next one.
 */
export const noteThatItEarns = ({ activityType }: LiveWorkoutSession): Promise<void> =>
  known.change(activityType, () => undefined);
