import { useEffect } from 'react';

import { useIsPageFocused } from '#core/navigation';
import { homePageMetrics } from '#home/feed';

/**
 * Stops the timer each time the page comes to the front: its first focus may pass while its code
 * loads.
 */
export function useRecordMetricsNavigationFocus(latencyName: string): void {
  const isFocused = useIsPageFocused();

  useEffect(() => {
    if (isFocused) homePageMetrics.stopTimerAndRecordForegroundOnlyLatency(latencyName);
  }, [isFocused, latencyName]);
}
