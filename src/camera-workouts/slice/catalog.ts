// What the catalog and the collections tell of a workout, as everybody reads it.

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
  /** Its captions. */
  videoM3UMediaId: string | null;
  videoFirstFrameMediaId: string;
  /** Only the clip for newcomers has one. */
  videoLastFrameMediaId?: string;
  exerciseTypeId: ExerciseTypeId;
  instructor: string;
  videoType: VideoType | WorkoutVideoType;
  /** Tells the clips of one type apart: a form error, a count of repetitions, a system. */
  identifier: string | number;
  variation: string | number;
  /** As the collection has it. Two letters for a clip that starts and ends at different ones. */
  angle: string;
  startAngle: VideoAngle;
  endAngle: VideoAngle;
  /** Of an "empty_reps" clip: the seconds at which a silent repetition ends, ascending. */
  emptyRepsTimestamps?: readonly number[];
}

/** The values that a wanted clip must have. */
export type VideoDescription = Readonly<Partial<CatalogVideo>>;

export interface CatalogSound {
  audioFamily: string;
  audioType: string;
  /** As the collection has it. Only a cue's tells something. */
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
  /** 0 in a check-in, whose film ends an exercise. */
  repetitionsRequired: number;
}

export interface RCatalogRoundProperties {
  roundId: string;
  /** By which its closing clip is looked for. */
  outroDescription?: VideoDescription;
  /** The clip that was found. */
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

/** By which the clips that a workout has once are looked for. */
export type StageVideoDescriptions = StageVideos<VideoDescription>;

/** The clips that were found. */
export interface RCatalogFullStageVideos extends StageVideos<CatalogVideo> {
  readonly cooldownCompleteCard?: CatalogVideo;
}

export interface RCatalogWorkoutProperties {
  workoutId: string;
  title: string;
  instructor: string;
  /** A picture's asset id. */
  workoutThumbnail?: string;
  workoutStartLevel: ExerciseLevel;
  workoutVideos: StageVideoDescriptions;
  fullStageVideos: RCatalogFullStageVideos;
  ftueVideo?: CatalogVideo;
}
