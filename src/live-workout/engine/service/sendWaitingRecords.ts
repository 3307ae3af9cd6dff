import { DateTime } from 'luxon';

import {
  activitySessionDomain,
  activitySessionModificationAdd,
  ActivityWorkoutDataSilo,
  updateDataSiloPostSessionMutation,
  workoutStorage,
} from '#activity/data';
import { Authentication } from '#platform/authentication';
import { createSender, weighRefusal } from '#platform/outbox';
import {
  ANSWER_LIMIT_MS,
  createLogger,
  createSerialQueue,
  describeError,
  isKnownToBeOffline,
} from '#platform/utilities';
import { updateLabsForManualSession } from '#programs';

import {
  belongsTo,
  changeUnsavedLiveWorkout,
  findUnsavedLiveWorkoutIDs,
  getUnsavedLiveWorkoutByID,
  removeUnsavedLiveWorkout,
} from '../stored/unsaved';
import { createOrUpdateLiveWorkoutSession } from './createOrUpdateLiveWorkoutSession';
import { deleteDiscardedWorkouts } from './discardedWorkouts';
import { findDataSource } from './findDataSource';
import { showWaitingRecords } from './showWaitingRecords';

const log = createLogger('LiveWorkoutStoreUtils');

const inTurn = createSerialQueue();
const kept = new Set<string>();

/**
 * Keeps passes away from this session until the returned function is called, as its last update is
 * under way. Call it before the record is written. What that update leaves is sent at once.
 */
export function keepFromPass(sessionID: string): () => void {
  kept.add(sessionID);
  return () => {
    kept.delete(sessionID);
    void sendWaitingRecords();
  };
}

async function mayBeMistaken(localID: string): Promise<boolean> {
  const workout = await getUnsavedLiveWorkoutByID(localID);
  if (!workout) return false;
  const { refusedSince, isFinal } = weighRefusal(workout.deniedSince ?? undefined);
  if (isFinal) log.error(`The service has denied ${localID} for days: it's given up.`);
  else await changeUnsavedLiveWorkout(localID, { deniedSince: refusedSince });
  return !isFinal;
}

/** Returns whether to try again soon. */
async function sendRecord(localID: string, personId: string): Promise<boolean> {
  const workout = await getUnsavedLiveWorkoutByID(localID);
  if (!workout) {
    // A record that can't be read stays, as a later version may be able to read it.
    const isGone = (await workoutStorage.getItem(localID)) === null;
    if (isGone) await removeUnsavedLiveWorkout(localID);
    return false;
  }
  const { sessionID, startTime } = workout;
  if (kept.has(sessionID) || !belongsTo(personId, workout)) return false;
  // The workout has to wait until its band has told its serial number.
  if (!workout.dataSource && !(await findDataSource())) return false;

  const outcome = await createOrUpdateLiveWorkoutSession(
    sessionID,
    async () => {
      // The person is checked before each call, as it would use the token of the current one.
      if ((await Authentication.getCurrentPersonId()) !== personId) return null;
      // The person may have changed the session on its page, which ends the record.
      return getUnsavedLiveWorkoutByID(localID);
    },
    // A shorter limit would keep the workout on the phone for as long as the connection is slow.
    { limitMs: ANSWER_LIMIT_MS, origin: workout.activitySessionOrigin },
  );
  log.info(`The waiting workout ${sessionID}: ${outcome.type}`);
  if (outcome.type === 'Failed') return true;
  if (outcome.type === 'Dropped') return false;
  const isDenied = outcome.type === 'Refused' || outcome.type === 'Deleted';
  if (isDenied && (await mayBeMistaken(localID))) return false;

  await removeUnsavedLiveWorkout(localID);
  if (outcome.type !== 'Stored') return false;
  const start = DateTime.fromISO(startTime);
  updateDataSiloPostSessionMutation(start);
  updateLabsForManualSession(start, activitySessionDomain, activitySessionModificationAdd);
  await ActivityWorkoutDataSilo.invalidate({ sessionId: sessionID });
  return false;
}

async function sendRecords(): Promise<{ waiting: number }> {
  const personId = await Authentication.getCurrentPersonId();
  if (!personId) return { waiting: 0 };

  const ids = await showWaitingRecords();
  // When the network returns, a new pass begins.
  if (await isKnownToBeOffline()) return { waiting: 0 };
  const areToBeTriedAgain = await Promise.all([
    ...ids.map((id) =>
      sendRecord(id, personId).catch((error: unknown) => {
        log.error(`fails to retry save live workout, with ${id}: ${describeError(error)}`);
        return true;
      }),
    ),
    deleteDiscardedWorkouts().then(
      () => false,
      (error: unknown) => {
        log.warn(`A discarded workout may still be stored: ${describeError(error)}`);
        return true;
      },
    ),
  ]);
  return { waiting: areToBeTriedAgain.filter(Boolean).length };
}

let next: Promise<{ waiting: number }> | null = null;

/**
 * Sends the waiting workouts, and tries again until the service has them. Only one pass runs at a
 * time. Calls during a pass share the next one, as it may have more success. Never rejects.
 */
export const { send: sendWaitingRecords } = createSender('Live workouts', () => {
  next ??= inTurn(() => {
    next = null;
    return sendRecords();
  });
  return next;
});

/**
 * Deletes the current person's waiting records, when all data are deleted. Resolves once none is
 * being sent anymore.
 */
export async function deleteWaitingRecords(): Promise<void> {
  const personId = await Authentication.getCurrentPersonId();
  const ids = await findUnsavedLiveWorkoutIDs(
    (workout) => !workout || belongsTo(personId, workout),
  );
  await Promise.all(ids.map(removeUnsavedLiveWorkout));
  await inTurn(() => Promise.resolve());
}
