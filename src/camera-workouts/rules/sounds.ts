// What sounds beside the trainer.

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

/** Null lets it fade out, and undefined leaves what plays. A check-in's film has its own. */
export const getMusic = (experience: RExperienceState): MusicCategory | null | undefined =>
  experience.workoutMode === 'CheckIn' || isWaitingForPreconditions(experience)
    ? undefined
    : STAGE_RULES[experience.experienceStage].music;

/** Music that was paused goes on once this is false. */
export const isMusicPaused = ({ experienceStage, interruptState }: RExperienceState): boolean =>
  isExperienceInterrupted(interruptState.interruptType) || !isTrainerShown(experienceStage);

/** After each repetition: the last three of an exercise sound. */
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

/** In a check-in: 2, 1 and 0 at the end of an exercise. Each of them sounds once. */
export function getLastSecondOfExercise({ experienceState, eventsState }: RAiwState) {
  const { experienceStage, workoutMode, checkInState } = experienceState;
  if (experienceStage !== 'WORKOUT' || workoutMode !== 'CheckIn') return null;
  const { currentVideoProgressMs } = eventsState.videoProgressData;
  const remaining = getRemainingExerciseTime(checkInState, currentVideoProgressMs);
  const second = Math.floor(remaining / ONE_SECOND_MS);
  return remaining > 0 && second < 3 ? second : null;
}

/** The trainer's cues for the next round, which the last one doesn't have, nor a check-in. */
export function getRoundCues(experience: RExperienceState): 'play' | 'leaveOut' | null {
  const round = getCurrentRound(experience);
  const isDue = round?.roundStage === 'ROUND_OUTRO' && !round.roundOutroDependencies.audioCuesEnded;
  if (!isDue || experience.workoutMode === 'CheckIn') return null;
  return isOnLastRound(experience) ? 'leaveOut' : 'play';
}
