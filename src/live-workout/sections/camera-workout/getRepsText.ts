import { liveWorkoutLocalization } from '#live-workout/strings';

import type { ExerciseItem } from './exerciseItems';

const { getString } = liveWorkoutLocalization;

/** The repetitions in good form, like "8 of 10". If their form wasn't judged, only their number. */
export function getRepsText({ errorSupport, perfectReps, completedReps }: ExerciseItem): string {
  return errorSupport
    ? getString('activity_details_great_reps', { perfectReps, completedReps })
    : getString('activity_details_reps', { completedReps });
}
