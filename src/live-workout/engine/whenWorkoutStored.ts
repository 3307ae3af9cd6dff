import { concatMap, filter, firstValueFrom } from 'rxjs';

import { isKeptWorkoutWaiting } from '#activity';
import { createLogger, describeError, sleep } from '#platform/utilities';

import { liveWorkoutDurations } from './durations';
import { racedGetActivitySessionBasicInfo } from './service/sessionRequests';
import { whenNothingWaits } from './service/whenNothingWaits';
import { getOngoingLiveWorkout } from './stored/readOngoing';
import { unfinishedWorkouts, type Workout } from './workouts';

const log = createLogger('LiveWorkoutUpdater');

async function isHeld(sessionId: string, unfinished: readonly Workout[]): Promise<boolean> {
  if (unfinished.some(({ session }) => session.sessionID === sessionId)) return true;
  // After a restart, a stored workout is continued a little later.
  return (await getOngoingLiveWorkout())?.sessionID === sessionId;
}

/**
 * Resolves once the phone no longer holds the session, which may be after a restart. Tells whether
 * the health data service has it.
 */
export async function whenWorkoutStored(sessionId: string): Promise<boolean> {
  await firstValueFrom(
    unfinishedWorkouts.pipe(
      concatMap((unfinished) => isHeld(sessionId, unfinished)),
      filter((isStillHeld) => !isStillHeld),
    ),
  );
  await whenNothingWaits(sessionId);

  for (;;) {
    try {
      // Camera workouts wait elsewhere. This is asked before the service, as the workout could be
      // sent between the two questions.
      const isKept = await isKeptWorkoutWaiting(sessionId);
      const isStored = (await racedGetActivitySessionBasicInfo(sessionId)) !== null;
      if (isStored || !isKept) return isStored;
    } catch (error) {
      log.warn(`The service doesn't say whether it has ${sessionId}: ${describeError(error)}`);
    }
    await sleep(liveWorkoutDurations.updatePeriod);
  }
}
