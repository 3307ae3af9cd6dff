// What a person does to a session on its page goes for what still waits of it, too. Sent as it was, it
// would undo that.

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

/** The service has the times that they want, or the session is deleted. */
export async function endWaitingRecord(sessionId: string): Promise<void> {
  await Promise.all((await findRecords(sessionId)).map(removeUnsavedLiveWorkout));
}

/** Its end may be here alone, so it goes on waiting. */
export async function changeWaitingType(
  sessionId: string,
  activityType: SessionSubtype,
): Promise<void> {
  const ids = await findRecords(sessionId);
  await Promise.all(ids.map((id) => changeUnsavedLiveWorkout(id, { activityType })));
}
