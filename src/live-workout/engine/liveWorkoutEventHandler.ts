import * as v from 'valibot';

import type { BivoEvent } from '#native';
import { SessionSubtype } from '#platform/health-data';
import { createLogger, describeError } from '#platform/utilities';

import { notifyNativeCallerWithStopResponse } from './nativeAnswers';
import { singletonLiveWorkoutApiManager as manager } from './singletonLiveWorkoutApiManager';
import { singletonLiveWorkoutUpdater as updater } from './singletonLiveWorkoutUpdater';
import { convertNowToLiveWorkoutTimeString } from './stored/times';

/** A newer band may know more kinds. */
const ActivityType = v.fallback(v.enum(SessionSubtype), SessionSubtype.Other);

const log = createLogger('LiveWorkoutApiManager');

const handledRequests = new Set<string>();

/** For the request that began the workout which a restart has found. */
export const noteHandledRequest = (id: string) => void handledRequests.add(id);

type Request<Type> = Extract<BivoEvent, { eventType: Type }>;

async function start(request: Request<'START'>): Promise<void> {
  const { activityType, activitySessionOrigin: origin, bridgeRequestID, contentID } = request;
  // The band may have ended the last one out of reach.
  await updater.rebase();
  manager.startLiveWorkout(v.parse(ActivityType, activityType), origin, bridgeRequestID, contentID);
  // And it may have begun this one long ago.
  await updater.rebase();
}

async function stop(request: Request<'STOP'>): Promise<void> {
  const { bridgeRequestID, sessionID, versionSequenceNumber, waitForFinalSummary } = request;
  const endTime = convertNowToLiveWorkoutTimeString();
  // The request may have waited for the application. The band knows when it ended.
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

/** What a band or a video player asks for. The same request may come again. */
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
