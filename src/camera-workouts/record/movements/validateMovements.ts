// Converts a record to the format that the service accepts. Each correction is reported, as none
// should be necessary.

import {
  MOVEMENT_ERROR_FIELDS,
  type WorkoutsAIMovementErrors,
  type WorkoutsAIMovementsFeature,
  type WorkoutsAIMovementsRound,
  type WorkoutsAIMovementsV2,
  type WorkoutsAIMovementV2,
} from '#biometrics/requests';
import {
  EXERCISE_TO_ERROR_INPUT,
  RepErrorSeverity,
  type StatusSubCategory,
} from '#camera-workouts/vocabulary';

import { GATED, OMITTED } from './unavailable';

/**
 * Receives each problem at the moment it is found, so the order of the checks is the order of the
 * reports.
 */
type Report = (status: StatusSubCategory) => void;

/** The fields for which there is a status with this ending. */
type FieldWith<Ending extends string> = StatusSubCategory extends infer Status
  ? Status extends `${infer Field}${Ending}`
    ? Field
    : never
  : never;

/**
 * NaN isn't an integer either, and rounding leaves it NaN. In toCount the next step then turns it
 * into 0, with a second report.
 */
function toWhole(value: number, field: FieldWith<'Invalid'>, report: Report): number {
  if (Number.isInteger(value)) return value;
  report(`${field}Invalid`);
  return Math.round(value);
}

/**
 * The comparison is written so that NaN fails it and becomes 0 as well.
 */
function toAtLeast0(value: number, field: FieldWith<'TooLow'>, report: Report): number {
  if (value >= 0) return value;
  report(`${field}TooLow`);
  return 0;
}

function toAtMost(
  most: number,
  value: number,
  field: FieldWith<'TooHigh'>,
  report: Report,
): number {
  if (value <= most) return value;
  report(`${field}TooHigh`);
  return most;
}

/** Converts a number to a whole one that isn't negative. */
const toCount = (
  value: number,
  field: FieldWith<'Invalid'> & FieldWith<'TooLow'>,
  report: Report,
): number => toAtLeast0(toWhole(value, field, report), field, report);

/** If the index isn't valid, the item's actual place is used. */
function toIndex(value: number, place: number, status: StatusSubCategory, report: Report) {
  // Zero is valid. The place also counts from 0.
  if (Number.isInteger(value) && value >= 0) return value;
  report(status);
  return place;
}

/**
 * The part that all features have in common, so that one function can check them whatever their
 * own data are.
 */
type Availability = Pick<
  WorkoutsAIMovementsFeature,
  'status' | 'genericGatedFeature' | 'genericOmittedFeature'
>;

/** Checks that a record has either its own data, or the reason why there are none. */
function validateFeatureInputStatus(
  { status, genericGatedFeature, genericOmittedFeature }: Availability,
  own: unknown,
  report: Report,
): Availability {
  // Reasons that don't belong to this status are dropped, because only the status is returned.
  // Missing data aren't reported here, but by the callers, which know what to put in their place.
  if (status === 'Available') {
    if (genericGatedFeature) report('FeatureInputStatusAvailableGenericGatedFeatureProvided');
    if (genericOmittedFeature) report('FeatureInputStatusAvailableGenericOmittedFeatureProvided');
    return { status };
  }
  if (status === 'Omitted') {
    if (genericGatedFeature) report('FeatureInputStatusOmittedGenericGatedFeatureProvided');
    if (!genericOmittedFeature) report('FeatureInputStatusOmittedGenericOmittedFeatureUndefined');
    if (own) report('FeatureInputStatusOmittedFieldProvided');
    // A reason that was given is kept, and only a missing one is replaced by the default. Own data
    // are left out of the result.
    return genericOmittedFeature ? { status, genericOmittedFeature } : OMITTED;
  }
  // Whatever is neither Available nor Omitted is handled as gated.
  if (genericOmittedFeature) report('FeatureInputStatusGatedGenericOmittedFeatureProvided');
  if (!genericGatedFeature) report('FeatureInputStatusGatedGenericGatedFeatureUndefined');
  if (own) report('FeatureInputStatusGatedFieldProvided');
  return genericGatedFeature ? { status, genericGatedFeature } : GATED;
}

/**
 * The callback puts the data back under the property name of their feature, which this function
 * doesn't know.
 */
function validateResult<Own extends object>(
  feature: Availability,
  own: Own | null | undefined,
  name: (own: Own) => object,
  report: Report,
): Availability {
  const availability = validateFeatureInputStatus(feature, own, report);
  if (availability.status !== 'Available') return availability;
  if (own) return { ...availability, ...name(own) };
  // Available without data would contradict itself, so the feature becomes omitted.
  report('FeatureInputStatusAvailableFieldUndefined');
  return OMITTED;
}

/**
 * Taken from the squat's list, but used for the errors of all exercises.
 */
type MovementError = NonNullable<WorkoutsAIMovementErrors['squatWorkoutsAIMovementErrors']>[number];

function validateWorkoutsAIMovementErrorInput(
  error: MovementError,
  place: number,
  report: Report,
): MovementError {
  // One prefix serves for three statuses, with the endings Invalid, TooLow and TooHigh.
  const field = 'WorkoutsAIMovementErrorInputSeverity';
  const counted = toCount(error.severity, field, report);
  // The limit comes after the rounding, as rounding up can exceed it. With a highest severity of
  // 3, 3.6 becomes 4 and then 3, with two reports, while 3.4 becomes 3 with one.
  const severity = toAtMost(RepErrorSeverity.VERY_BAD, counted, field, report);
  const repIndex = toIndex(
    error.repIndex,
    place,
    'WorkoutsAIMovementErrorInputRepIndexInvalid',
    report,
  );
  return { ...error, severity, repIndex };
}

