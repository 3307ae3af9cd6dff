import { getState } from '#core/store';
import { useAsyncLoader } from '#platform/loading';

import { recommendationActions } from '../../assessments/correctives';
import { sessionDataActions } from '../../assessments/history';
import { isUnasked } from '../../base/lastAnswer';
import { braskUserInfoFetcher } from '../../base/person';

const CACHED = { fastCache: true };

async function loadMissing(): Promise<void> {
  const { sessionDataResultsState, recommendations, username } = getState().braskDomain ?? {};
  await Promise.all([
    username === undefined && braskUserInfoFetcher.fetchCurrentUserName(),
    isUnasked(recommendations?.correctiveSessionDates) &&
      sessionDataActions.loadAllCorrectiveDates(CACHED),
    isUnasked(sessionDataResultsState?.sessionDataResults) &&
      sessionDataActions.loadSessionDataResults(CACHED),
  ]);
  // They depend on the results.
  if (isUnasked(recommendations?.workoutSessionDates)) {
    await recommendationActions.loadWorkoutDates(CACHED);
  }
}

/**
 * The pages here may be the first that need the history. What fails stands in the store. Answers the
 * way to ask again.
 */
export const useMovementHistory = (): (() => void) => useAsyncLoader(loadMissing).reload;
