import { getState } from '#core/store';
import { describeError, isYoungerThan, ONE_HOUR_MS } from '#platform/utilities';

import { recommendationActions } from '../../assessments/correctives';
import { sessionDataActions } from '../../assessments/history';
import { isDebugFlagOverride } from '../../base/debugFlags';
import { isUnasked } from '../../base/lastAnswer';
import { log } from '../../base/log';
import { createMovementMemory } from '../../base/resultCache';
import { storedIsFirstTimeUser } from '../../base/storedValues';

/**
 * Whether the person is known to have no result. If nobody knows, they may have a score, and the
 * card waits for it.
 */
export const isKnownToBeNew = async (): Promise<boolean> =>
  isDebugFlagOverride('OVERRIDE_FTUE_AS_TRUE') || (await storedIsFirstTimeUser.read()) === true;

const untilSettled = (load: Promise<unknown>) =>
  load.catch((error: unknown) => log.error(`The hub misses data: ${describeError(error)}`));

/**
 * For this time, results aren't asked for again: every sync loads the cards, but no sync brings a
 * result.
 */
const FRESH_MS = ONE_HOUR_MS;
/** When the newest result was last asked for. The start does this when the hub first loads. */
const asked = createMovementMemory(() => ({ at: Date.now() }));

/** Asks for the newest result, which may be from another phone. */
async function askAgain(): Promise<void> {
  const results = await sessionDataActions.loadSessionDataResults({ limit: 1 });
  asked.set({ at: Date.now() });
  await recommendationActions.loadCorrectiveExercisesAndMedia(results);
}

async function loadResults(): Promise<void> {
  if (isUnasked(getState().braskDomain?.sessionDataResultsState.sessionDataResults)) {
    await sessionDataActions.loadSessionDataResults({ limit: 1 });
  }
  // Loaded later, as the workout days depend on the results.
  await untilSettled(recommendationActions.loadWorkoutDates({ fastCache: true }));
}

/**
 * Loads what the start has left out, or hasn't got. Rejects without the results, so that the hub
 * asks again.
 */
export async function loadHubFigures(): Promise<void> {
  if (!isYoungerThan(asked.get().at, FRESH_MS)) await askAgain();
  if (await isKnownToBeNew()) return;
  await Promise.all([
    loadResults(),
    untilSettled(sessionDataActions.loadCorrectiveDatesThisWeek()),
  ]);
}
