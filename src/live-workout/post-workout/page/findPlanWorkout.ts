import { getAdherenceRecordsForCurrentWeek, type PfpAdherenceRecord } from '#fitness-plan';

/** The index of the workout among this week's plan workouts. -1 for any other. */
export function findPlanWorkout(
  adherence: readonly PfpAdherenceRecord[] | undefined,
  sessionId: string,
): number {
  return getAdherenceRecordsForCurrentWeek(adherence ?? []).findIndex(
    ({ activitySessionId }) => activitySessionId === sessionId,
  );
}
