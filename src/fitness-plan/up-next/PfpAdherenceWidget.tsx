import { useMidnightRolloverLocalDateRefresh } from '#biometrics/data';
import { usePfpDomain } from '#fitness-plan';
import { countWorkoutsCompletedThisWeek, getWorkoutAdherenceGoal } from '#fitness-plan/data';

import { FitnessAdherenceCircle } from './FitnessAdherenceCircle';

/** This week's workouts, beside the week's goal. */
export function PfpAdherenceWidget() {
  // Each week begins with none.
  useMidnightRolloverLocalDateRefresh();
  const plan = usePfpDomain((state) => state);

  return (
    <FitnessAdherenceCircle
      adheredWeeks={countWorkoutsCompletedThisWeek(plan)}
      goalWeeks={getWorkoutAdherenceGoal(plan)}
    />
  );
}
