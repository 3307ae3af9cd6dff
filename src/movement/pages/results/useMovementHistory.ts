import { useEffect } from 'react';

import { getState } from '#core/store';

import { recommendationActions } from '../../domain/correctives';
import { sessionDataActions } from '../../domain/history';
import { braskUserInfoFetcher } from '../../parts/person';

const CACHED = { fastCache: true };

async function loadMissing(): Promise<void> {
  const { sessionDataResultsState, recommendations, username } = getState().braskDomain ?? {};
  await Promise.allSettled([
    username === undefined && braskUserInfoFetcher.fetchCurrentUserName(),
    !recommendations?.correctiveSessionDates && sessionDataActions.loadAllCorrectiveDates(CACHED),
    !sessionDataResultsState?.sessionDataResults &&
      sessionDataActions.loadSessionDataResults(CACHED),
  ]);
  // They depend on the results.
  if (!recommendations?.workoutSessionDates) await recommendationActions.loadWorkoutDates(CACHED);
}

/** The pages here may be the first that need the history. What fails stands in the store. */
export function useMovementHistory(attempt = 0): void {
  useEffect(() => void loadMissing().catch(() => {}), [attempt]);
}
