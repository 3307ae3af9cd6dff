import { useEffect } from 'react';

import {
  ActivityWorkoutDataSilo,
  refreshWorkoutDataSilo,
  resetCurrentViewingActivityDetailsPages,
  setCurrentViewingActivityDetailsPages,
} from '#activity/data';
import { useIsPageFocused } from '#core/navigation';
import { useAskAgain } from '#platform/loading';

interface NewestWorkoutOptions {
  /** Whether the workout couldn't be loaded. */
  hasFailed: boolean;
  /**
   * Whether the service lacks the workout or some of its figures. They are loaded once it has them.
   */
  isIncomplete?: boolean;
}

/**
 * Reloads a page's workout after a sync, and whenever the page comes to the front, as its points
 * may have arrived by then. The cache never expires by itself.
 */
export function useNewestWorkout(sessionId: string, options: NewestWorkoutOptions): void {
  const { hasFailed, isIncomplete = false } = options;
  const isInFront = useIsPageFocused();

  useEffect(() => {
    if (!isInFront) return undefined;
    setCurrentViewingActivityDetailsPages(sessionId);
    // If the silo has no data, it loads them by itself.
    if (ActivityWorkoutDataSilo.getCachedData({ sessionId }))
      void refreshWorkoutDataSilo(sessionId);
    return resetCurrentViewingActivityDetailsPages;
  }, [isInFront, sessionId, isIncomplete]);

  useAskAgain(hasFailed ? 'failed' : undefined, (isNetworkBack) => {
    // A workout that is already shown has a toast for each failure, and one is enough.
    const isKnown = ActivityWorkoutDataSilo.getCachedData({ sessionId }) !== null;
    if (isNetworkBack || !isKnown) void refreshWorkoutDataSilo(sessionId);
  });
}
