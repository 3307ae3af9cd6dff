// Whether a workout earns points. Only the service knows, and only of a session that it has.

import * as v from 'valibot';

import type { StoredSession } from '#biometrics/requests';
import { createNotesById } from '#platform/outbox';

import type { LiveWorkoutSession } from './LiveWorkout';
import { racedGetActivitySessionBasicInfo } from './service/sessionRequests';
import { isLiveWorkoutNoScoreSession } from './stored/sessionRules';
import { setOngoingLiveWorkoutScoreType } from './stored/writeOngoing';
import { setSession, type Workout } from './workouts';

/** Of the kinds that earn none, as far as the service has said so. */
const known = createNotesById('workoutScoreTypes', v.literal('None'));

async function setScoreType(workout: Workout, scoreType: string | null): Promise<void> {
  setSession(workout, { ...workout.session, scoreType });
  await setOngoingLiveWorkoutScoreType(workout.session.sessionID, scoreType ?? '');
}

/** As the service has said it of another workout of that kind. */
export async function recallScoreType(workout: Workout): Promise<void> {
  const { activityType, scoreType } = workout.session;
  if (scoreType !== undefined) return;
  const recalled = await known.read(activityType);
  if (recalled) await setScoreType(workout, recalled);
}

/** Asked for apart: for a field that it doesn't know, the service would refuse the workout itself. */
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

/** The service may have changed its mind: the next one of that kind is asked about again. */
export const noteThatItEarns = ({ activityType }: LiveWorkoutSession): Promise<void> =>
  known.change(activityType, () => undefined);
