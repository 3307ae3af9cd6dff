import { getAdherenceRecordsForCurrentWeek, type PfpAdherenceRecord } from '#fitness-plan';

/** Which of the plan's workouts of this week it was, from 0. -1 for any other. */
export function findPlanWorkout(
  adherence: readonly PfpAdherenceRecord[] | undefined,
  sessionId: string,
): number {
  return getAdherenceRecordsForCurrentWeek(adherence ?? []).findIndex(
    ({ activitySessionId }) => activitySessionId === sessionId,
  );
}
