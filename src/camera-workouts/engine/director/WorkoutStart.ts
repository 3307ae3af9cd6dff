import type { LoadedWorkout } from '#camera-workouts/content';
import type { CheckInCatalogWorkout } from '#camera-workouts/slice';
import type { WorkoutCancellation, WorkoutCompletionResult } from '#camera-workouts/vocabulary';

export type WorkoutStart = {
  catalogId: string;
  /** Only one of these two is called, and only once. */
  onWorkoutCompleted: (result: WorkoutCompletionResult) => void;
  onWorkoutCanceled?: (result: WorkoutCancellation) => void;
} & (
  | { workoutMode: 'Interactive'; workout: LoadedWorkout }
  | { workoutMode: 'CheckIn'; workout: CheckInCatalogWorkout }
);
