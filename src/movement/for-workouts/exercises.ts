// These two have the services' own texts.

export enum ExerciseGroupType {
  EVALUATION = 'Evaluation',
  CORRECTIVE = 'Corrective',
  WORKOUT = 'Workout',
}

/** An exercise with any other word can't be read. */
export enum MeasurmentType {
  REPETITIONS = 'Repetitions',
  TIME_BASED = 'TimeBased',
}

/** A film of the media service. Both addresses are missing until somebody has looked them up. */
export interface ExerciseVideo {
  id?: string;
  videoUrl?: string;
  /** A picture of the film's end. */
  lastFrameImageUrl?: string;
  videoDurationSeconds?: number;
}

export interface Measurement {
  type: MeasurmentType;
  typeData: {
    /** Where in the guide video the person begins, and for how long they go on. */
    countdownStartMilliSecs: number;
    durationMilliSecs: number;
    repetitionsCount?: number;
    /** When each repetition begins, in the guide video. */
    repetitionsTimeStampsMilliSecs?: readonly number[];
  };
}

export interface Exercise {
  catalogId?: string;
  title: string;
  type: string;
  /** "Side" if the person is filmed from there. */
  subtype: string;
  measurement: Measurement;
  /** Plays while the person exercises. */
  captureVideo: ExerciseVideo;
  /** Empty if they weren't asked for. */
  instructionVideos: readonly ExerciseVideo[];
}

export interface ExerciseGroup {
  exerciseGroupId: string;
  title: string;
  type: ExerciseGroupType;
  /** The exercises' ids in the catalog. */
  exerciseIds: readonly string[];
  exercises: readonly Exercise[];
}

/** For each group the ids of its films. */
export const getIdsFromExerciseGroup = (groups: readonly ExerciseGroup[]): string[][] =>
  groups.map(({ exercises }) => exercises.flatMap(({ captureVideo }) => captureVideo.id ?? []));
