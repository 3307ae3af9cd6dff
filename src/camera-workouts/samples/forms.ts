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
  /** To which its type belongs. */
  videoFamily?: string;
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

/** A clip in the file that content testers check. */
export interface ContentTestingAsset extends VideoCollectionEntry {
  /** "2025/06/13 - a note" */
  _addedOn: string;
  _changedOn: string;
  _assetVersion: number;
  _filename: string;
  /** What is said in it. */
  _verbatim: string;
  _videoShouldHaveCC: boolean;
  gaps: boolean;
  gme: null;
  identifierType: string;
  jw_key: string;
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

/** The films that can stand in for the person, by what is seen in them. */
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
  /** The seconds at which a repetition ends. */
  timeline: readonly number[];
}

export interface MockCamCatalog {
  exercises: readonly ({ exerciseTypeId: ExerciseTypeId } & Readonly<
    Record<MockCamVideoType, MockCamClip>
  >)[];
}
