import { showWaitingWorkouts } from '#activity/data';
import { Authentication, rememberPerson } from '#platform/authentication';
import { createSerialQueue, filterMap } from '#platform/utilities';

import { isWorkoutDurationValid } from '../stored/times';
import {
  belongsTo,
  changeUnsavedLiveWorkout,
  getUnsavedLiveWorkoutByID,
  getUnsavedLiveWorkoutIDs,
  type UnsavedLiveWorkout,
} from '../stored/unsaved';
import { hideDiscardedWorkouts } from './discardedWorkouts';
import { findDataSource, NO_BAND } from './findDataSource';
import { toNewSession } from './liveWorkoutCalls';

const inTurn = createSerialQueue();

/** If the service had the session, and then denied it, it was deleted on another phone. */
const isProbablyThere = ({ deniedSince, chronelSessionID }: UnsavedLiveWorkout) =>
  !deniedSince || !chronelSessionID;

async function showRecords(): Promise<readonly string[]> {
  const isSamePerson = rememberPerson();
  const personId = await Authentication.getCurrentPersonId();
  const ids = await getUnsavedLiveWorkoutIDs();
  if (!personId) return ids;

  const [workouts, band] = await Promise.all([
    Promise.all(ids.map(getUnsavedLiveWorkoutByID)),
    findDataSource(),
  ]);
  if (!isSamePerson()) return ids;

  // The earlier application has stored no person. The workout must stay with the one it had.
  const ownerless = ids.filter((_, index) => workouts[index]?.personId === null);
  await Promise.all(ownerless.map((id) => changeUnsavedLiveWorkout(id, { personId })));

  const sessions = filterMap(workouts, (workout) => {
    if (!workout || !belongsTo(personId, workout) || !isProbablyThere(workout)) return null;
    if (!isWorkoutDurationValid(workout.startTime, workout.endTime)) return null;
    return toNewSession(workout, workout.dataSource ?? band ?? NO_BAND);
  });
  showWaitingWorkouts('records', sessions);
  await hideDiscardedWorkouts(personId);
  return ids;
}

/**
 * Adds the current person's waiting workouts to the lists, except those that are to be deleted.
 * Returns the ids of all records.
 */
export const showWaitingRecords = (): Promise<readonly string[]> => inTurn(showRecords);
