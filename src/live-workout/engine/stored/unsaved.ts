// Stores the workouts that wait for the service: each one as a text, and a list of their ids.

import { Subject } from 'rxjs';
import * as v from 'valibot';

import { workoutStorage } from '#activity/data';
import { orNull } from '#platform/health-data';
import { Refusals } from '#platform/outbox';
import { createSerialQueue, readStoredJson } from '#platform/utilities';

import type { LiveWorkoutTime } from '../LiveWorkout';
import { UNSAVED_IDS_KEY } from './keys';
import { storedFields } from './storedFields';
import { LiveWorkoutTimeSchema } from './times';

const Ids = v.pipe(
  v.array(v.unknown()),
  v.transform((ids) => ids.filter((id) => typeof id === 'string')),
);

const OLDER_LAYOUT = [
  'startTime',
  'endTime',
  'activityType',
  'chronelSessionID',
  'version',
  'sessionID',
  'pauseTimes',
];

const OlderRecord = v.pipe(
  v.array(v.unknown()),
  v.transform((values) =>
    Object.fromEntries(OLDER_LAYOUT.map((name, index) => [name, values[index]])),
  ),
);

const StoredRecord = v.pipe(
  v.union([OlderRecord, v.record(v.string(), v.unknown())]),
  v.transform((fields) => ({ ...fields, sessionID: fields.sessionID || fields.chronelSessionID })),
  v.object({
    ...storedFields,
    endTime: LiveWorkoutTimeSchema,
    /** When the service refused the workout, or said that it was deleted. */
    deniedSince: v.optional(orNull(Refusals)),
  }),
);

/** A workout that waits for the service. It's stopped, and the service hasn't confirmed it. */
export type UnsavedLiveWorkout = v.InferOutput<typeof StoredRecord>;

const inTurn = createSerialQueue();

/** Emits after each change of the waiting workouts. */
export const unsavedLiveWorkoutChanges = new Subject<void>();

/** The same workout always gets the same id, so that it only waits once if it's saved twice. */
export function generateLocalIDForUnsavedLiveWorkoutUpdates(
  startTime: LiveWorkoutTime,
  sessionID: string,
): string {
  return `ACTIVITY_UNSAVED_LIVE_WORK_OUT_SESSION_${startTime}_${sessionID}`;
}

/**
 * Whether the workout is that person's. Records of older versions have no person, and belong to the
 * current one.
 */
export const belongsTo = (personId: string | null, workout: UnsavedLiveWorkout): boolean =>
  workout.personId === null || workout.personId === personId;

export async function getUnsavedLiveWorkoutIDs(): Promise<string[]> {
  return (await readStoredJson(UNSAVED_IDS_KEY, Ids, workoutStorage)) ?? [];
}

function changeIds(change: (ids: string[]) => string[]): Promise<void> {
  return inTurn(async () => {
    const ids = change(await getUnsavedLiveWorkoutIDs());
    if (ids.length === 0) await workoutStorage.removeItem(UNSAVED_IDS_KEY);
    else await workoutStorage.setItem(UNSAVED_IDS_KEY, JSON.stringify(ids));
  });
}

/** Reads a waiting workout. Null if it's gone, or can't be read. */
export function getUnsavedLiveWorkoutByID(localID: string): Promise<UnsavedLiveWorkout | null> {
  return readStoredJson(localID, StoredRecord, workoutStorage);
}

const write = (localID: string, { pauseTimes, dataSource, ...workout }: UnsavedLiveWorkout) =>
  workoutStorage.setItem(
    localID,
    JSON.stringify({
      ...workout,
      pauseTimes: JSON.stringify(pauseTimes),
      dataSource: JSON.stringify(dataSource),
    }),
  );

/**
 * Saves a workout to be sent later. Once this has returned its id, the workout reaches the service
 * even if the application is killed.
 */
export async function saveLiveWorkoutsToRetry(workout: UnsavedLiveWorkout): Promise<string> {
  const localID = generateLocalIDForUnsavedLiveWorkoutUpdates(workout.startTime, workout.sessionID);
  await write(localID, workout);
  await changeIds((ids) => [...new Set([...ids, localID])]);
  unsavedLiveWorkoutChanges.next();
  return localID;
}

/** Changes a waiting workout. If it's gone by then, it isn't created again. */
export async function changeUnsavedLiveWorkout(
  localID: string,
  change: Partial<Pick<UnsavedLiveWorkout, 'activityType' | 'deniedSince' | 'personId'>>,
): Promise<void> {
  await inTurn(async () => {
    const workout = await getUnsavedLiveWorkoutByID(localID);
    if (workout) await write(localID, { ...workout, ...change });
  });
  unsavedLiveWorkoutChanges.next();
}

export async function removeUnsavedLiveWorkout(localID: string): Promise<void> {
  await inTurn(() => workoutStorage.removeItem(localID));
  await changeIds((ids) => ids.filter((id) => id !== localID));
  unsavedLiveWorkoutChanges.next();
}

export async function findUnsavedLiveWorkoutIDs(
  isMeant: (workout: UnsavedLiveWorkout | null) => boolean,
): Promise<string[]> {
  const ids = await getUnsavedLiveWorkoutIDs();
  const workouts = await Promise.all(ids.map(getUnsavedLiveWorkoutByID));
  return ids.filter((_, index) => isMeant(workouts[index] ?? null));
}
