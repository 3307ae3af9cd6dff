import { useMidnightRolloverLocalDateRefresh } from '#biometrics/data';
import { usePfpDomain } from '#fitness-plan';
import { countWorkoutsCompletedThisWeek, getWorkoutAdherenceGoal } from '#fitness-plan/data';

import { FitnessAdherenceCircle } from './FitnessAdherenceCircle';

/** Shows how many workouts were done this week, beside the week's goal. */
export function PfpAdherenceWidget() {
  // This redraws at midnight, as each new week begins with no workouts.
  useMidnightRolloverLocalDateRefresh();
  const plan = usePfpDomain((state) => state);

  return (
    <FitnessAdherenceCircle
      adheredWeeks={countWorkoutsCompletedThisWeek(plan)}
      goalWeeks={getWorkoutAdherenceGoal(plan)}
    />
  );
}
