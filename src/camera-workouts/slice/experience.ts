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
  /** In seconds, where it's cut. Infinity plays it to its end. */
  durationToPlay: number;
  cuedAt: number;
  /** Of a clip about the form: the average severities that led to it. */
  payload: Readonly<Partial<Record<ReportedFormError, number>>>;
  specificName?: string;
}

export interface RExerciseState {
  adaptationExercise: Readonly<Record<ExerciseLevel, RCatalogExercise>>;
  /** At which it's done. */
  exerciseLevel: ExerciseLevel;
  /** Names this place in the workout. */
  adaptationId: string;
  exerciseStage: ExerciseStage;
  isSkippedByUser: boolean;
}

export interface RRoundState {
  exercises: readonly RExerciseState[];
  roundProperties: RCatalogRoundProperties;
  roundStage: RoundStage;
  /** What has ended of the round's outro. */
  roundOutroDependencies: { audioCuesEnded: boolean; clipEnded: boolean };
  /** What is to become harder, and what easier, as decided at the round's end. */
  progressions: readonly ExerciseTypeId[];
  regressions: readonly ExerciseTypeId[];
}

export interface RExperienceInteractiveState {
  /** A check-in has them too. */
  rounds: readonly RRoundState[];
  /** The first one plays. */
  videosInPlaylist: readonly SequencedVideo[];
  /** The last one played last. */
  videosAlreadyPlayed: readonly SequencedVideo[];
}

/** A workout's structure and how far it has come. */
export interface RExperienceState {
  experienceStage: ExperienceStage;
  /** A way back to the leveler ends there. */
  latestExperienceStageReached: ExperienceStage;
  workoutMode: WorkoutMode;
  interactiveState: RExperienceInteractiveState;
  checkInState: RCheckInState;
  interruptState: { interruptType: InterruptType };
  /** The registered ones, and whether they are met. */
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

/** Ahead of its intro, unless told otherwise. */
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

/** Of a workout that begins: pass what the catalog tells of it. */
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
