import type { WorkoutsAIMovementV2 } from '#biometrics/requests';

import { EXERCISE_TO_ERROR_INPUT } from './errorFields';
import { RepErrorSeverity } from './formErrors';

/** Null if nobody has judged the movement's form. */
export function findFormErrors({ exercise, errors }: WorkoutsAIMovementV2) {
  const field = EXERCISE_TO_ERROR_INPUT.get(exercise);
  return (field && errors.workoutsAIMovementErrorsInput?.[field]) ?? null;
}

/** Whether it spoils a repetition. Milder ones leave it in good form. */
export const isSevere = ({ severity }: { severity: number }): boolean =>
  severity >= RepErrorSeverity.BAD;

/** The repetitions count from 1. */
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
