// The next two enums have the services' own texts.

export enum ExerciseGroupType {
  EVALUATION = 'Evaluation',
  CORRECTIVE = 'Corrective',
  WORKOUT = 'Workout',
}

/** How an exercise is measured. An exercise with an unknown word can't be read. */
export enum MeasurmentType {
  REPETITIONS = 'Repetitions',
  TIME_BASED = 'TimeBased',
}

/** A film of the media service. Its addresses are missing until they have been looked up. */
export interface ExerciseVideo {
  id?: string;
  videoUrl?: string;
  /** The address of the film's last picture. */
  lastFrameImageUrl?: string;
  videoDurationSeconds?: number;
}

export interface Measurement {
  type: MeasurmentType;
  typeData: {
    /** When the person begins in the guide video, and for how long they go on. */
    countdownStartMilliSecs: number;
    durationMilliSecs: number;
    repetitionsCount?: number;
    /** When each repetition begins in the guide video. */
    repetitionsTimeStampsMilliSecs?: readonly number[];
  };
}

export interface Exercise {
  catalogId?: string;
  title: string;
  type: string;
  /** "Side" if the person is filmed from the side. */
  subtype: string;
  measurement: Measurement;
  /** The film that plays while the person exercises. */
  captureVideo: ExerciseVideo;
  /** The introductions. Empty if they weren't asked for. */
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

/** Gives the ids of each group's films. */
export const getIdsFromExerciseGroup = (groups: readonly ExerciseGroup[]): string[][] =>
  groups.map(({ exercises }) => exercises.flatMap(({ captureVideo }) => captureVideo.id ?? []));
