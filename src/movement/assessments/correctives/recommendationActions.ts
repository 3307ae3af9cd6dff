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

/** Loads recommendations into the store, including errors. */
export const recommendationActions = {
  loadCorrectiveExercises,
  loadCorrectiveExerciseMedia,
  loadWorkoutDates,

  /** Loads the sets and films for the newest result. Never rejects. */
  async loadCorrectiveExercisesAndMedia([newest]: readonly SessionDataResult[]): Promise<void> {
    // An error is in the store already.
    if (newest) await loadSetsOf(newest).catch(() => {});
  },

  /** Marks today as done. */
  setJustCompletedCorrectiveSessionDate(): void {
    const days = getState().braskDomain?.recommendations.correctiveSessionDates;
    if (!days) return;
    sessionDataActions.forgetCachedDays();
    dispatch(getActionCreators().setCorrectiveSessionDates([...days, momentToDate(momentNow())]));
  },

  /**
   * Shows the toast, reloads the feed, ends the session, and loads the next set if its week has
   * come.
   */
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
