import { useEffect } from 'react';

import { oobeMetrics } from '#bedside/device';
import { monotonicNow } from '#platform/utilities';

/** The screens of the placement: the side of the bed, and the three of the page after it. */
export type PlacementScreen = `DevicePlacementStep${1 | 2 | 3 | 4}`;

/** Records how long a screen was shown. */
export function useTimeOnScreen(screen: PlacementScreen): void {
  useEffect(() => {
    const shownAt = monotonicNow();
    return () => oobeMetrics.recordDuration(screen, 'DurationOnScreen', monotonicNow() - shownAt);
  }, [screen]);
}
