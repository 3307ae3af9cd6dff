import { getState } from '#core/store';
import { describeError } from '#platform/utilities';

import { recommendationActions } from '../../assessments/correctives';
import { sessionDataActions } from '../../assessments/history';
import { isDebugFlagOverride } from '../../base/debugFlags';
import { isUnasked } from '../../base/lastAnswer';
import { log } from '../../base/log';
import { storedIsFirstTimeUser } from '../../base/storedValues';

/** Whoever nobody knows may have a score: their card waits for it. */
export const isKnownToBeNew = async (): Promise<boolean> =>
  isDebugFlagOverride('OVERRIDE_FTUE_AS_TRUE') || (await storedIsFirstTimeUser.read()) === true;

const untilSettled = (load: Promise<unknown>) =>
  load.catch((error: unknown) => log.error(`The hub misses data: ${describeError(error)}`));

async function loadResults(): Promise<void> {
  if (isUnasked(getState().braskDomain?.sessionDataResultsState.sessionDataResults)) {
    await sessionDataActions.loadSessionDataResults({ limit: 1 });
  }
  // They depend on the results.
  await untilSettled(recommendationActions.loadWorkoutDates({ fastCache: true }));
}

/**
 * Puts into the store what the start has left out, or hasn't got. Rejects without the results, so
 * that the hub asks again.
 */
export async function loadHubFigures(): Promise<void> {
  await Promise.all([
    loadResults(),
    untilSettled(sessionDataActions.loadCorrectiveDatesThisWeek()),
  ]);
}
