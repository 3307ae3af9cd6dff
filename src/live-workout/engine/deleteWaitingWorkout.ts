import { isKeptWorkoutWaiting } from '#activity';
import { createPersonCheck } from '#platform/authentication';

import { isRecordWaiting } from './service/changeWaitingRecord';
import { noteDiscardedWorkout } from './service/discardedWorkouts';
import { sendWaitingRecords } from './service/sendWaitingRecords';

/**
 * Of a workout that waits for the service, in part or whole, nothing is to come back: so the phone
 * notes its end first, and the service deletes what it has as soon as it can be reached. False if
 * nothing of it waits.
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
