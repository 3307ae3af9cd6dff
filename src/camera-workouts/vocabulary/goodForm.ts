import type { WorkoutsAIMovementV2 } from '#biometrics/requests';

import { EXERCISE_TO_ERROR_INPUT } from './errorFields';
import { RepErrorSeverity } from './formErrors';

/** The form errors of a movement. Null if its form wasn't judged. */
export function findFormErrors({ exercise, errors }: WorkoutsAIMovementV2) {
  const field = EXERCISE_TO_ERROR_INPUT.get(exercise);
  return (field && errors.workoutsAIMovementErrorsInput?.[field]) ?? null;
}

/** Whether an error is severe. With milder ones, a repetition still counts as good form. */
export const isSevere = ({ severity }: { severity: number }): boolean =>
  severity >= RepErrorSeverity.BAD;

/** The number of repetitions without severe errors. Repetitions are numbered from 1. */
export function getPerfectRepsCount(
  formErrors: readonly { severity: number; repIndex: number }[],
  completedReps: number,
): number {
  const spoiled = formErrors
    .filter(isSevere)
    .map(({ repIndex }) => repIndex)
    .filter((repetition) => repetition >= 1 && repetition <= completedReps);
  return completedReps - new Set(spoiled).size;
}
