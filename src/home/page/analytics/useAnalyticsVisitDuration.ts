import { useEffect, useEffectEvent, useRef } from 'react';

import { usePageEvent } from '#core/navigation';
import type { UpdateState } from '#home/cards';
import { homePageLogEvent, homePageMetrics } from '#home/feed';
import { onAppStateChange, type AppStateStatus } from '#native';
import { monotonicNow } from '#platform/utilities';

interface FeedCondition {
  loading: boolean;
  updateState: UpdateState;
  hasData: boolean;
}

/** Tells how long the person stayed, whenever they leave the feed or the application. */
export function useAnalyticsVisitDuration({ loading, updateState, hasData }: FeedCondition): void {
  const visit = useRef({ startedAt: 0, isFirst: true, isFocused: true });
  const count = (method: string) => homePageMetrics.recordCounter(method, 'Count', Number(loading));

  function sendVisit() {
    void homePageLogEvent({
      name: 'home_page_visit_duration',
      metrics: {
        duration: monotonicNow() - visit.current.startedAt,
        first_visit: Number(visit.current.isFirst),
        loading: Number(loading),
        loading_state: updateState,
        has_data: Number(hasData),
      },
    });
  }

  const onAppState = useEffectEvent((state: AppStateStatus) => {
    if (state === 'active') {
      visit.current.startedAt = monotonicNow();
      count('AppActiveFeedWhileLoading');
    } else if (state === 'background') {
      count('AppInactiveFeedWhileLoading');
      if (visit.current.isFocused) sendVisit();
    }
  });

  useEffect(() => {
    visit.current.startedAt = monotonicNow();
    return onAppStateChange((state) => onAppState(state));
  }, []);

  usePageEvent('willFocus', () => {
    // The page may report its very first focus too, which begins no second visit.
    const { isFirst, isFocused } = visit.current;
    visit.current = { startedAt: monotonicNow(), isFirst: isFirst && isFocused, isFocused: true };
    count('FocusFeedWhileLoading');
  });

  usePageEvent('willBlur', () => {
    visit.current.isFocused = false;
    count('BlurFeedWhileLoading');
    sendVisit();
  });
}
