import { dispatch, getActionCreators, getState } from '#core/store';
import { requestFeedReload } from '#home/feed';
import { braskMetrics } from '#movement/for-workouts';

import { momentNow, momentToDate } from '../../base/dates';
import type { SessionDataResult } from '../../base/records';
import { showGoalCompletedToast } from '../../base/toasts';
import { sessionDataActions } from '../history';
import { correctiveSessionActions } from './correctiveSessionActions';
import {
  loadCorrectiveExerciseMedia,
  loadCorrectiveExercises,
  loadSetsOf,
  storeNextRecommendedSetId,
} from './correctiveSets';
import { syncDevice } from './syncDevice';
import { loadWorkoutDates } from './workoutDays';

/** What these load goes into the store, as does an error. */
export const recommendationActions = {
  loadCorrectiveExercises,
  loadCorrectiveExerciseMedia,
  loadWorkoutDates,

  /** Both, for the newest result. Never rejects. */
  async loadCorrectiveExercisesAndMedia([newest]: readonly SessionDataResult[]): Promise<void> {
    // The store knows what went wrong.
    if (newest) await loadSetsOf(newest).catch(() => {});
  },

  /** Marks today. */
  setJustCompletedCorrectiveSessionDate(): void {
    const days = getState().braskDomain?.recommendations.correctiveSessionDates;
    if (!days) return;
    sessionDataActions.forgetCachedDays();
    dispatch(getActionCreators().setCorrectiveSessionDates([...days, momentToDate(momentNow())]));
  },

  /** The toast, the feed, the session's end, and the next set if it's its week. */
  onCorrectiveSessionEnded: braskMetrics.decorateAsync('onCorrectiveSessionEnded')(
    async (): Promise<void> => {
      showGoalCompletedToast();
      requestFeedReload({ domain: 'Movement' });
      await correctiveSessionActions.endSession();
      const weeklySetId = await storeNextRecommendedSetId();

      const { sessionDataResultsState, recommendations } = getState().braskDomain ?? {};
      const newest = sessionDataResultsState?.sessionDataResults?.[0];
      const current = recommendations?.correctiveExercises?.[0];
      if (!newest || !current || current.id === weeklySetId) return;
      await loadSetsOf(newest, weeklySetId);
      syncDevice();
    },
  ),
};
