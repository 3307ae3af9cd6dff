// What a band or a video player is answered that has asked for a workout to begin or end.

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

/** A pending one is answered after the last update, through the callback that it was given. */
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
