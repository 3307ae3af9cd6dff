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
  /** It couldn't be loaded. */
  hasFailed: boolean;
  /** The service lacks the workout, or some of its figures. They are asked for once it has them. */
  isIncomplete?: boolean;
}

/**
 * Loads a page's workout again after a sync, and whenever the page comes to the front: a workout in
 * memory never grows old, and its points may have come since.
 */
export function useNewestWorkout(sessionId: string, options: NewestWorkoutOptions): void {
  const { hasFailed, isIncomplete = false } = options;
  const isInFront = useIsPageFocused();

  useEffect(() => {
    if (!isInFront) return undefined;
    setCurrentViewingActivityDetailsPages(sessionId);
    // What it lacks, the silo loads by itself.
    if (ActivityWorkoutDataSilo.getCachedData({ sessionId }))
      void refreshWorkoutDataSilo(sessionId);
    return resetCurrentViewingActivityDetailsPages;
  }, [isInFront, sessionId, isIncomplete]);

  useAskAgain(hasFailed ? 'failed' : undefined, (isNetworkBack) => {
    // A workout that is shown has a toast for each failure: one is enough.
    const isKnown = ActivityWorkoutDataSilo.getCachedData({ sessionId }) !== null;
    if (isNetworkBack || !isKnown) void refreshWorkoutDataSilo(sessionId);
  });
}
