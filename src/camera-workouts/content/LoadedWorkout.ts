import type { RCatalogWorkoutProperties, RRoundState } from '#camera-workouts/slice';

/** An interactive workout from the catalog that is ready to start. */
export interface LoadedWorkout {
  workoutProperties: RCatalogWorkoutProperties;
  rounds: readonly RRoundState[];
}
