import type {
  RCatalogExercise,
  RCatalogWorkoutProperties,
  VideoDescription,
} from '#camera-workouts/slice';
import type { ExerciseLevel, ExerciseTypeId } from '#camera-workouts/vocabulary';

/** A clip in a video collection's file. Other fields are ignored. */
export interface VideoCollectionEntry {
  actualName: string | null;
  contentId?: string;
  /** The family of the clip's type. */
  videoFamily?: string;
  videoMediaId: string;
  /** The id of the captions. */
  videoM3UMediaId?: string | null;
  videoFirstFrameMediaId: string;
  /** The id of the last frame. Only clips for newcomers have one. */
  videoLastFrameMediaId?: string;
  exerciseTypeId: string;
  instructor: string;
  videoType: string;
  identifier: string | number;
  variation: string | number;
  /** The camera's angle. "AB" and "CD" begin at one angle and end at another. */
  angle: string;
  /** When the silent repetitions end, in seconds. Only "empty_reps" clips have this. */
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

/** A clip in the file for content testers. */
export interface ContentTestingAsset extends VideoCollectionEntry {
  /** The date with a note, like "2025/06/13 - a note". */
  _addedOn: string;
  _changedOn: string;
  _assetVersion: number;
  _filename: string;
  /** The words that the trainer says. */
  _verbatim: string;
  _videoShouldHaveCC: boolean;
  gaps: boolean;
  gme: null;
  identifierType: string;
  jw_key: string;
}

/** An interactive workout in the catalog's format. */
export interface CatalogWorkoutSchema {
  workoutProperties: Omit<RCatalogWorkoutProperties, 'fullStageVideos' | 'ftueVideo'>;
  rounds: readonly {
    roundProperties: { roundId: string; outroVideo?: VideoDescription };
    /** The exercises of a round. Each place has one for each level. */
    adaptationExercises: readonly Readonly<
      Record<ExerciseLevel, Omit<RCatalogExercise, 'exerciseTag'>>
    >[];
  }[];
}

/** The types of videos that can replace the camera's picture. */
export type MockCamVideoType =
  | 'properExerciseMan'
  | 'properExerciseWoman'
  | 'changingPaceExerciseMan'
  | 'changingPaceExerciseWoman'
  | 'outOfFrameDuringExerciseMan'
  | 'outOfFrameDuringExerciseWoman'
  | 'errorDetection1'
  | 'errorDetection2'
  | 'errorDetection3'
  | 'oneRepExercise';

export interface MockCamClip {
  videoMediaId: string;
  /** When the repetitions end, in seconds. */
  timeline: readonly number[];
}

export interface MockCamCatalog {
  exercises: readonly ({ exerciseTypeId: ExerciseTypeId } & Readonly<
    Record<MockCamVideoType, MockCamClip>
  >)[];
}
