import { advance } from './advance';
import { noteDiscardedWorkout } from './service/discardedWorkouts';
import { sendWaitingRecords } from './service/sendWaitingRecords';
import { stopAt } from './sessionChanges';
import { convertNowToLiveWorkoutTimeString } from './stored/times';
import { getHeldWorkout } from './workouts';

/**
 * Ends a workout that has hardly begun, and deletes it. The service has it from the first seconds
 * on, so it's deleted there too as soon as the service can be reached.
 */
export async function discardLiveWorkout(sessionID: string): Promise<void> {
  const workout = getHeldWorkout();
  if (workout?.session.sessionID !== sessionID) return;
  const now = convertNowToLiveWorkoutTimeString();
  const ended = advance(workout, 'deleted', (session) => stopAt(session, now));
  await noteDiscardedWorkout(sessionID, (await workout.personId) ?? undefined);
  await ended;
  await sendWaitingRecords();
}
