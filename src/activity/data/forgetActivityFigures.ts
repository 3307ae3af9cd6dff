import { ActivityWorkoutDataSilo } from './sessions/ActivityWorkoutDataSilo';
import { activitySummaries } from './summary/activitySummaries';

/** Empties both silos. What pages show goes too, and is loaded again. */
export function forgetActivityFigures(): Promise<void> {
  ActivityWorkoutDataSilo.clearCache();
  return activitySummaries.forget();
}
