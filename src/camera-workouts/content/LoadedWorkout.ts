import type { CatalogWorkoutSchema } from '#camera-workouts/samples';
import type { RCatalogWorkoutProperties, RRoundState } from '#camera-workouts/slice';

/** An interactive workout from the catalog, ready to begin. */
export interface LoadedWorkout {
  workoutProperties: RCatalogWorkoutProperties;
  rounds: readonly RRoundState[];
}

/** What the catalog's content holds, once it's parsed. */
export interface ParsedCatalogWorkout {
  loadedWorkout: LoadedWorkout;
  workoutSchema: CatalogWorkoutSchema;
  workoutTitle: string;
}
