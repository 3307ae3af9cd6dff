import { useEffect } from 'react';

import { usePageEvent } from '#core/navigation';

import { sleepLandingMetrics as metrics } from '../figures';

/** Records only the timers of the way in that was taken, as no others run. */
const stop = metrics.stopTimerAndRecordForegroundOnlyLatency;

export function useSleepLandingMetrics(hasFigures: boolean): void {
  useEffect(() => {
    stop('InitialRenderFromHomePage');
    // Otherwise a later visit would end the wait for figures that never came.
    return () => metrics.clearLatencyStartEvent('FirstRenderFromHomePageWithTELVOData');
  }, []);

  usePageEvent('didFocus', () => void stop('FocusFromHomeTabNavigation'));

  useEffect(() => {
    if (hasFigures) stop('FirstRenderFromHomePageWithTELVOData');
  }, [hasFigures]);
}
