import { DateTime } from 'luxon';

import { updateDataSiloPostSessionMutation } from '#activity/data';
import { manualDeleteActivitySession } from '#biometrics/requests';

import { advance } from './advance';
import { createOrUpdateLiveWorkoutSession } from './service/createOrUpdateLiveWorkoutSession';
import { racedGetActivitySessionBasicInfo } from './service/sessionRequests';
import { stopAt } from './sessionChanges';
import { convertNowToLiveWorkoutTimeString } from './stored/times';
import { getHeldWorkout } from './workouts';

/**
 * Ends a workout that has hardly begun, and nothing of it stays. Rejects if the service, which has it
 * from its first seconds on, can't be told.
 */
export async function discardLiveWorkout(sessionID: string): Promise<void> {
  const workout = getHeldWorkout();
  if (workout?.session.sessionID !== sessionID) return;
  const now = convertNowToLiveWorkoutTimeString();
  await advance(workout, 'deleted', (session) => stopAt(session, now));

  // A call that is still under way could bring it back.
  await createOrUpdateLiveWorkoutSession(sessionID, () => null);
  const stored = await racedGetActivitySessionBasicInfo(sessionID);
  if (!stored) return;
  await manualDeleteActivitySession({ id: stored.id, version: stored.version });
  updateDataSiloPostSessionMutation(DateTime.fromISO(workout.session.startTime));
}
