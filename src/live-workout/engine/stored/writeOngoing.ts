// Writes the keys of the ongoing workout. Each change is a single write, so that a kill can't leave
// half of it. An empty text means that there's no value.

import { workoutStorage } from '#activity/data';
import type { StoredSession } from '#biometrics/requests';
import { Authentication } from '#platform/authentication';

import type { LiveWorkoutSession, LiveWorkoutTime } from '../LiveWorkout';
import { findDataSource } from '../service/findDataSource';
import { LIVE_WORKOUT_WORKFLOW_KEY, ONGOING_KEYS } from './keys';
import { inOngoingTurn } from './readOngoing';

const { multiRemove, multiSet, setItem } = workoutStorage;

const NOTHING = Object.fromEntries(Object.values(ONGOING_KEYS).map((key) => [key, '']));

/**
 * Makes the change only if the keys still hold that session, as a late change may be about the one
 * before.
 */
function whileHeld(sessionID: string, change: () => Promise<void>): Promise<void> {
  return inOngoingTurn(async () => {
    const held = await workoutStorage.getItem(ONGOING_KEYS.sessionID);
    if (held === sessionID) await change();
  });
}

const set = (sessionID: string, name: keyof typeof ONGOING_KEYS, text: string) =>
  whileHeld(sessionID, () => setItem(ONGOING_KEYS[name], text));

/** The values that a pause, a resume, a stop and the band change. */
const describeTimes = (workout: LiveWorkoutSession) => ({
  [ONGOING_KEYS.startTime]: workout.startTime,
  [ONGOING_KEYS.stopTime]: workout.endTime ?? '',
  [ONGOING_KEYS.pauseTimes]: JSON.stringify(workout.pauseTimes),
  [ONGOING_KEYS.pauseStartTime]: workout.pauseStartTime ?? '',
  [ONGOING_KEYS.versionSequenceNumber]: workout.versionSequenceNumber,
  [ONGOING_KEYS.sessionActiveDuration]: String(workout.sessionActiveDuration ?? ''),
  [ONGOING_KEYS.bandChangeTime]: workout.bandChangeTime ?? '',
});

/** Replaces the stored workout. The caller gives the person and the band. */
export function setInitializedLiveWorkout(workout: LiveWorkoutSession): Promise<void> {
  const person = Authentication.getCurrentPersonId().catch(() => null);
  const band = findDataSource().catch(() => null);

  return inOngoingTurn(async () => {
    await multiSet({
      ...NOTHING,
      ...describeTimes(workout),
      [ONGOING_KEYS.localTimeOffset]: String(workout.localTimeOffset ?? ''),
      [ONGOING_KEYS.activityType]: workout.activityType,
      [ONGOING_KEYS.sessionID]: workout.sessionID,
      [ONGOING_KEYS.activitySessionOrigin]: workout.activitySessionOrigin,
      [ONGOING_KEYS.contentId]: workout.contentID ?? '',
      [ONGOING_KEYS.requestID]: workout.requestID ?? '',
      [ONGOING_KEYS.personId]: (await person) ?? '',
      [ONGOING_KEYS.dataSource]: JSON.stringify(await band),
    });
  });
}

export const setOngoingLiveWorkout = (workout: LiveWorkoutSession) =>
  whileHeld(workout.sessionID, () => multiSet(describeTimes(workout)));

/**
 * Called after each answer of the service. From then on, the workout is updated and not created.
 */
export function setOngoingLiveWorkoutVersion(
  sessionID: string,
  { id, version }: Pick<StoredSession, 'id' | 'version'>,
): Promise<void> {
  return whileHeld(sessionID, () =>
    multiSet({ [ONGOING_KEYS.chronelSessionID]: id, [ONGOING_KEYS.version]: version }),
  );
}

export const setOngoingLiveWorkoutScore = (sessionID: string, score: number) =>
  set(sessionID, 'score', String(score));

export const setOngoingLiveWorkoutScoreType = (sessionID: string, scoreType: string) =>
  set(sessionID, 'scoreType', scoreType);

/**
 * Notes when the workout was last seen. If it's found running after the longest time, it ends
 * there.
 */
export const setOngoingLiveWorkoutLastEventTimestamp = (sessionID: string, time: LiveWorkoutTime) =>
  set(sessionID, 'lastEventTimestamp', time);

/** Removes the stored workout. Without an id it removes any, for a sign-out and a deletion. */
export function resetLiveWorkout(sessionID?: string): Promise<void> {
  const remove = () => multiRemove([...Object.values(ONGOING_KEYS), LIVE_WORKOUT_WORKFLOW_KEY]);
  return sessionID === undefined ? inOngoingTurn(remove) : whileHeld(sessionID, remove);
}
