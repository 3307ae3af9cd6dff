// Decides which sounds play beside the trainer.

import {
  catalogExerciseFromExerciseState,
  currentRepCount,
  getCurrentExercise,
  getCurrentRound,
  isExperienceInterrupted,
  isOnLastRound,
  type RAiwState,
  type RExperienceState,
} from '#camera-workouts/slice';
import { ONE_SECOND_MS } from '#platform/utilities';

import { getRemainingExerciseTime } from './checkIn';
import {
  isTrainerShown,
  isWaitingForPreconditions,
  STAGE_RULES,
  type MusicCategory,
} from './stages';

/**
 * The music. Null fades it out, and undefined changes nothing, as in a check-in, whose video has
 * its own.
 */
export const getMusic = (experience: RExperienceState): MusicCategory | null | undefined =>
  experience.workoutMode === 'CheckIn' || isWaitingForPreconditions(experience)
    ? undefined
    : STAGE_RULES[experience.experienceStage].music;

/** Whether the music is paused. It continues afterwards. */
export const isMusicPaused = ({ experienceStage, interruptState }: RExperienceState): boolean =>
  isExperienceInterrupted(interruptState.interruptType) || !isTrainerShown(experienceStage);

/** The sound after a repetition. Only the last three of an exercise have one. */
export function getRepetitionDing({
  experienceState,
  eventsState,
}: RAiwState): 'dingSound6' | 'dingSound8' | null {
  const exercise = getCurrentExercise(experienceState);
  const count = currentRepCount(eventsState);
  const isHeard =
    experienceState.experienceStage === 'WORKOUT' &&
    experienceState.workoutMode === 'Interactive' &&
    !isExperienceInterrupted(experienceState.interruptState.interruptType);
  if (!isHeard || !exercise || count === 0) return null;

  const left = catalogExerciseFromExerciseState(exercise).repetitionsRequired - count;
  if (left === 0) return 'dingSound8';
  return left === 1 || left === 2 ? 'dingSound6' : null;
}

/** The last seconds of a check-in's exercise: 2, 1 and 0. Each has a sound. */
export function getLastSecondOfExercise({ experienceState, eventsState }: RAiwState) {
  const { experienceStage, workoutMode, checkInState } = experienceState;
  if (experienceStage !== 'WORKOUT' || workoutMode !== 'CheckIn') return null;
  const { currentVideoProgressMs } = eventsState.videoProgressData;
  const remaining = getRemainingExerciseTime(checkInState, currentVideoProgressMs);
  const second = Math.floor(remaining / ONE_SECOND_MS);
  return remaining > 0 && second < 3 ? second : null;
}

/**
 * Whether to play the trainer's cues about the next round. The last round has none, and neither do
 * check-ins.
 */
export function getRoundCues(experience: RExperienceState): 'play' | 'leaveOut' | null {
  const round = getCurrentRound(experience);
  const isDue = round?.roundStage === 'ROUND_OUTRO' && !round.roundOutroDependencies.audioCuesEnded;
  if (!isDue || experience.workoutMode === 'CheckIn') return null;
  return isOnLastRound(experience) ? 'leaveOut' : 'play';
}
