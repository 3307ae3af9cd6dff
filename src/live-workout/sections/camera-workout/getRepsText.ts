import { liveWorkoutLocalization } from '#live-workout/strings';

import type { ExerciseItem } from './exerciseItems';

const { getString } = liveWorkoutLocalization;

/** "8 of 10" repetitions in good form. Where nobody judged that, only how many there were. */
export function getRepsText({ errorSupport, perfectReps, completedReps }: ExerciseItem): string {
  return errorSupport
    ? getString('activity_details_great_reps', { perfectReps, completedReps })
    : getString('activity_details_reps', { completedReps });
}
