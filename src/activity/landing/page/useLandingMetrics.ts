import { useCallback, useEffect, useRef } from 'react';

import { activityLandingMetrics as metrics } from '#activity/data';
import { useBivoPageMetrics, type PageState } from '#biometrics/data';
import { usePageEvent } from '#core/navigation';

/** Records nothing unless the timer runs: only those of the way in that was taken do. */
const stop = metrics.stopTimerAndRecordForegroundOnlyLatency;

export function useLandingMetrics(state: PageState) {
  const { reportPageState, reportPullToRefresh } = useBivoPageMetrics('ActivityLanding');
  const hasScrolled = useRef(false);

  useEffect(() => {
    stop('InitialRenderFromHomePage');
    stop('InitialRenderFromHomeLiveTab');
    metrics.startLatencyTimer('InitialScrolling');
    // Or a later visit, by another way, would end the wait for figures that never came.
    return () => metrics.clearLatencyStartEvent('FirstRenderFromHomePageWithTELVOData');
  }, []);

  usePageEvent('didFocus', () => void stop('FocusFromHomeTabNavigation'));

  useEffect(() => {
    reportPageState(state);
    if (state === 'Ready') stop('FirstRenderFromHomePageWithTELVOData');
  }, [state, reportPageState]);

  const reportScroll = useCallback(() => {
    if (!hasScrolled.current) stop('InitialScrolling');
    hasScrolled.current = true;
  }, []);

  return { reportPullToRefresh, reportScroll };
}
