import type { ActivityWorkoutSession } from '#activity/data';

const movementsOf = ({ workoutsAIMovementsV2: feature }: ActivityWorkoutSession) =>
  feature?.status === 'Available' ? feature.workoutsAIMovementsV2 : null;

/** The percentage of all repetitions that were in good form. Null without a camera. */
export function extractOverallFormScore(session: ActivityWorkoutSession): number | null {
  return movementsOf(session)?.perfectRepsPercentage ?? null;
}

/** The number of repetitions. Null without a camera. */
export function countRepetitions(session: ActivityWorkoutSession): number | null {
  const entries = movementsOf(session)?.rounds.flatMap(({ exercises }) => exercises);
  return entries?.reduce((sum, { completedReps }) => sum + completedReps, 0) ?? null;
}
