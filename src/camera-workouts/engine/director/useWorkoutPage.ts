import { useEffect } from 'react';

import { domainState } from '#camera-workouts/base';
import { STAGE_RULES } from '#camera-workouts/rules';
import { getAiwState } from '#camera-workouts/slice';
import { useIsPageFocused, usePageHandle } from '#core/navigation';

import { workoutPage } from '../stages/workoutPage';
import { FlowDirector } from './FlowDirector';

const isActive = () => domainState.value === 'active';

/**
 * Used by the page that prepares a workout. The workout's first page replaces it, even if another
 * page covers it.
 */
export function useWorkoutEntry(): void {
  const page = usePageHandle();
  const isInFront = useIsPageFocused();

  useEffect(() => () => workoutPage.next(undefined), [page]);
  useEffect(() => workoutPage.next({ page, isInFront }), [page, isInFront]);
}

/**
 * Used by each page of a workout. The page closes when the workout ends, and the workout ends when
 * the page is closed.
 */
export function useWorkoutPage(): void {
  const page = usePageHandle();
  const isInFront = useIsPageFocused();

  useEffect(() => {
    // The workout may have ended while the page was loading.
    if (!isActive()) page.goBack();

    return () => {
      const { experienceStage } = getAiwState().experienceState;
      // If this isn't the stage's page, the workout's next page has replaced it, so the workout
      // continues.
      if (isActive() && STAGE_RULES[experienceStage].page === page.routeName) {
        workoutPage.next({ page, isInFront: false });
        void FlowDirector.instance?.exit('EXIT');
      }
      workoutPage.next(undefined);
    };
  }, [page]);

  useEffect(() => workoutPage.next({ page, isInFront }), [page, isInFront]);
}
