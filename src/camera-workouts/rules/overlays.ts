// Decides what a person can do while a workout is running, depending on what covers it.

import { getCurrentExercise, type RAiwState, type RExperienceState } from '#camera-workouts/slice';
import type { ExperienceStage, InterruptType, WorkoutMode } from '#camera-workouts/vocabulary';

import { currentWorkoutVideoType } from './checkIn';

export function getInterruptOverlay(interruptType: InterruptType): 'network' | 'controls' | null {
  if (interruptType === 'NOT_INTERRUPTED') return null;
  return interruptType === 'INSUFFICIENT_NETWORK' ? 'network' : 'controls';
}

/** Whether the controls show the NEXT button. */
export function canSkipExercise(experience: RExperienceState): boolean {
  const exerciseStage = getCurrentExercise(experience)?.exerciseStage;
  return (
    experience.experienceStage === 'WORKOUT' &&
    (exerciseStage === 'INTRO' || exerciseStage === 'DO_EXERCISE')
  );
}

/** Whether an animated card replaces the stage's clip. The stage ends with the card. */
export const isCardShown = (stage: ExperienceStage, { generalState }: RAiwState): boolean =>
  stage === 'WARMUP_COMPLETE' && generalState.animationCardOverride;

const SKIPPABLE_STAGES: Readonly<Record<WorkoutMode, readonly ExperienceStage[]>> = {
  CheckIn: ['WARMUP', 'COOLDOWN', 'TRAINER_OUTRO'],
  Interactive: ['TRAINER_INTRO', 'WARMUP', 'COOLDOWN', 'TRAINER_OUTRO'],
};

/** Whether the current part has a skip button. */
export function canSkipVideo({ experienceState, eventsState }: RAiwState): boolean {
  const { workoutMode, experienceStage, checkInState } = experienceState;
  if (!SKIPPABLE_STAGES[workoutMode].includes(experienceStage)) return false;
  if (workoutMode !== 'CheckIn') return true;
  const { currentVideoProgressMs } = eventsState.videoProgressData;
  const part = currentWorkoutVideoType(checkInState, currentVideoProgressMs);
  return part !== 'rest' && part !== 'transition';
}
