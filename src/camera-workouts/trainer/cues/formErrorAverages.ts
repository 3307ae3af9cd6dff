import type { FormErrors } from '#camera-workouts/slice';
import type { ReportedFormError } from '#camera-workouts/vocabulary';

import type { FormErrorAverages } from './ConstraintProps';

export const severitiesOf = (errors: FormErrorAverages) =>
  // oxlint-disable-next-line typescript/no-unsafe-type-assertion -- Keys are told as any text.
  Object.entries(errors) as [ReportedFormError, number][];

/** The average severity of each error. All repetitions of an exercise report the same errors. */
export function calculateFormErrorAverages(repetitions: readonly FormErrors[]): FormErrorAverages {
  const [oldest = {}] = repetitions;
  return Object.fromEntries(
    severitiesOf(oldest).map(([error]) => {
      const sum = repetitions.reduce((total, errors) => total + (errors[error] ?? 0), 0);
      return [error, sum / repetitions.length];
    }),
  );
}

export const severityWasDecreased = (
  before: number | undefined,
  now: number | undefined,
  required: number,
): boolean => before !== undefined && now !== undefined && before - now >= required;
