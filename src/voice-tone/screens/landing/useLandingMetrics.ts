import { useEffect } from 'react';

import { usePageEvent } from '#core/navigation';

import { vbmLatencyMetricsRecorder } from '../../features';

const { stopTimerAndRecordLatency, stopTimerAndRecordForegroundOnlyLatency } =
  vbmLatencyMetricsRecorder;

/** Measures how long a person waits for the page, when it opens and on each return. */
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

/** Measures how long a person waits for the page's data. */
export function useLandingDataMetrics(hasData: boolean): void {
  useEffect(() => {
    if (!hasData) return undefined;
    // The timer ends after the data was drawn.
    const timer = setTimeout(() => {
      stopTimerAndRecordLatency('homePageToDomainPageLoadedWithData');
      stopTimerAndRecordForegroundOnlyLatency('homePageToDomainPageLoadedWithDataForegroundOnly');
      stopTimerAndRecordForegroundOnlyLatency('feedCardToSummaryPage');
      stopTimerAndRecordForegroundOnlyLatency('hubCardToSummaryPage');
    });
    return () => clearTimeout(timer);
  }, [hasData]);
}
