import { useEffect, useEffectEvent } from 'react';

import {
  ActivityWorkoutDataSilo,
  refreshWorkoutDataSilo,
  resetCurrentViewingActivityDetailsPages,
  setCurrentViewingActivityDetailsPages,
} from '#activity/data';
import { useIsPageFocused } from '#core/navigation';
import { onInternetReachable } from '#platform/utilities';

interface NewestWorkoutOptions {
  /** Something couldn't be loaded. It's tried again once the network is back. */
  hasFailed: boolean;
  loadAgain: () => unknown;
  /** The service lacks the workout, or some of its figures. They are asked for once it has them. */
  isIncomplete?: boolean;
}

/**
 * Loads a page's workout again after a sync, and whenever the page comes to the front: a workout in
 * memory never grows old, and its points may have come since.
 */
export function useNewestWorkout(sessionId: string, options: NewestWorkoutOptions): void {
  const { hasFailed, loadAgain, isIncomplete = false } = options;
  const isInFront = useIsPageFocused();

  useEffect(() => {
    if (!isInFront) return undefined;
    setCurrentViewingActivityDetailsPages(sessionId);
    // What it lacks, the silo loads by itself.
    if (ActivityWorkoutDataSilo.getCachedData({ sessionId }))
      void refreshWorkoutDataSilo(sessionId);
    return resetCurrentViewingActivityDetailsPages;
  }, [isInFront, sessionId, isIncomplete]);

  const onReturn = useEffectEvent(() => void loadAgain());
  useEffect(() => (hasFailed ? onInternetReachable(() => onReturn()) : undefined), [hasFailed]);
}
