import { useEffect, useRef, useState } from 'react';

import { useApisContext } from '#camera-workouts/base';
import { aiwStateOf, allExercisesOf } from '#camera-workouts/slice';
import { perfNow } from '#camera-workouts/vocabulary';
import { useStoreSelector } from '#core/store';

/**
 * Records how long a person waits for the trainer after pressing NEXT. Call the returned function
 * when a visible clip has loaded.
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

  // If the page opens again during a workout, earlier skips don't count.
  const [before] = useState(skipped);
  useEffect(() => {
    if (skipped > before) skippedAt.current = perfNow();
  }, [skipped, before]);

  return () => {
    if (skippedAt.current === undefined) return;
    metrics.assets.videoLoadedAfterSkip(perfNow() - skippedAt.current);
    skippedAt.current = undefined;
  };
}
