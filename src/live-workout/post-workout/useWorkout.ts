import { ActivityWorkoutDataSilo } from '#activity/data';

/**
 * The workout that the page and its cards show. The old data stay while it's reloaded, and after a
 * failure.
 */
export function useWorkout(sessionId: string) {
  const state = ActivityWorkoutDataSilo.use({ sessionId });
  const known = state.data ?? ActivityWorkoutDataSilo.getCachedData({ sessionId });

  return {
    state: state.type,
    /** The workout. Null while it loads, and if it was deleted. */
    workout: known?.data ?? null,
    session: known?.data?.session ?? null,
  };
}
