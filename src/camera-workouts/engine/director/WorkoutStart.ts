import type { LoadedWorkout } from '#camera-workouts/content';
import type { CheckInCatalogWorkout } from '#camera-workouts/slice';
import type { WorkoutCancellation, WorkoutCompletionResult } from '#camera-workouts/vocabulary';

export type WorkoutStart = {
  catalogId: string;
  /** One of the two is called, once. */
  onWorkoutCompleted: (result: WorkoutCompletionResult) => void;
  onWorkoutCanceled?: (result: WorkoutCancellation) => void;
} & (
  | { workoutMode: 'Interactive'; workout: LoadedWorkout }
  | { workoutMode: 'CheckIn'; workout: CheckInCatalogWorkout }
);
