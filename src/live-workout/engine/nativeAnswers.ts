// Answers the bands and video players that have asked to begin or end a workout.

import { BivoModule } from '#native';
import { createLogger } from '#platform/utilities';

import type { LiveWorkoutOperationResult } from './LiveWorkout';

const log = createLogger('LiveWorkoutApiManager');

export function notifyNativeCallerWithStartResponse(
  result: LiveWorkoutOperationResult,
  bridgeRequestID: string,
): void {
  log.info(`response live workout start ${bridgeRequestID} to Native: ${result.type}`);
  if (result.type === 'Failure') {
    const { currentLiveWorkout = {}, type } = result.error;
    return BivoModule.onStartLiveWorkout(bridgeRequestID, currentLiveWorkout, type);
  }
  return BivoModule.onStartLiveWorkout(bridgeRequestID, result.currentLiveWorkout, null);
}

/** While the last update is under way, the answer is sent later, through the callback. */
export function notifyNativeCallerWithStopResponse(
  result: LiveWorkoutOperationResult,
  bridgeRequestID: string,
): void {
  log.info(`response live workout stop ${bridgeRequestID} to Native: ${result.type}`);
  if (result.type === 'Pending') return undefined;
  if (result.type === 'Failure') {
    const { currentLiveWorkout = {}, type } = result.error;
    return BivoModule.onStopLiveWorkout(bridgeRequestID, currentLiveWorkout, {}, false, type);
  }
  const { currentLiveWorkout, data } = result;
  const summary = data ? { sessionID: data.id } : {};
  return BivoModule.onStopLiveWorkout(
    bridgeRequestID,
    currentLiveWorkout,
    summary,
    data !== undefined,
    null,
  );
}
