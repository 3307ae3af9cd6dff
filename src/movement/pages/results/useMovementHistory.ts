import { getState } from '#core/store';
import { useAsyncLoader } from '#platform/loading';

import { recommendationActions } from '../../assessments/correctives';
import { sessionDataActions } from '../../assessments/history';
import { isUnasked } from '../../base/lastAnswer';
import { braskUserInfoFetcher } from '../../base/person';

const CACHED = { fastCache: true };

async function loadMissing(): Promise<void> {
  const { sessionDataResultsState, recommendations } = getState().braskDomain ?? {};
  await Promise.all([
    // The phone knows the name, and it may have changed.
    braskUserInfoFetcher.fetchCurrentUserName(),
    isUnasked(recommendations?.correctiveSessionDates) &&
      sessionDataActions.loadAllCorrectiveDates(CACHED),
    isUnasked(sessionDataResultsState?.sessionDataResults) &&
      sessionDataActions.loadSessionDataResults(CACHED),
  ]);
  // Loaded later, as the workout days depend on the results.
  if (isUnasked(recommendations?.workoutSessionDates)) {
    await recommendationActions.loadWorkoutDates(CACHED);
  }
}

/**
 * Loads the history if these pages are the first that need it. Errors are in the store. Gives the
 * function that loads it again.
 */
export const useMovementHistory = (): (() => void) => useAsyncLoader(loadMissing).reload;
