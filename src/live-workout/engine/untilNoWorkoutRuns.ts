import { concatMap, filter, firstValueFrom } from 'rxjs';

import { getOngoingLiveWorkout } from './stored/readOngoing';
import { unfinishedWorkouts } from './workouts';

/** Resolves once none runs, is paused or is being saved: at once, if there is none. */
export async function untilNoWorkoutRuns(): Promise<void> {
  await firstValueFrom(
    unfinishedWorkouts.pipe(
      // After a restart it is taken up a little later.
      concatMap(async ({ length }) => length === 0 && (await getOngoingLiveWorkout()) === null),
      filter((isFree) => isFree),
    ),
  );
}
