/*
 * Checks what the validation corrects and what it reports. The cases start from one valid record
 * and replace a single part of it, then compare both the corrected record and the exact list of
 * statuses. Records without any movement are tested separately, since they are left out as a
 * whole.
 */
import { expect, test } from 'vitest';

import type { WorkoutsAIMovementsV2, WorkoutsAIMovementV2 } from '#biometrics/requests';

import { GATED, OMITTED } from './unavailable';
import { validateWorkoutsAIMovementsV2Input } from './validateMovements';

const ERROR = { error: 'RoundedBack', severity: 2, repIndex: 1 };
/**
 * The field is the one that belongs to GoodMorning, so it matches the exercise in ENTRY and sets
 * off no report about a mismatch.
 */
const listOf = (...errors: (typeof ERROR)[]): WorkoutsAIMovementV2['errors'] => ({
  status: 'Available',
  workoutsAIMovementErrorsInput: { goodMorningWorkoutsAIMovementErrors: errors },
});

/**
 * With 8 of 10 repetitions, either number can be changed a little without breaking the limit
 * between them.
 */
const ENTRY: WorkoutsAIMovementV2 = {
  exercise: 'GoodMorning',
  totalReps: 10,
  completedReps: 8,
  errors: listOf(ERROR),
};
/**
 * Replaces whole properties of the entry, so a case that changes the errors must give the complete
 * object.
 */
const roundOf = (changes: Partial<WorkoutsAIMovementV2>) => [
  { roundIndex: 0, exercises: [{ ...ENTRY, ...changes }] },
];

/**
 * Has one part of each status, Available, Gated and Omitted, so that the first test takes each of
 * these paths without a correction.
 */
const VALID: WorkoutsAIMovementsV2 = {
  rounds: roundOf({}),
  overview: {
    status: 'Available',
    workoutsAIMovementsOverview: { message: '', trend: 'NoChange' },
  },
  highlight: GATED,
  focusArea: OMITTED,
  perfectRepsPercentage: 90,
};

test('a valid record goes out as it is', () => {
  expect(validateWorkoutsAIMovementsV2Input(VALID)).toEqual({
    feature: { status: 'Available', workoutsAIMovementsV2: VALID },
    statuses: [],
  });
});

/**
 * Both objects are laid over VALID. An empty "fixed" means that the correction leads back to
 * exactly the valid record.
 */
type Case = [
  status: string,
  given: Partial<WorkoutsAIMovementsV2>,
  fixed: Partial<WorkoutsAIMovementsV2>,
];

test.each<Case>([
  [
    'WorkoutsAIMovementsV2InputPerfectRepsPercentageTooHigh',
    { perfectRepsPercentage: 101 },
    { perfectRepsPercentage: 100 },
  ],
  [
    'WorkoutsAIMovementsV2InputPerfectRepsPercentageTooLow',
    { perfectRepsPercentage: -1 },
    { perfectRepsPercentage: 0 },
  ],
  [
    'FeatureInputStatusAvailableFieldUndefined',
    { overview: { status: 'Available' } },
    { overview: OMITTED },
  ],
  [
    'FeatureInputStatusAvailableGenericOmittedFeatureProvided',
    { overview: { ...VALID.overview, genericOmittedFeature: OMITTED.genericOmittedFeature } },
    {},
  ],
  [
    'FeatureInputStatusOmittedGenericOmittedFeatureUndefined',
    { highlight: { status: 'Omitted' } },
    { highlight: OMITTED },
  ],
  [
    'FeatureInputStatusOmittedFieldProvided',
    {
      focusArea: {
        ...OMITTED,
        workoutsAIMovementsFocusArea: { exercise: 'Squat', message: '' },
      },
    },
    {},
  ],
  ['FeatureInputStatusGatedGenericGatedFeatureUndefined', { highlight: { status: 'Gated' } }, {}],
  [
    'WorkoutsAIMovementsRoundInputInvalidRoundIndex',
    { rounds: [...VALID.rounds, { roundIndex: 2.5, exercises: [ENTRY] }] },
    { rounds: [...VALID.rounds, { roundIndex: 1, exercises: [ENTRY] }] },
  ],
  [
    'WorkoutsAIMovementsRoundInputExercisesEmpty',
    { rounds: [{ roundIndex: 0, exercises: [] }, ...VALID.rounds] },
    {},
  ],
  [
    'WorkoutsAIMovementV2InputCompletedRepsTooHigh',
    { rounds: roundOf({ completedReps: 12 }) },
    { rounds: roundOf({ completedReps: 10 }) },
  ],
  ['WorkoutsAIMovementV2InputTotalRepsInvalid', { rounds: roundOf({ totalReps: 9.6 }) }, {}],
  [
    'WorkoutsAIMovementErrorInputSeverityTooHigh',
    { rounds: roundOf({ errors: listOf({ ...ERROR, severity: 4 }) }) },
    { rounds: roundOf({ errors: listOf({ ...ERROR, severity: 3 }) }) },
  ],
  [
    'WorkoutsAIMovementErrorInputSeverityInvalid',
    { rounds: roundOf({ errors: listOf({ ...ERROR, severity: 1.6 }) }) },
    {},
  ],
  [
    'WorkoutsAIMovementErrorInputRepIndexInvalid',
    { rounds: roundOf({ errors: listOf(ERROR, ERROR, { ...ERROR, repIndex: -1 }) }) },
    { rounds: roundOf({ errors: listOf(ERROR, ERROR, { ...ERROR, repIndex: 2 }) }) },
  ],
  [
    'WorkoutsAIMovementErrorsInputErrorsMismatch',
    {
      rounds: roundOf({
        errors: {
          status: 'Available',
          workoutsAIMovementErrorsInput: {
            ...ENTRY.errors.workoutsAIMovementErrorsInput,
            squatWorkoutsAIMovementErrors: [],
          },
        },
      }),
    },
    {},
  ],
  [
    'WorkoutsAIMovementErrorsInputErrorsMissing',
    { rounds: roundOf({ errors: { status: 'Available', workoutsAIMovementErrorsInput: {} } }) },
    { rounds: roundOf({ errors: listOf() }) },
  ],
  [
    'WorkoutsAIMovementErrorsInputExerciseInvalid',
    { rounds: roundOf({ exercise: 'PowerJack' }) },
    { rounds: roundOf({ exercise: 'PowerJack', errors: GATED }) },
  ],
])('%s is reported and put right', (status, given, fixed) => {
  // The list must hold this status alone, so a correction that sets off a second report fails the
  // test.
  expect(validateWorkoutsAIMovementsV2Input({ ...VALID, ...given })).toEqual({
    feature: { status: 'Available', workoutsAIMovementsV2: { ...VALID, ...fixed } },
    statuses: [status],
  });
});

test('a record in which nothing was done is left out', () => {
  // Two different paths lead to the same omitted feature. Without rounds, the validation stops at
  // once with a status of its own. With only empty rounds, each one is reported and dropped, and
  // the lack of remaining rounds adds no further status.
  const empty = { roundIndex: 0, exercises: [] };
  expect(validateWorkoutsAIMovementsV2Input({ ...VALID, rounds: [] })).toEqual({
    feature: OMITTED,
    statuses: ['WorkoutsAIMovementsV2InputRoundsEmpty'],
  });
  expect(validateWorkoutsAIMovementsV2Input({ ...VALID, rounds: [empty, empty] })).toEqual({
    feature: OMITTED,
    statuses: [
      'WorkoutsAIMovementsRoundInputExercisesEmpty',
      'WorkoutsAIMovementsRoundInputExercisesEmpty',
    ],
  });
});
