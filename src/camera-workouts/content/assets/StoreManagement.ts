import type {
  CheckInCatalogWorkout,
  HostedAssets,
  RExperienceState,
  StageVideoDescriptions,
} from '#camera-workouts/slice';
import type { ExerciseTypeId } from '#camera-workouts/vocabulary';

import type { LoadedWorkout } from '../LoadedWorkout';

/** Gets a workout's media and models ready. What can't be had ends the workout. */
export interface StoreManagement {
  /** Puts the workout into the store, at its beginning. */
  initExperienceState(workout: LoadedWorkout | CheckInCatalogWorkout): RExperienceState;
  /** Never rejects. A check-in has no descriptions. */
  initializeWorkoutAssets(
    workout: LoadedWorkout | CheckInCatalogWorkout,
    experience: RExperienceState,
    stageVideos?: StageVideoDescriptions,
  ): Promise<void>;
  /** By `AiwModelKey`, or nothing when a model is missing. */
  fetchPoseModel(): Promise<HostedAssets | undefined>;
  fetchExerciseModels(): Promise<HostedAssets | undefined>;
  resolveAndPrefetchExerciseTypeVideos(
    experience: RExperienceState,
    exerciseTypeId: ExerciseTypeId,
  ): Promise<void>;
  dispose(): void;
}
