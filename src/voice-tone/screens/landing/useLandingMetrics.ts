import { useEffect } from 'react';

import { usePageEvent } from '#core/navigation';

import { vbmLatencyMetricsRecorder } from '../../features';

const { stopTimerAndRecordLatency, stopTimerAndRecordForegroundOnlyLatency } =
  vbmLatencyMetricsRecorder;

/** How long a person waited for the page, and for each return to it. */
export function useLandingMetrics(): void {
  useEffect(() => {
    stopTimerAndRecordLatency('homePageToDomainPageLoad');
    stopTimerAndRecordForegroundOnlyLatency('homePageToDomainPageLoadForegroundOnly');
  }, []);

  usePageEvent('didFocus', () => {
    stopTimerAndRecordLatency('homeTabToDomainPageFocus');
    stopTimerAndRecordForegroundOnlyLatency('homeTabToDomainPageFocusForegroundOnly');
  });
}

/** How long they waited for what the page has to show. */
export function useLandingDataMetrics(hasData: boolean): void {
  useEffect(() => {
    if (!hasData) return undefined;
    // Once it is drawn.
    const timer = setTimeout(() => {
      stopTimerAndRecordLatency('homePageToDomainPageLoadedWithData');
      stopTimerAndRecordForegroundOnlyLatency('homePageToDomainPageLoadedWithDataForegroundOnly');
      stopTimerAndRecordForegroundOnlyLatency('feedCardToSummaryPage');
      stopTimerAndRecordForegroundOnlyLatency('hubCardToSummaryPage');
    });
    return () => clearTimeout(timer);
  }, [hasData]);
}
