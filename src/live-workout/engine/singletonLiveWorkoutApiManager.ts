import { v4 as uuid } from 'uuid';

import { localTimeOffsetAt } from '#platform/utilities';

import type { LiveWorkoutUpdate } from './LiveWorkout';
import type { LiveWorkoutApiManager } from './LiveWorkoutApiManager';
import {
  notifyNativeCallerWithStartResponse,
  notifyNativeCallerWithStopResponse,
} from './nativeAnswers';
import { singletonLiveWorkoutUpdater as updater } from './singletonLiveWorkoutUpdater';
import { convertNowToLiveWorkoutTimeString } from './stored/times';

/**
 * Whether an update is about the held workout. The one before may still be on its way to the
 * service.
 */
const isOfHeld = (updates: readonly LiveWorkoutUpdate[]) =>
  updates.some(
    (update) =>
      update.updateType === 'sessionStateUpdate' &&
      update.workoutSessionID === updater.session?.sessionID,
  );

/** Calls back with each update of the given type. */
function listenTo<Type extends LiveWorkoutUpdate['updateType']>(
  updateType: Type,
  listener: (update: Extract<LiveWorkoutUpdate, { updateType: Type }>) => void,
): () => void {
  const isMeant = (
    update: LiveWorkoutUpdate,
  ): update is Extract<LiveWorkoutUpdate, { updateType: Type }> => update.updateType === updateType;

  return updater.addListener((_, updates) => {
    if (isOfHeld(updates)) updates.filter(isMeant).forEach((update) => listener(update));
  });
}

export const singletonLiveWorkoutApiManager: LiveWorkoutApiManager = {
  startLiveWorkout(activityType, activitySessionOrigin, bridgeRequestID, contentID) {
    const startTime = convertNowToLiveWorkoutTimeString();
    const result = updater.setUpAndStartSession({
      sessionID: uuid(),
      activityType,
      activitySessionOrigin,
      contentID,
      requestID: bridgeRequestID,
      startTime,
      localTimeOffset: localTimeOffsetAt(startTime),
      sessionState: 'active',
      pauseTimes: [],
      versionSequenceNumber: '0',
    });
    if (bridgeRequestID) notifyNativeCallerWithStartResponse(result, bridgeRequestID);
    return result;
  },

  async stopLiveWorkout(
    sessionID,
    bridgeRequestID,
    finalSummaryCallback,
    sequenceNumber,
    { endTime = convertNowToLiveWorkoutTimeString() } = {},
  ) {
    const result = await updater.stopSession(
      endTime,
      sessionID,
      sequenceNumber,
      finalSummaryCallback,
    );
    if (bridgeRequestID) notifyNativeCallerWithStopResponse(result, bridgeRequestID);
    return result;
  },

  pauseLiveWorkout: () => updater.pauseSession(convertNowToLiveWorkoutTimeString()),
  resumeLiveWorkout: () => updater.resumeSession(convertNowToLiveWorkoutTimeString()),

  registerStateUpdateListener: (listener) =>
    listenTo('sessionLastUpdateCallState', ({ lastUpdateState }) =>
      listener({ type: 'sessionLastUpdateCallState', lastUpdateState }),
    ),
  registerDataUpdateListener: (listener) =>
    listenTo('sessionScoreUpdate', ({ parsedScore }) =>
      listener({ type: 'activityScore', activityScore: parsedScore }),
    ),
};
