import { withConsumingDefaultPageContext } from '#camera-workouts/base';
import { useWorkoutPage } from '#camera-workouts/engine';
import { aiwStateOf } from '#camera-workouts/slice';
import { useStoreSelector } from '#core/store';

import { CheckInExperienceView } from './checkIn/CheckInExperienceView';
import { InteractiveExperienceView } from './interactive/InteractiveExperienceView';

/** The page of a workout, from the leveler to the last write. */
function AiwExperience() {
  useWorkoutPage();
  const workoutMode = useStoreSelector((state) => aiwStateOf(state).experienceState.workoutMode);
  return workoutMode === 'CheckIn' ? <CheckInExperienceView /> : <InteractiveExperienceView />;
}

export default withConsumingDefaultPageContext(AiwExperience);
