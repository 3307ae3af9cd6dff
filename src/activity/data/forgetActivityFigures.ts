import { ActivityWorkoutDataSilo } from './sessions/ActivityWorkoutDataSilo';
import { activitySummaries } from './summary/activitySummaries';

/** Empties both silos. The figures that pages show are removed too, and loaded again. */
export function forgetActivityFigures(): Promise<void> {
  ActivityWorkoutDataSilo.clearCache();
  return activitySummaries.forget();
}
