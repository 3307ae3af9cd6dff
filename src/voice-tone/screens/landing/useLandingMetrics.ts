import { useEffect } from 'react';

import { usePageEvent } from '#core/navigation';

import { vbmLatencyMetricsRecorder } from '../../features';

const { stopTimerAndRecordLatency, stopTimerAndRecordForegroundOnlyLatency } =
  vbmLatencyMetricsRecorder;

/** How long a person waited for the page, for each return to it, and for its figures. */
export function useLandingMetrics(hasData: boolean): void {
  useEffect(() => {
    stopTimerAndRecordLatency('homePageToDomainPageLoad');
    stopTimerAndRecordForegroundOnlyLatency('homePageToDomainPageLoadForegroundOnly');
  }, []);

  usePageEvent('didFocus', () => {
    stopTimerAndRecordLatency('homeTabToDomainPageFocus');
    stopTimerAndRecordForegroundOnlyLatency('homeTabToDomainPageFocusForegroundOnly');
  });

  useEffect(() => {
    if (!hasData) return undefined;
    // Once they are drawn.
    const timer = setTimeout(() => {
      stopTimerAndRecordLatency('homePageToDomainPageLoadedWithData');
      stopTimerAndRecordForegroundOnlyLatency('homePageToDomainPageLoadedWithDataForegroundOnly');
      stopTimerAndRecordForegroundOnlyLatency('feedCardToSummaryPage');
      stopTimerAndRecordForegroundOnlyLatency('hubCardToSummaryPage');
    });
    return () => clearTimeout(timer);
  }, [hasData]);
}
