import { useCallback, useEffect, useRef } from 'react';

import { activityLandingMetrics as metrics } from '#activity/data';
import { useBivoPageMetrics, type PageState } from '#biometrics/data';
import { usePageEvent } from '#core/navigation';

/** Stops a timer and records its time. Only the timers of the way that led here are running. */
const stop = metrics.stopTimerAndRecordForegroundOnlyLatency;

export function useLandingMetrics(state: PageState) {
  const { reportPageState, reportPullToRefresh } = useBivoPageMetrics('ActivityLanding');
  const hasScrolled = useRef(false);

  useEffect(() => {
    stop('InitialRenderFromHomePage');
    stop('InitialRenderFromHomeLiveTab');
    metrics.startLatencyTimer('InitialScrolling');
    // Otherwise a later visit might stop this timer, if the figures never came.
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
