import { useEffect, useRef } from 'react';

import { usePageEvent } from '#core/navigation';
import { useStoreSelector } from '#core/store';
import { braskMetrics } from '#movement/for-workouts';

import { braskAnalyticsEventLogger } from '../../services/analytics';

const TIME_ON_PAGE = 'domain_time_on_page';
const timerOf = (item: string) => `BraskDomainPage.populate.${item}`;

/** Measures how long people look at the page, and wait for each kind of data. */
export function useDomainMetrics(): void {
  const { sessionDataResultsState, recommendations, mediaState } =
    useStoreSelector(({ braskDomain }) => braskDomain) ?? {};
  const items = {
    correctiveExercises: recommendations?.correctiveExercises,
    correctiveSessionDates: recommendations?.correctiveSessionDates,
    manualAdherenceDates: recommendations?.manualAdherenceDates,
    workoutSessionDates: recommendations?.workoutSessionDates,
    sessionDataResults: sessionDataResultsState?.sessionDataResults,
    correctiveExercisesMedia: mediaState?.correctiveExercisesMedia,
  };
  const awaited = useRef(new Set<string>());

  usePageEvent('didFocus', () => {
    braskAnalyticsEventLogger.logViewNavigation('brask_domain_page');
    braskMetrics.clearLatencyStartEvent(TIME_ON_PAGE);
    braskMetrics.startLatencyTimer(TIME_ON_PAGE);
    for (const [item, value] of Object.entries(items)) {
      if (value || awaited.current.has(item)) continue;
      awaited.current.add(item);
      braskMetrics.startLatencyTimer(timerOf(item));
    }
  });
  usePageEvent('didBlur', () => {
    braskMetrics.stopTimerAndRecordForegroundOnlyLatency(TIME_ON_PAGE);
  });

  useEffect(() => {
    for (const [item, value] of Object.entries(items)) {
      if (!value || !awaited.current.delete(item)) continue;
      braskMetrics.stopTimerAndRecordForegroundOnlyLatency(timerOf(item));
    }
  });
}
