import { DateTime } from 'luxon';

import { dispatch, getActionCreators, getState } from '#core/store';
import { braskMetrics } from '#movement/for-workouts';
import { fetchHealthSessionInstances, type HealthSessionInstance } from '#programs';

import { filterOnlyDatesInRange, getLocalStartOfCurrentMonth, momentNow } from '../../base/dates';
import { loadIntoStore } from '../../base/forPerson';
import { log } from '../../base/log';
import type { SessionDataResult } from '../../base/records';
import { braskAnalyticsEventLogger, EVENT_NAMES } from '../../services/analytics';

const DAY_LENGTH = 'yyyy-MM-dd'.length;

/** Each id once, beginning with those of the first result. */
export function getRecommendedWorkoutsIds(results: readonly SessionDataResult[]): string[] {
  const ids = results.flatMap(({ dayString, sessionSummary }) => {
    const [set] = sessionSummary.recommendedWorkoutSets;
    if (!set) log.warn(`The assessment of ${dayString} recommends no workouts`);
    return set?.exerciseIds ?? [];
  });
  return [...new Set(ids)];
}

/**
 * Gives the days of this month, in the time zones of the sessions. Those of this week are always
 * there, as it may have begun in the month before.
 */
const toRecentDays = (sessions: readonly HealthSessionInstance[]): string[] =>
  filterOnlyDatesInRange(
    sessions.map(({ startTime }) => startTime.slice(0, DAY_LENGTH)),
    DateTime.min(getLocalStartOfCurrentMonth(), momentNow().startOf('week')),
    momentNow(),
  );

/**
 * Loads the days of this month on which a recommended workout was done. With `fastCache`, known
 * days are good enough for now, and the store gets new ones later.
 */
export const loadWorkoutDates = braskMetrics.decorateAsync('loadWorkoutDates')(async ({
  fastCache = false,
}: { fastCache?: boolean } = {}): Promise<void> => {
  const { sessionDataResultsState, recommendations } = getState().braskDomain ?? {};
  const results = sessionDataResultsState?.sessionDataResults;
  if (!results) return;
  const actions = getActionCreators();
  dispatch(actions.setWorkoutSessionDatesLoading());

  const ids = getRecommendedWorkoutsIds(results);
  if (ids.length === 0) {
    dispatch(actions.setWorkoutSessionDates([]));
    return;
  }
  const loaded = loadIntoStore(
    'failed retrieving workout session dates',
    () => fetchHealthSessionInstances(ids),
    {
      keep(sessions) {
        const days = toRecentDays(sessions);
        const before = getState().braskDomain?.recommendations.workoutSessionDates;
        if (before && days.some((day) => !before.includes(day))) {
          braskAnalyticsEventLogger.logViewNavigation(EVENT_NAMES.recommendedWorkoutsEndEventName);
        }
        dispatch(actions.setWorkoutSessionDates(days));
      },
      fail: (error) => dispatch(actions.setWorkoutSessionDatesError(error)),
    },
  );
  // An error is in the store already.
  if (fastCache && recommendations?.workoutSessionDates) loaded.catch(() => {});
  else await loaded;
});
