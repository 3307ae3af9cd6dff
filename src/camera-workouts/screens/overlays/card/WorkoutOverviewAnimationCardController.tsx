import { isCardShown } from '#camera-workouts/rules';
import { aiwStateOf } from '#camera-workouts/slice';
import { useStoreSelector } from '#core/store';

import { WorkoutOverviewAnimationCard } from './WorkoutOverviewAnimationCard';

/** For developers: shows an animated overview of the workout in place of a stage's clip. */
export function WorkoutOverviewAnimationCardController() {
  const isShown = useStoreSelector((state) => {
    const aiwState = aiwStateOf(state);
    return isCardShown(aiwState.experienceState.experienceStage, aiwState);
  });
  return isShown ? <WorkoutOverviewAnimationCard /> : null;
}
