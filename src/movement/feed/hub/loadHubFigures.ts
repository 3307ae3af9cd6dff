import { getState } from '#core/store';
import { describeError } from '#platform/utilities';

import { recommendationActions } from '../../assessments/correctives';
import { sessionDataActions } from '../../assessments/history';
import { isUnasked } from '../../base/lastAnswer';
import { log } from '../../base/log';

const untilSettled = (load: Promise<unknown>) =>
  load.catch((error: unknown) => log.error(`The hub misses data: ${describeError(error)}`));

async function loadResults(): Promise<void> {
  if (isUnasked(getState().braskDomain?.sessionDataResultsState.sessionDataResults)) {
    await sessionDataActions.loadSessionDataResults({ limit: 1 });
  }
  // They depend on the results.
  await recommendationActions.loadWorkoutDates({ fastCache: true });
}

/** Puts into the store what the start has left out, or hasn't got. */
export async function loadHubFigures(): Promise<void> {
  await Promise.all([
    untilSettled(loadResults()),
    untilSettled(sessionDataActions.loadAllCorrectiveDates({ fastCache: true })),
  ]);
}
