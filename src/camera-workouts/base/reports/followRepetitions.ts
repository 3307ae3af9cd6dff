import {
  catalogExerciseFromExerciseState,
  currentRepCount,
  getCurrentExercise,
  isExperienceInterrupted,
  type RAiwState,
} from '#camera-workouts/slice';

import type { StatumState } from '../session/StatumState';
import type { RepetitionStats } from './RepetitionStats';

/** The current exercise, and its number of repetitions. */
export function getTraining({ experienceState, eventsState }: RAiwState) {
  const exercise = getCurrentExercise(experienceState);
  const isTraining =
    experienceState.experienceStage === 'WORKOUT' && exercise?.exerciseStage === 'DO_EXERCISE';
  return {
    exercise: isTraining ? exercise : undefined,
    identity: isTraining ? exercise.adaptationId : undefined,
    count: currentRepCount(eventsState),
    isPaused: isExperienceInterrupted(experienceState.interruptState.interruptType),
  };
}
export type Training = ReturnType<typeof getTraining>;

export const hasTrainingChanged = (before: Training, now: Training) =>
  before.identity !== now.identity ||
  before.count !== now.count ||
  before.isPaused !== now.isPaused;

/** Adds each repetition to the statistics while the workout is running. */
export function followRepetitions(
  stats: RepetitionStats,
  { statumState }: { statumState: StatumState },
): void {
  let last: Training | undefined;

  function follow(training: Training) {
    const { exercise, identity, count, isPaused } = training;
    const before = last?.identity === identity ? last : undefined;
    last = training;
    if (!before) stats.workoutEnded();
    if (!exercise || identity === undefined) return;

    if (!before) {
      const { exerciseTypeId, repetitionsRequired } = catalogExerciseFromExerciseState(exercise);
      stats.initializeRepStatsForExercise(identity, exerciseTypeId, 0, repetitionsRequired);
      stats.processRepData(identity, 0);
    }
    // The first repetition may come while the intro is still playing.
    if (count !== (before?.count ?? 0)) stats.processRepData(identity, count);
    if (isPaused === (before?.isPaused ?? false)) return;
    if (isPaused) stats.workoutPaused();
    else stats.workoutResumed(false);
  }

  statumState.subscribeWith('repetitionStats', getTraining, follow, hasTrainingChanged);
}
