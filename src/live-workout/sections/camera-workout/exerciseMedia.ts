import type { WorkoutsAIExercise } from '#biometrics/requests';
import type { VideoMetadata } from '#platform/media-metadata';

export type ExerciseVideos = ReadonlyMap<WorkoutsAIExercise, VideoMetadata | null>;

export interface ExerciseFrames {
  /** The pictures' addresses. */
  videoPlaceholder: string | null;
  videoFirstFrame: string | null;
}

/** Empty after a failure. Not built yet: there are none. */
export function getInteractiveWorkoutVideos(): Promise<ExerciseVideos> {
  return Promise.resolve(new Map());
}

/** Empty after a failure. Not built yet: there are none. */
export function getInteractiveWorkoutFrameAssets(): Promise<
  ReadonlyMap<WorkoutsAIExercise, ExerciseFrames>
> {
  return Promise.resolve(new Map());
}
