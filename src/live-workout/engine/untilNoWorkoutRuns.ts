import { concatMap, filter, firstValueFrom } from 'rxjs';

import { getOngoingLiveWorkout } from './stored/readOngoing';
import { unfinishedWorkouts } from './workouts';

/** Resolves once no workout is running, paused or being saved. */
export async function untilNoWorkoutRuns(): Promise<void> {
  await firstValueFrom(
    unfinishedWorkouts.pipe(
      // After a restart, a stored workout is continued a little later.
      concatMap(async ({ length }) => length === 0 && (await getOngoingLiveWorkout()) === null),
      filter((isFree) => isFree),
    ),
  );
}
