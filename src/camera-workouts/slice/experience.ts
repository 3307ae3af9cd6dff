import {
  ExerciseTypeIdToExerciseTag,
  type ExerciseLevel,
  type ExerciseStage,
  type ExerciseTag,
  type ExerciseTypeId,
  type ExperienceStage,
  type InterruptType,
  type OrchestratorState,
  type ReportedFormError,
  type RoundStage,
  type WaiPrecondition,
  type WorkoutMode,
} from '#camera-workouts/vocabulary';

import type {
  CatalogVideo,
  RCatalogExercise,
  RCatalogRoundProperties,
  RCatalogWorkoutProperties,
} from './catalog';
import type { RCheckInState } from './checkIn';

/** A clip in the playlist. */
export interface SequencedVideo {
  catalogVideo: CatalogVideo;
  /** When the clip is cut, in seconds. Infinity plays it to its end. */
  durationToPlay: number;
  cuedAt: number;
  /**
   * The average severities of form errors that were the reason for this clip. Only for clips about
   * the form.
   */
  payload: Readonly<Partial<Record<ReportedFormError, number>>>;
  specificName?: string;
}

export interface RExerciseState {
  adaptationExercise: Readonly<Record<ExerciseLevel, RCatalogExercise>>;
  /** The level at which the exercise is done. */
  exerciseLevel: ExerciseLevel;
  /** The id of the exercise's place in the workout. */
  adaptationId: string;
  exerciseStage: ExerciseStage;
  isSkippedByUser: boolean;
}

export interface RRoundState {
  exercises: readonly RExerciseState[];
  roundProperties: RCatalogRoundProperties;
  roundStage: RoundStage;
  /** Which parts of the round's outro have ended. */
  roundOutroDependencies: { audioCuesEnded: boolean; clipEnded: boolean };
  /** The exercises that become harder or easier. This is decided at the end of the round. */
  progressions: readonly ExerciseTypeId[];
  regressions: readonly ExerciseTypeId[];
}

export interface RExperienceInteractiveState {
  /** The rounds. Check-ins have them too. */
  rounds: readonly RRoundState[];
  /** The playlist. Its first clip is playing. */
  videosInPlaylist: readonly SequencedVideo[];
  /** The clips that have played, with the latest last. */
  videosAlreadyPlayed: readonly SequencedVideo[];
}

/** A workout's structure and progress. */
export interface RExperienceState {
  experienceStage: ExperienceStage;
  /** The latest stage so far. After a return to the leveler, the workout continues there. */
  latestExperienceStageReached: ExperienceStage;
  workoutMode: WorkoutMode;
  interactiveState: RExperienceInteractiveState;
  checkInState: RCheckInState;
  interruptState: { interruptType: InterruptType };
  /** The registered preconditions, and whether they are met. */
  waiPreconditions: Readonly<Partial<Record<WaiPrecondition, boolean>>>;
  workoutProperties: RCatalogWorkoutProperties;
  repetitionCounts: Readonly<Partial<Record<ExerciseTag, number>>>;
  isLevelerPassed: boolean;
  algoOrchState: {
    poseOrchestrator: OrchestratorState;
    exerciseOrchestrator: OrchestratorState;
    /** The exercise whose repetitions are counted, or were counted last. */
    adaptationId?: string;
  };
}

export const createCatalogExercise = (
  fields: Omit<RCatalogExercise, 'exerciseTag'>,
): RCatalogExercise => ({
  ...fields,
  exerciseTag: ExerciseTypeIdToExerciseTag[fields.exerciseTypeId],
});

/** Creates the state of an exercise. By default, its intro hasn't begun. */
export const createExerciseState = (
  fields: Pick<RExerciseState, 'adaptationId' | 'adaptationExercise'> & Partial<RExerciseState>,
): RExerciseState => ({
  exerciseLevel: 'BASIC',
  exerciseStage: 'INTRO',
  isSkippedByUser: false,
  ...fields,
});

export const createRoundState = (
  fields: Pick<RRoundState, 'roundProperties' | 'exercises'> & Partial<RRoundState>,
): RRoundState => ({
  roundStage: 'INIT_ROUND',
  roundOutroDependencies: { audioCuesEnded: false, clipEnded: false },
  progressions: [],
  regressions: [],
  ...fields,
});

const EMPTY_CHECK_IN: RCheckInState = {
  workoutVideoMediaId: '',
  workoutGoal: 'MoveBetter',
  workoutLevel: 'Beginning',
  workoutWeek: -1,
  rounds: [],
  workoutVideos: [],
};

/** Creates the state of a new workout. Pass the catalog's content. */
export const createExperienceState = (fields?: Partial<RExperienceState>): RExperienceState => ({
  experienceStage: 'INITIALIZE',
  latestExperienceStageReached: 'INITIALIZE',
  workoutMode: 'Interactive',
  interactiveState: { rounds: [], videosInPlaylist: [], videosAlreadyPlayed: [] },
  checkInState: EMPTY_CHECK_IN,
  interruptState: { interruptType: 'NOT_INTERRUPTED' },
  waiPreconditions: {},
  workoutProperties: {
    workoutId: '',
    title: '',
    instructor: '',
    workoutStartLevel: 'BASIC',
    workoutVideos: {},
    fullStageVideos: {},
  },
  repetitionCounts: {},
  isLevelerPassed: false,
  algoOrchState: { poseOrchestrator: 'NOT_ACTIVE', exerciseOrchestrator: 'NOT_ACTIVE' },
  ...fields,
});
