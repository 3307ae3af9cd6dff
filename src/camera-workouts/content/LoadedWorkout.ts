import type { RCatalogWorkoutProperties, RRoundState } from '#camera-workouts/slice';

/** An interactive workout from the catalog, ready to begin. */
export interface LoadedWorkout {
  workoutProperties: RCatalogWorkoutProperties;
  rounds: readonly RRoundState[];
}
