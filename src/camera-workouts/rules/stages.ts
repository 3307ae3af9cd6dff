// The order of a workout's stages, and the rules for each.

import {
  areSetupPreconditionsSatisfied,
  areWorkoutPreconditionsSatisfied,
  isExperienceInterrupted,
  type RAiwState,
  type RExperienceState,
} from '#camera-workouts/slice';
import { ExperienceStage, type InterruptType, type WorkoutMode } from '#camera-workouts/vocabulary';
import { ONE_SECOND_MS } from '#platform/utilities';

/** The reasons that can interrupt a stage. A lost network interrupts every stage. */
export type InterruptSource =
  | 'connectedCall'
  /** The phone is ringing, or another application is playing sound. */
  | 'banner'
  | 'background'
  | 'tap'
  | 'pitch'
  | 'outOfFrame';

export type MusicCategory = 'warmup' | 'workout' | 'cooldown';

interface StageRule {
  /** The page that shows the stage. */
  page?: 'AiwSetupPages' | 'AiwExperience';
  /** The event that ends the stage. */
  endsWith:
    | 'start'
    | 'instructionCards'
    | 'checkMark'
    | 'personInFrame'
    | 'clip'
    | 'rounds'
    | 'lastWrite';
  interruptedBy: readonly InterruptSource[];
  /** The music. Null fades it out, and undefined changes nothing. */
  music?: MusicCategory | null;
}

const PAUSABLE = ['connectedCall', 'banner', 'background', 'tap'] as const;
const clip = { page: 'AiwExperience', endsWith: 'clip', interruptedBy: PAUSABLE } as const;

export const STAGE_RULES: Readonly<Record<ExperienceStage, StageRule>> = {
  INITIALIZE: { endsWith: 'start', interruptedBy: [] },
  SETUP_PAGE: { page: 'AiwSetupPages', endsWith: 'instructionCards', interruptedBy: [] },
  LEVELER: { page: 'AiwExperience', endsWith: 'checkMark', interruptedBy: [] },
  POSITIONING: {
    page: 'AiwExperience',
    endsWith: 'personInFrame',
    interruptedBy: ['connectedCall', 'banner', 'background', 'pitch'],
  },
  TRAINER_INTRO: { ...clip, music: 'warmup' },
  WORKOUT_OVERVIEW: { ...clip, music: 'warmup' },
  WARMUP: { ...clip, music: 'warmup' },
  WARMUP_COMPLETE: { ...clip, music: 'warmup' },
  WORKOUT: {
    page: 'AiwExperience',
    endsWith: 'rounds',
    interruptedBy: [...PAUSABLE, 'pitch', 'outOfFrame'],
    music: 'workout',
  },
  COOLDOWN: { ...clip, music: 'cooldown' },
  COOLDOWN_COMPLETE: { ...clip, music: null },
  TRAINER_OUTRO: { ...clip, music: null },
  CONGRATULATION: { page: 'AiwExperience', endsWith: 'lastWrite', interruptedBy: [] },
};

const ALL_STAGES = Object.values(ExperienceStage);
/** The stages that a check-in doesn't have, as its video has no cards between its parts. */
const NOT_IN_CHECK_IN = new Set<ExperienceStage>([
  'WORKOUT_OVERVIEW',
  'WARMUP_COMPLETE',
  'COOLDOWN_COMPLETE',
]);

export const experienceStagesOrder: Readonly<Record<WorkoutMode, readonly ExperienceStage[]>> = {
  Interactive: ALL_STAGES,
  CheckIn: ALL_STAGES.filter((stage) => !NOT_IN_CHECK_IN.has(stage)),
};

const isFrom = (first: ExperienceStage, stage: ExperienceStage) =>
  ALL_STAGES.indexOf(stage) >= ALL_STAGES.indexOf(first);
const isBetween = (first: ExperienceStage, last: ExperienceStage, stage: ExperienceStage) =>
  isFrom(first, stage) && isFrom(stage, last);

/**
 * The stage after the current one. Undefined if the report is about another stage, and after the
 * last one.
 */
export function getNextStage(
  { workoutMode, experienceStage, latestExperienceStageReached }: RExperienceState,
  areSetupPagesSkipped = false,
): ExperienceStage | undefined {
  if (experienceStage === 'INITIALIZE' && areSetupPagesSkipped) return 'LEVELER';
  // After the phone was positioned again during the workout, the workout continues where it was.
  if (experienceStage === 'POSITIONING' && latestExperienceStageReached !== 'POSITIONING') {
    return latestExperienceStageReached;
  }
  const order = experienceStagesOrder[workoutMode];
  return order[order.indexOf(experienceStage) + 1];
}

/**
 * Whether the workout is waiting for its preconditions. The person sees a spinner, and can leave.
 */
export function isWaitingForPreconditions(experience: RExperienceState): boolean {
  const { experienceStage } = experience;
  if (!isBetween('POSITIONING', 'TRAINER_OUTRO', experienceStage)) return false;
  return experienceStage === 'POSITIONING'
    ? !areSetupPreconditionsSatisfied(experience)
    : !areWorkoutPreconditionsSatisfied(experience);
}

/** How long a person must be in the frame until the positioning ends. */
export const IN_FRAME_DELAY = 2 * ONE_SECOND_MS;

/** Whether to run the timer that ends the positioning. Works like `isOutOfFrameTimed`. */
export const isInFrameTimed = ({ experienceState, eventsState }: RAiwState): boolean =>
  experienceState.experienceStage === 'POSITIONING' &&
  eventsState.ame.isPersonInFrame === true &&
  !isExperienceInterrupted(experienceState.interruptState.interruptType) &&
  !isWaitingForPreconditions(experienceState);

/** Whether the camera's view is mounted. The camera stops without it. */
export const isCameraMounted = (stage: ExperienceStage): boolean =>
  isBetween('LEVELER', 'WORKOUT', stage);

/**
 * Whether the trainer is visible. In the other stages, a check-in's video is paused and covered.
 */
export const isTrainerShown = (stage: ExperienceStage): boolean =>
  isBetween('TRAINER_INTRO', 'TRAINER_OUTRO', stage);

const INTERRUPTS_WITH_CONTROL_SCREEN: readonly InterruptType[] = [
  'PAUSE',
  'PAUSE_ON_TAP',
  'PERSON_OUT_OF_FRAME',
];

export const hasControlScreen = ({ interruptState }: RExperienceState): boolean =>
  INTERRUPTS_WITH_CONTROL_SCREEN.includes(interruptState.interruptType);

export const isScreenKeptAwake = (experience: RExperienceState): boolean =>
  isBetween('LEVELER', 'TRAINER_OUTRO', experience.experienceStage) &&
  !hasControlScreen(experience);
