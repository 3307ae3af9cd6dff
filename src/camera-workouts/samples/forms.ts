import type {
  RCatalogExercise,
  RCatalogWorkoutProperties,
  VideoDescription,
} from '#camera-workouts/slice';
import type { ExerciseLevel } from '#camera-workouts/vocabulary';

/** A clip in a video collection's file. Other fields are ignored. */
export interface VideoCollectionEntry {
  actualName: string | null;
  videoMediaId: string;
  /** Its captions. */
  videoM3UMediaId?: string | null;
  videoFirstFrameMediaId: string;
  /** Of a clip for newcomers. */
  videoLastFrameMediaId?: string;
  exerciseTypeId: string;
  instructor: string;
  videoType: string;
  identifier: string | number;
  variation: string | number;
  /** "AB" and "CD" start at one and end at the other. */
  angle: string;
  /** Of an "empty_reps" clip, in seconds. */
  emptyRepsTimestamps?: readonly number[];
}

export interface AudioCollectionEntry {
  audioFamily: string;
  audioType: string;
  contentId: string;
  exerciseTypeId: string;
  filename: string;
  instructor: string;
  mediaId: string;
  nextExTypeId: string;
}

/** An interactive workout as the catalog delivers it. */
export interface CatalogWorkoutSchema {
  workoutProperties: Omit<RCatalogWorkoutProperties, 'fullStageVideos' | 'ftueVideo'>;
  rounds: readonly {
    roundProperties: { roundId: string; outroVideo?: VideoDescription };
    /** One for each place in the round, with the exercise at each level. */
    adaptationExercises: readonly Readonly<
      Record<ExerciseLevel, Omit<RCatalogExercise, 'exerciseTag'>>
    >[];
  }[];
}
