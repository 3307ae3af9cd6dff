// When a person changes a session on its page, its waiting record has to change too. Otherwise,
// sending it would undo the change.

import type { SessionSubtype } from '#platform/health-data';

import {
  changeUnsavedLiveWorkout,
  findUnsavedLiveWorkoutIDs,
  removeUnsavedLiveWorkout,
} from '../stored/unsaved';

export const isRecordWaiting = async (sessionId: string): Promise<boolean> =>
  (await findRecords(sessionId)).length > 0;

const findRecords = (sessionId: string) =>
  findUnsavedLiveWorkoutIDs((workout) => workout?.sessionID === sessionId);

/**
 * Removes the waiting record: the service has the times that the person wants, or the session is
 * deleted.
 */
export async function endWaitingRecord(sessionId: string): Promise<void> {
  await Promise.all((await findRecords(sessionId)).map(removeUnsavedLiveWorkout));
}

/**
 * Changes the type in the waiting record. The record stays, as the workout's end may only be there.
 */
export async function changeWaitingType(
  sessionId: string,
  activityType: SessionSubtype,
): Promise<void> {
  const ids = await findRecords(sessionId);
  await Promise.all(ids.map((id) => changeUnsavedLiveWorkout(id, { activityType })));
}
