import { isKeptWorkoutWaiting } from '#activity';
import { createPersonCheck } from '#platform/authentication';

import { isRecordWaiting } from './service/changeWaitingRecord';
import { noteDiscardedWorkout } from './service/discardedWorkouts';
import { sendWaitingRecords } from './service/sendWaitingRecords';

/**
 * Deletes a workout that waits for the service, in whole or in part. The phone notes this first, so
 * that nothing comes back, and the service deletes its part as soon as it can be reached. Returns
 * false if the workout isn't waiting.
 */
export async function deleteWaitingWorkout(sessionID: string): Promise<boolean> {
  const ensureSamePerson = createPersonCheck();
  const isWaiting = (await isRecordWaiting(sessionID)) || (await isKeptWorkoutWaiting(sessionID));
  ensureSamePerson();
  if (!isWaiting) return false;
  await noteDiscardedWorkout(sessionID);
  void sendWaitingRecords();
  return true;
}
