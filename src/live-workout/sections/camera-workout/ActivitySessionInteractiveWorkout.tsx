import type { WorkoutsAIMovementsFeature } from '#biometrics/requests';

/** What the camera has seen of a workout. Not drawn yet. */
export function ActivitySessionInteractiveWorkout(_props: {
  workoutsAIMovements: WorkoutsAIMovementsFeature | null;
}) {
  return null;
}
