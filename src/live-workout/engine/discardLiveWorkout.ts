import { advance } from './advance';
import { noteDiscardedWorkout } from './service/discardedWorkouts';
import { sendWaitingRecords } from './service/sendWaitingRecords';
import { stopAt } from './sessionChanges';
import { convertNowToLiveWorkoutTimeString } from './stored/times';
import { getHeldWorkout } from './workouts';

/**
 * Ends a workout that has hardly begun, and nothing of it stays: neither here nor, once that can be
 * reached, in the service, which has it from its first seconds on.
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
