import { findUnsavedLiveWorkoutIDs, removeUnsavedLiveWorkout } from '../stored/unsaved';

/**
 * The person has changed or deleted the session on its page, and the service has that: what waited
 * for it is dropped, or it would undo the change.
 */
export async function endWaitingRecord(sessionId: string): Promise<void> {
  const ids = await findUnsavedLiveWorkoutIDs((workout) => workout?.sessionID === sessionId);
  await Promise.all(ids.map(removeUnsavedLiveWorkout));
}
