import type { FormErrors } from '#camera-workouts/slice';
import {
  POSSIBLE_REP_ERRORS,
  RepErrorSeverity,
  type ExerciseTypeId,
  type ReportedFormError,
  type TaggedLogger,
} from '#camera-workouts/vocabulary';

const { PERFECT, VERY_BAD } = RepErrorSeverity;

/** The models often report these two errors by mistake. */
function correctSeverity(error: ReportedFormError, severity: RepErrorSeverity): RepErrorSeverity {
  if (error === 'FootNotFacingForward') return PERFECT;
  if (error === 'HeadDroppingDownward' && severity !== VERY_BAD) return PERFECT;
  return severity;
}

/**
 * The severities by the errors' names. They come in the order of the exercise's possible errors.
 */
export function convertSeveritiesArrayToNamedFormErrors(
  severities: readonly RepErrorSeverity[],
  exerciseTypeId: ExerciseTypeId,
  log: Pick<TaggedLogger, 'error'>,
): FormErrors {
  const possible = POSSIBLE_REP_ERRORS[exerciseTypeId];
  if (!possible) {
    log.error(`exercise type ID not found in POSSIBLE_REP_ERRORS - ${exerciseTypeId}`);
    return {};
  }
  if (possible.length !== severities.length) {
    log.error(
      `${severities.length} severities for the ${possible.length} possible errors of ${exerciseTypeId}: bring POSSIBLE_REP_ERRORS and the phone's models into line`,
    );
  }

  const named: Partial<Record<ReportedFormError, RepErrorSeverity>> = {};
  for (const [index, error] of possible.entries()) {
    const severity = severities[index];
    if (severity !== undefined) named[error] = correctSeverity(error, severity);
  }
  return named;
}
