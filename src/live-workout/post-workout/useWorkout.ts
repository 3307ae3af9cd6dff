import { ActivityWorkoutDataSilo } from '#activity/data';

/** The workout that page and cards show. What was known stays, while it's asked for and after a failure. */
export function useWorkout(sessionId: string) {
  const state = ActivityWorkoutDataSilo.use({ sessionId });
  const known = state.data ?? ActivityWorkoutDataSilo.getCachedData({ sessionId });

  return {
    state: state.type,
    /** Null also for a workout that is gone. */
    workout: known?.data ?? null,
    session: known?.data?.session ?? null,
  };
}
