import { useEffect, useRef } from 'react';

import { useApisContext } from '#camera-workouts/base';
import { aiwStateOf, allExercisesOf } from '#camera-workouts/slice';
import { perfNow } from '#camera-workouts/vocabulary';
import { useStoreSelector } from '#core/store';

/**
 * Records how long somebody who has pressed NEXT waits for the trainer. Call what it returns when a
 * clip has loaded that is shown.
 */
export function useLoadTimeAfterSkip(): () => void {
  const { metrics } = useApisContext();
  const skippedAt = useRef<number>(undefined);
  const skipped = useStoreSelector(
    (state) =>
      allExercisesOf(aiwStateOf(state).experienceState).filter(
        ({ isSkippedByUser }) => isSkippedByUser,
      ).length,
  );

  useEffect(() => {
    if (skipped > 0) skippedAt.current = perfNow();
  }, [skipped]);

  return () => {
    if (skippedAt.current === undefined) return;
    metrics.assets.videoLoadedAfterSkip(perfNow() - skippedAt.current);
    skippedAt.current = undefined;
  };
}
