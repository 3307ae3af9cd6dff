import * as v from 'valibot';

import type { BivoEvent } from '#native';
import { SessionSubtype } from '#platform/health-data';
import { createLogger, describeError } from '#platform/utilities';

import { notifyNativeCallerWithStopResponse } from './nativeAnswers';
import { singletonLiveWorkoutApiManager as manager } from './singletonLiveWorkoutApiManager';
import { singletonLiveWorkoutUpdater as updater } from './singletonLiveWorkoutUpdater';
import { convertNowToLiveWorkoutTimeString } from './stored/times';

/** A newer band may know more kinds of workouts. */
const ActivityType = v.fallback(v.enum(SessionSubtype), SessionSubtype.Other);

const log = createLogger('LiveWorkoutApiManager');

const handledRequests = new Set<string>();

/**
 * Notes the request that began a workout which a restart has found, so that it isn't handled again.
 */
export const noteHandledRequest = (id: string) => void handledRequests.add(id);

type Request<Type> = Extract<BivoEvent, { eventType: Type }>;

async function start(request: Request<'START'>): Promise<void> {
  const { activityType, activitySessionOrigin: origin, bridgeRequestID, contentID } = request;
  // The band may have ended the last workout while it was out of reach.
  await updater.rebase();
  manager.startLiveWorkout(v.parse(ActivityType, activityType), origin, bridgeRequestID, contentID);
  // The band may have begun this workout long ago.
  await updater.rebase();
}

async function stop(request: Request<'STOP'>): Promise<void> {
  const { bridgeRequestID, sessionID, versionSequenceNumber, waitForFinalSummary } = request;
  const endTime = convertNowToLiveWorkoutTimeString();
  // The request may have waited for the application, and only the band knows when the workout
  // ended.
  await updater.rebase();
  await manager.stopLiveWorkout(
    sessionID,
    bridgeRequestID,
    waitForFinalSummary
      ? (result) => notifyNativeCallerWithStopResponse(result, bridgeRequestID)
      : undefined,
    versionSequenceNumber,
    { endTime },
  );
}

/** Handles the requests of a band or a video player. The same request may come again. */
export async function liveWorkoutEventHandler(event: BivoEvent): Promise<void> {
  const { bridgeRequestID: id, eventType } = event;
  if (handledRequests.has(id)) {
    return log.info(`The ${eventType} request ${id} is ignored: it was handled before.`);
  }
  handledRequests.add(id);

  log.info(`The ${eventType} request ${id}`);
  try {
    await (eventType === 'START' ? start(event) : stop(event));
  } catch (error) {
    log.error(`The ${eventType} request ${id} failed: ${describeError(error)}`);
  }
}
