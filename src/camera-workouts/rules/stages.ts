// The order of a workout's stages, and what holds in each.

import {
  areSetupPreconditionsSatisfied,
  areWorkoutPreconditionsSatisfied,
  isExperienceInterrupted,
  type RAiwState,
  type RExperienceState,
} from '#camera-workouts/slice';
import { ExperienceStage, type InterruptType, type WorkoutMode } from '#camera-workouts/vocabulary';
import { ONE_SECOND_MS } from '#platform/utilities';

/** What may interrupt a stage. A lost network interrupts them all. */
export type InterruptSource =
  | 'connectedCall'
  /** A phone that rings, or whose sound another application has taken. */
  | 'banner'
  | 'background'
  | 'tap'
  | 'pitch'
  | 'outOfFrame';

export type MusicCategory = 'warmup' | 'workout' | 'cooldown';

interface StageRule {
  /** The page that shows it. */
  page?: 'AiwSetupPages' | 'AiwExperience';
  /** Whose end is the stage's end. */
  endsWith:
    | 'start'
    | 'instructionCards'
    | 'checkMark'
    | 'personInFrame'
    | 'clip'
    | 'rounds'
    | 'lastWrite';
  interruptedBy: readonly InterruptSource[];
  /** Null lets it fade out. A stage that says nothing leaves it as it was. */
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
/** Its film has no cards between the parts. */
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
 * What follows the current stage. A report that any other one has ended is out of date, and after
 * the last nothing follows.
 */
export function getNextStage(
  { workoutMode, experienceStage, latestExperienceStageReached }: RExperienceState,
  areSetupPagesSkipped = false,
): ExperienceStage | undefined {
  if (experienceStage === 'INITIALIZE' && areSetupPagesSkipped) return 'LEVELER';
  // The phone was set up again in the middle of the workout.
  if (experienceStage === 'POSITIONING' && latestExperienceStageReached !== 'POSITIONING') {
    return latestExperienceStageReached;
  }
  const order = experienceStagesOrder[workoutMode];
  return order[order.indexOf(experienceStage) + 1];
}

/** The person sees a spinner meanwhile, with a way out. */
export function isWaitingForPreconditions(experience: RExperienceState): boolean {
  const { experienceStage } = experience;
  if (!isBetween('POSITIONING', 'TRAINER_OUTRO', experienceStage)) return false;
  return experienceStage === 'POSITIONING'
    ? !areSetupPreconditionsSatisfied(experience)
    : !areWorkoutPreconditionsSatisfied(experience);
}

/** How long the person must have been in the frame while they are positioned. */
export const IN_FRAME_DELAY = 2 * ONE_SECOND_MS;

/** As `isOutOfFrameTimed`: once the delay has passed, the positioning has ended. */
export const isInFrameTimed = ({ experienceState, eventsState }: RAiwState): boolean =>
  experienceState.experienceStage === 'POSITIONING' &&
  eventsState.ame.isPersonInFrame === true &&
  !isExperienceInterrupted(experienceState.interruptState.interruptType) &&
  !isWaitingForPreconditions(experienceState);

/** The camera stops when its view goes. */
export const isCameraMounted = (stage: ExperienceStage): boolean =>
  isBetween('LEVELER', 'WORKOUT', stage);

/** Whether the trainer is seen. A check-in's film stands still and is covered in every other stage. */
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