function validateWorkoutsAIMovementErrorsFeatureInput(
  { exercise, errors }: WorkoutsAIMovementV2,
  report: Report,
): WorkoutsAIMovementV2['errors'] {
  const input = errors.workoutsAIMovementErrorsInput;
  const availability = validateFeatureInputStatus(errors, input, report);
  // Gated or omitted errors end the check here, so the exercise then needs no error field.
  if (availability.status !== 'Available') return availability;

  const field = EXERCISE_TO_ERROR_INPUT.get(exercise);
  // Comes before the check for missing input, so an exercise without a field ends up gated whether
  // or not it has a list.
  if (!field) {
    report('WorkoutsAIMovementErrorsInputExerciseInvalid');
    return GATED;
  }
  if (!input) {
    report('FeatureInputStatusAvailableFieldUndefined');
    return OMITTED;
  }
  const list = input[field];
  if (!list) report('WorkoutsAIMovementErrorsInputErrorsMissing');
  // A missing list becomes an empty one, which keeps the errors available.
  const valid = (list ?? []).map((error, place) =>
    validateWorkoutsAIMovementErrorInput(error, place, report),
  );
  for (const other of MOVEMENT_ERROR_FIELDS) {
    // An empty list under another exercise's field is reported too, since only its presence
    // counts.
    if (other !== field && input[other]) report('WorkoutsAIMovementErrorsInputErrorsMismatch');
  }
  // Builds the input anew with the one matching list, which is how lists of other exercises are
  // dropped.
  return { ...availability, workoutsAIMovementErrorsInput: { [field]: valid } };
}

function validateWorkoutsAIMovementV2Input(
  entry: WorkoutsAIMovementV2,
  report: Report,
): WorkoutsAIMovementV2 {
  // The total is corrected first because it limits the completed repetitions. With a total of 9.6
  // and 10 completed, the limit is 10 and nothing is cut off.
  const totalReps = toCount(entry.totalReps, 'WorkoutsAIMovementV2InputTotalReps', report);
  const field = 'WorkoutsAIMovementV2InputCompletedReps';
  const counted = toCount(entry.completedReps, field, report);
  const completedReps = toAtMost(totalReps, counted, field, report);
  const errors = validateWorkoutsAIMovementErrorsFeatureInput(entry, report);
  return { ...entry, totalReps, completedReps, errors };
}

/** Corrects a round. The list is empty if the round has no movements. */
function validateWorkoutsAIMovementsRoundInput(
  round: WorkoutsAIMovementsRound,
  place: number,
  report: Report,
): WorkoutsAIMovementsRound[] {
  if (round.exercises.length === 0) {
    report('WorkoutsAIMovementsRoundInputExercisesEmpty');
    return [];
  }
  // The place is the one in the list as given, including empty rounds that are dropped. After an
  // empty first round, a round with an invalid index gets 1.
  const roundIndex = toIndex(
    round.roundIndex,
    place,
    'WorkoutsAIMovementsRoundInputInvalidRoundIndex',
    report,
  );
  const exercises = round.exercises.map((entry) =>
    validateWorkoutsAIMovementV2Input(entry, report),
  );
  return [{ roundIndex, exercises }];
}

function validate(movements: WorkoutsAIMovementsV2, report: Report): WorkoutsAIMovementsFeature {
  // Returns before the other parts are checked, so this is the only status for such a record.
  if (movements.rounds.length === 0) {
    report('WorkoutsAIMovementsV2InputRoundsEmpty');
    return OMITTED;
  }
  const { overview, highlight, focusArea } = movements;
  const field = 'WorkoutsAIMovementsV2InputPerfectRepsPercentage';
  // Only the range is checked here. A fraction such as 66.5 is neither rounded nor reported.
  const percentage = toAtLeast0(movements.perfectRepsPercentage, field, report);
  // The properties are evaluated from top to bottom, so their order here decides the order of the
  // reports: percentage, overview, highlight, focus area, and then the rounds.
  const valid: WorkoutsAIMovementsV2 = {
    perfectRepsPercentage: toAtMost(100, percentage, field, report),
    overview: validateResult(
      overview,
      overview.workoutsAIMovementsOverview,
      (workoutsAIMovementsOverview) => ({ workoutsAIMovementsOverview }),
      report,
    ),
    highlight: validateResult(
      highlight,
      highlight.workoutsAIMovementsHighlight,
      (workoutsAIMovementsHighlight) => ({ workoutsAIMovementsHighlight }),
      report,
    ),
    focusArea: validateResult(
      focusArea,
      focusArea.workoutsAIMovementsFocusArea,
      (workoutsAIMovementsFocusArea) => ({ workoutsAIMovementsFocusArea }),
      report,
    ),
    rounds: movements.rounds.flatMap((round, place) =>
      validateWorkoutsAIMovementsRoundInput(round, place, report),
    ),
  };
  // Reached when each round was empty. The rounds have been reported one by one, so nothing more
  // is added.
  if (valid.rounds.length === 0) return OMITTED;
  return { status: 'Available', workoutsAIMovementsV2: valid };
}

/**
 * Corrects the record, and returns the problems in the order in which they were found. Never
 * throws.
 */
export function validateWorkoutsAIMovementsV2Input(movements: WorkoutsAIMovementsV2) {
  const statuses: StatusSubCategory[] = [];
  // Fills the list while it runs, so the list is complete once the feature has been returned.
  const feature = validate(movements, (status) => void statuses.push(status));
  return { feature, statuses };
}
