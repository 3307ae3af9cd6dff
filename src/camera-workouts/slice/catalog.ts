// The content of the catalog and the collections, in the form in which all folders use it.

import type {
  ExerciseLevel,
  ExerciseTag,
  ExerciseTypeId,
  VideoAngle,
  VideoType,
  WorkoutVideoType,
} from '#camera-workouts/vocabulary';

/** One of the trainer's clips. */
export interface CatalogVideo {
  actualName: string | null;
  descriptiveName: string;
  videoMediaId: string;
  /** The id of the captions. */
  videoM3UMediaId: string | null;
  videoFirstFrameMediaId: string;
  /** The id of the last frame. Only the clip for newcomers has one. */
  videoLastFrameMediaId?: string;
  exerciseTypeId: ExerciseTypeId;
  instructor: string;
  videoType: VideoType | WorkoutVideoType;
  /** Separates clips of the same type. It's a form error, a number of repetitions, or a system. */
  identifier: string | number;
  variation: string | number;
  /**
   * The angle in the collection. It has two letters if the clip ends at another angle than it
   * began.
   */
  angle: string;
  startAngle: VideoAngle;
  endAngle: VideoAngle;
  /**
   * The seconds at which the silent repetitions end, in order. Only "empty_reps" clips have this.
   */
  emptyRepsTimestamps?: readonly number[];
}

/** The values that a clip must have to be chosen. */
export type VideoDescription = Readonly<Partial<CatalogVideo>>;

export interface CatalogSound {
  audioFamily: string;
  audioType: string;
  /** The exercise in the collection. It only has a meaning for cues. */
  exerciseTypeId: string;
  filename: string;
  instructor: string;
  mediaId: string;
  nextExTypeId: string;
}

export interface RCatalogExercise {
  exerciseTag: ExerciseTag;
  exerciseTypeId: ExerciseTypeId;
  exerciseId: string;
  /** The number of repetitions. 0 in a check-in, where the video ends an exercise. */
  repetitionsRequired: number;
}

export interface RCatalogRoundProperties {
  roundId: string;
  /** The description by which the round's closing clip is found. */
  outroDescription?: VideoDescription;
  /** The closing clip, once it's found. */
  outroVideo?: CatalogVideo;
}

type StageVideos<Video> = {
  readonly [
    Role in
      | 'trainerIntro'
      | 'workoutOverviewCard'
      | 'warmup'
      | 'warmupCompleteCard'
      | 'cooldown'
      | 'trainerOutro'
  ]?: Video;
};

/** The descriptions by which the clips are found that a workout plays once. */
export type StageVideoDescriptions = StageVideos<VideoDescription>;

/** The clips that a workout plays once. */
export interface RCatalogFullStageVideos extends StageVideos<CatalogVideo> {
  readonly cooldownCompleteCard?: CatalogVideo;
}

export interface RCatalogWorkoutProperties {
  workoutId: string;
  title: string;
  instructor: string;
  /** The picture's asset id. */
  workoutThumbnail?: string;
  workoutStartLevel: ExerciseLevel;
  workoutVideos: StageVideoDescriptions;
  fullStageVideos: RCatalogFullStageVideos;
  ftueVideo?: CatalogVideo;
}
