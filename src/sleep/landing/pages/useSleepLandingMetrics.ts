import { useEffect } from 'react';

import { usePageEvent } from '#core/navigation';

import { sleepLandingMetrics as metrics } from '../figures';

/** Records nothing unless the timer runs: only those of the way in that was taken do. */
const stop = metrics.stopTimerAndRecordForegroundOnlyLatency;

export function useSleepLandingMetrics(hasFigures: boolean): void {
  useEffect(() => {
    stop('InitialRenderFromHomePage');
    // Or a later visit, by another way, would end the wait for figures that never came.
    return () => metrics.clearLatencyStartEvent('FirstRenderFromHomePageWithTELVOData');
  }, []);

  usePageEvent('didFocus', () => void stop('FocusFromHomeTabNavigation'));

  useEffect(() => {
    if (hasFigures) stop('FirstRenderFromHomePageWithTELVOData');
  }, [hasFigures]);
}
