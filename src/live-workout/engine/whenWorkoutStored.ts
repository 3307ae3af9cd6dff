import { concatMap, filter, firstValueFrom } from 'rxjs';

import { createLogger, describeError, sleep } from '#platform/utilities';

import { liveWorkoutDurations } from './durations';
import { racedGetActivitySessionBasicInfo } from './service/sessionRequests';
import { whenNothingWaits } from './service/whenNothingWaits';
import { getOngoingLiveWorkout } from './stored/readOngoing';
import { unfinishedWorkouts, type Workout } from './workouts';

const log = createLogger('LiveWorkoutUpdater');

async function isHeld(sessionId: string, unfinished: readonly Workout[]): Promise<boolean> {
  if (unfinished.some(({ session }) => session.sessionID === sessionId)) return true;
  // After a restart it is taken up a little later.
  return (await getOngoingLiveWorkout())?.sessionID === sessionId;
}

/**
 * Resolves as soon as nothing of that session is held or waiting any more, which may be after a
 * restart: whether the health data service has it.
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
      return (await racedGetActivitySessionBasicInfo(sessionId)) !== null;
    } catch (error) {
      log.warn(`The service doesn't say whether it has ${sessionId}: ${describeError(error)}`);
      await sleep(liveWorkoutDurations.updatePeriod);
    }
  }
}
