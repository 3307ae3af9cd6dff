import { useEffect } from 'react';

import { domainState } from '#camera-workouts/base';
import { STAGE_RULES } from '#camera-workouts/rules';
import { getAiwState } from '#camera-workouts/slice';
import { useIsAttended, usePageHandle } from '#core/navigation';

import { workoutPage } from '../stages/workoutPage';
import { FlowDirector } from './FlowDirector';

const isActive = () => domainState.value === 'active';

/**
 * For the page on which a workout is prepared: its first page takes that place, also beneath
 * another.
 */
export function useWorkoutEntry(): void {
  const page = usePageHandle();
  const isAttended = useIsAttended();

  useEffect(() => () => workoutPage.next(undefined), [page]);
  useEffect(() => workoutPage.next({ page, isAttended }), [page, isAttended]);
}

/** For each page of a workout: ties the two together. */
export function useWorkoutPage(): void {
  const page = usePageHandle();
  const isAttended = useIsAttended();

  useEffect(() => {
    // The workout has ended while the page was loading.
    if (!isActive()) page.goBack();

    return () => {
      const { experienceStage } = getAiwState().experienceState;
      // Else the workout's next page has taken its place.
      if (isActive() && STAGE_RULES[experienceStage].page === page.routeName) {
        workoutPage.next({ page, isAttended: false });
        void FlowDirector.instance?.exit('EXIT');
      }
      workoutPage.next(undefined);
    };
  }, [page]);

  useEffect(() => workoutPage.next({ page, isAttended }), [page, isAttended]);
}
