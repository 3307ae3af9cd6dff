import { useEffect } from 'react';

import { useBivoPageMetrics, type PageState } from '#biometrics/data';
import { createMetrics } from '#platform/metrics';

const activityLandingMetrics = createMetrics({
  serviceName: 'RivuzeAppActivityLanding',
  metrics: {
    InitialRenderFromHomePage: [],
    FirstRenderFromHomePageWithTELVOData: [],
    FocusFromHomeTabNavigation: [],
    InitialScrolling: [],
    InitialRenderFromHomeLiveTab: [],
  },
});

const UNTIL_FIGURES = 'FirstRenderFromHomePageWithTELVOData';

export function useLandingMetrics(state: PageState) {
  const { reportPageState, reportPullToRefresh } = useBivoPageMetrics('ActivityLanding');

  useEffect(() => {
    activityLandingMetrics.startLatencyTimer(UNTIL_FIGURES);
    return () => activityLandingMetrics.clearLatencyStartEvent(UNTIL_FIGURES);
  }, []);

  useEffect(() => {
    reportPageState(state);
    if (state === 'Ready')
      activityLandingMetrics.stopTimerAndRecordForegroundOnlyLatency(UNTIL_FIGURES);
  }, [state, reportPageState]);

  return { reportPullToRefresh };
}
