// Sends a workout to the service, and counts each call.

import type {
  ActivitySessionOrigin,
  CreateActivitySessionInput,
  SessionDataSource,
} from '#biometrics/requests';
import {
  clearLatencyTimerWithActivityOrigin,
  recordMetricWithActivityOrigin,
  recordStartLatencyTimerWithActivityOrigin,
  recordStopLatencyTimerWithActivityOrigin,
} from '#live-workout/heart-rate';
import { CreationType } from '#platform/health-data';
import { createLogger, localTimeOffsetAt } from '#platform/utilities';

import { filterOutIllegalPauseTimes } from '../stored/times';
import type { UnsavedLiveWorkout } from '../stored/unsaved';
import {
  manualCreateActivitySession,
  manualUpdateActivitySession,
  type SessionAnswer,
} from './sessionRequests';

/** The parts of a workout that the service gets. A waiting record has them too. */
export type LiveWorkoutToStore = Pick<
  UnsavedLiveWorkout,
  | 'sessionID'
  | 'startTime'
  | 'localTimeOffset'
  | 'endTime'
  | 'activityType'
  | 'pauseTimes'
  | 'contentId'
  | 'activitySessionOrigin'
  | 'chronelSessionID'
  | 'version'
  | 'dataSource'
>;

const log = createLogger('LiveWorkoutTELVOOperation');

const fieldsOf = ({ sessionID, ...workout }: LiveWorkoutToStore) => ({
  id: sessionID,
  startTime: workout.startTime,
  endTime: workout.endTime,
  sessionSubtype: workout.activityType,
  localTimeOffset: workout.localTimeOffset ?? localTimeOffsetAt(workout.startTime),
  // If the clock was set back, a pause can be outside its workout.
  activityPause: filterOutIllegalPauseTimes(workout.pauseTimes, workout.endTime).filter(
    ({ pauseStartTime }) => pauseStartTime >= workout.startTime,
  ),
});

export const toNewSession = (
  workout: LiveWorkoutToStore,
  dataSource: SessionDataSource,
): CreateActivitySessionInput => ({
  ...fieldsOf(workout),
  dataSource,
  creationType: CreationType.LiveWorkout,
  activitySessionOrigin: workout.activitySessionOrigin,
  labsHealthContentId: workout.contentId,
});

export async function createLiveWorkoutSession(
  workout: LiveWorkoutToStore,
  dataSource: SessionDataSource,
  limitMs?: number,
): Promise<SessionAnswer> {
  const answer = await manualCreateActivitySession(toNewSession(workout, dataSource), limitMs);
  log.info(`creating live workout ${workout.sessionID}: ${answer.type}`);
  return answer;
}

const UPDATE = 'updateLiveWorkoutScore';
const UPDATE_FAILURES = [
  `${UPDATE}Error`,
  `${UPDATE}VersionIncorrectError`,
  `${UPDATE}TimeoutError`,
  `${UPDATE}InternetError`,
  `${UPDATE}BackgroundError`,
  `${UPDATE}ErrorWithExcludedErrors`,
];

function recordUpdate(answer: SessionAnswer, origin: ActivitySessionOrigin | null) {
  const count = (names: string[], value = 1) =>
    recordMetricWithActivityOrigin(origin, names, 'Count', value);
  const rate = (names: string[], value: number) =>
    recordMetricWithActivityOrigin(origin, names, 'SuccessRate', value);

  if (answer.type === 'Success') {
    recordStopLatencyTimerWithActivityOrigin(origin, UPDATE);
    rate([UPDATE, `${UPDATE}WithExcludedErrors`], 1);
    count([UPDATE, `${UPDATE}WithExcludedErrors`]);
    return count(UPDATE_FAILURES, 0);
  }

  rate([UPDATE], 0);
  count([`${UPDATE}Error`]);
  if (answer.type === 'VersionIdError') return count([`${UPDATE}VersionIncorrectError`]);

  if (answer.subtype === 'Timeout') count([`${UPDATE}TimeoutError`]);
  if (!answer.isInForeground) return count([`${UPDATE}BackgroundError`]);
  if (!answer.isInternetReachable) return count([`${UPDATE}InternetError`]);
  rate([`${UPDATE}WithExcludedErrors`], 0);
  return count([`${UPDATE}ErrorWithExcludedErrors`]);
}

/** Updates the workout. `version` is the latest one from the service. */
export async function updateLiveWorkoutSession(
  workout: LiveWorkoutToStore,
  version: string,
  limitMs?: number,
): Promise<SessionAnswer> {
  const { sessionID, activitySessionOrigin: origin } = workout;
  clearLatencyTimerWithActivityOrigin(origin, UPDATE);
  recordStartLatencyTimerWithActivityOrigin(origin, UPDATE);

  const answer = await manualUpdateActivitySession({ ...fieldsOf(workout), version }, limitMs);
  recordUpdate(answer, origin);
  log.info(`updating live workout ${sessionID}: ${answer.type}`);
  return answer;
}
