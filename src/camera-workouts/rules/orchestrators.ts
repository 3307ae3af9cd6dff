// Decides when the phone's models look for the person, and when they count repetitions.

import {
  allExercisesOf,
  currentRepCount,
  getCurrentExercise,
  getCurrentRound,
  isExperienceInterrupted,
  type RAiwState,
  type RExerciseState,
} from '#camera-workouts/slice';
import type { ExerciseStage, VideoType, WorkoutVideoType } from '#camera-workouts/vocabulary';

import { getTimeToActivePart } from './checkIn';
import { isWaitingForPreconditions } from './stages';

const isInterrupted = ({ experienceState }: RAiwState) =>
  isExperienceInterrupted(experienceState.interruptState.interruptType);

/**
 * Whether to start or stop looking for the person. Call this after each change of the state. Null
 * if there's nothing to do, and while the models are starting or stopping.
 */
export function getPoseCommand(state: RAiwState): 'start' | 'stop' | null {
  const { experienceState } = state;
  const { poseOrchestrator, exerciseOrchestrator } = experienceState.algoOrchState;
  const isNeeded = experienceState.experienceStage === 'POSITIONING' && !isInterrupted(state);
  if (poseOrchestrator === 'ACTIVE' && !isNeeded) return 'stop';

  const canStart = poseOrchestrator === 'NOT_ACTIVE' && exerciseOrchestrator === 'NOT_ACTIVE';
  return isNeeded && canStart && !isWaitingForPreconditions(experienceState) ? 'start' : null;
}

const SET_UP_TYPES = new Set<VideoType | WorkoutVideoType>([
  'set_up_first_round',
  'set_up_second_round',
  'set_up_later_rounds',
  'set_up_switch_sides',
  'set_up_reps',
]);

/**
 * The remaining time of the exercise's last introductory clip, once it's playing and its length is
 * known.
 */
function getRemainingTimeOfIntro(state: RAiwState): number {
  const { workoutMode, interactiveState } = state.experienceState;
  if (workoutMode === 'CheckIn') return getTimeToActivePart(state);

  const [isSetUp = false, ...others] = interactiveState.videosInPlaylist.map(({ catalogVideo }) =>
    SET_UP_TYPES.has(catalogVideo.videoType),
  );
  const { currentVideoLengthMs, currentVideoProgressMs } = state.eventsState.videoProgressData;
  const isLast = isSetUp && !others.includes(true) && currentVideoLengthMs > 0;
  return isLast ? currentVideoLengthMs - currentVideoProgressMs : Infinity;
}

const isAtEndOfIntro = (state: RAiwState) =>
  getRemainingTimeOfIntro(state) <= state.debugState.orchestratorStartDelta;

/** The exercise whose repetitions are counted, or were counted last. */
function getFilmedExercise({ experienceState }: RAiwState): RExerciseState | undefined {
  const { adaptationId } = experienceState.algoOrchState;
  return allExercisesOf(experienceState).find((exercise) => exercise.adaptationId === adaptationId);
}

const isOver = (stage: ExerciseStage | undefined) => stage === 'OUTRO' || stage === 'DONE';

export type ExerciseCommand =
  | { do: 'start'; exercise: RExerciseState }
  /** If `isCutShort` is true, the clip only shows a part of the exercise. */
  | { do: 'stop'; exercise: RExerciseState | undefined; isCutShort: boolean };

/** Whether to start or stop counting. Works like `getPoseCommand`. */
export function getExerciseCommand(state: RAiwState): ExerciseCommand | null {
  const { experienceState, eventsState } = state;
  const { experienceStage, algoOrchState } = experienceState;
  const isNeeded = experienceStage === 'WORKOUT' && !isInterrupted(state);

  if (algoOrchState.exerciseOrchestrator === 'ACTIVE') {
    const exercise = getFilmedExercise(state);
    const isExerciseOver = isOver(exercise?.exerciseStage);
    if (isNeeded && exercise && !isExerciseOver) return null;
    return { do: 'stop', exercise, isCutShort: !isExerciseOver || !!exercise?.isSkippedByUser };
  }

  const exercise = getCurrentExercise(experienceState);
  const canStart =
    isNeeded &&
    algoOrchState.exerciseOrchestrator === 'NOT_ACTIVE' &&
    algoOrchState.poseOrchestrator === 'NOT_ACTIVE' &&
    eventsState.leveler.isPitchValid &&
    getCurrentRound(experienceState)?.roundStage === 'DO_ROUND';
  if (!canStart || !exercise) return null;
  // The stage is checked too, as a check-in's video is past the end of the intro during the outro
  // as well.
  const isDue =
    exercise.exerciseStage === 'DO_EXERCISE' ||
    (exercise.exerciseStage === 'INTRO' && isAtEndOfIntro(state));
  return isDue ? { do: 'start', exercise } : null;
}

/**
 * The exercise for which a repetition counts, if any. This is the current exercise, and the first
 * repetition may already come during its intro. A late repetition doesn't count for the next
 * exercise.
 */
export function getExerciseOfRepetition(state: RAiwState): RExerciseState | undefined {
  const exercise = getCurrentExercise(state.experienceState);
  const { adaptationId } = state.experienceState.algoOrchState;
  if (!exercise || exercise.adaptationId !== adaptationId) return undefined;
  const isFirst = exercise.exerciseStage === 'INTRO' && currentRepCount(state.eventsState) === 0;
  return exercise.exerciseStage === 'DO_EXERCISE' || isFirst ? exercise : undefined;
}

/**
 * The exercise for which form errors count. Those of the last repetition arrive during the outro.
 */
export function getExerciseOfFormErrors(state: RAiwState): RExerciseState | undefined {
  const exercise = getCurrentExercise(state.experienceState);
  const { adaptationId } = state.experienceState.algoOrchState;
  const isLast = exercise?.exerciseStage === 'OUTRO' && exercise.adaptationId === adaptationId;
  return isLast ? exercise : getExerciseOfRepetition(state);
}
