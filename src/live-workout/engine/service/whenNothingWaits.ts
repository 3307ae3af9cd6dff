import { concatMap, filter, firstValueFrom, startWith } from 'rxjs';

import { findUnsavedLiveWorkoutIDs, unsavedLiveWorkoutChanges } from '../stored/unsaved';

/** Resolves once no record of that session is waiting. */
export async function whenNothingWaits(sessionID: string): Promise<void> {
  const waiting = unsavedLiveWorkoutChanges.pipe(
    startWith(undefined),
    concatMap(() => findUnsavedLiveWorkoutIDs((workout) => workout?.sessionID === sessionID)),
  );
  await firstValueFrom(waiting.pipe(filter((ids) => ids.length === 0)));
}
