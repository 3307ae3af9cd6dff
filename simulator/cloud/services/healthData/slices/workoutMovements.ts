import * as v from 'valibot';

import type { Slice } from '../Slice';

/** Movements whose form errors have their own list and type. */
const FAMILIES = [
  'squat',
  'pushup',
  'sideLunge',
  'squatThrust',
  'plankToDowndog',
  'kneelingPushup',
  'vUp',
  'reverseLunge',
  'goodMorning',
  'jumpSquat',
  'tPushup',
  'plankToAnkleTap',
  'reverseLungeWithRotation',
  'inchwormWithPushup',
  'pushupWithForwardReach',
  'plankSawOnForearm',
  'singleLegDeadlift',
];

const errorTypeOf = (family: string) =>
  `${family.charAt(0).toUpperCase()}${family.slice(1)}WorkoutsAIMovementError`;
const forEachFamily = (write: (family: string) => string) => FAMILIES.map(write).join('\n');

/** A record that may be gated or omitted: a union when read, a status beside it when sent. */
const feature = (type: string, field: string) => `
  union ${type}Feature = ${type} | GenericGatedFeature | GenericOmittedFeature

  input ${type}FeatureInput {
    status: WorkoutsAIMovementsFeatureAvailabilityStatus!
    ${field}: ${type}Input
    genericGatedFeature: GenericGatedFeatureInput
    genericOmittedFeature: GenericOmittedFeatureInput
  }
`;

/** A type and its input. `$` marks where the input's fields have inputs of their own. */
const bothWays = (type: string, fields: string) => `
  type ${type} { ${fields.replaceAll('$', '')} }
  input ${type}Input { ${fields.replaceAll('$', 'Input')} }
`;

const REMARK = 'exercise: WorkoutsAIExercise! message: String!';
const FORM_ERROR = 'error: String! severity: Int! repIndex: Int!';

/** The results of a camera workout, which travel within its session. */
export const workoutMovements: Slice = {
  types: [
    'scalar WorkoutsAIExercise',
    'enum WorkoutsAIMovementsFeatureAvailabilityStatus { Available Gated Omitted }',
    'enum WorkoutsAIMovementsTrend { Deterioration Improvement NoChange NoPreviousData }',
    bothWays('GenericGatedFeature', 'reason: String!'),
    bothWays('GenericOmittedFeature', 'omittedReason: String!'),

    feature('WorkoutsAIMovementsV2', 'workoutsAIMovementsV2'),
    bothWays(
      'WorkoutsAIMovementsV2',
      `rounds: [WorkoutsAIMovementsRound$!]!
      overview: WorkoutsAIMovementsOverviewFeature$!
      highlight: WorkoutsAIMovementsHighlightFeature$!
      focusArea: WorkoutsAIMovementsFocusAreaFeature$!
      perfectRepsPercentage: Float!`,
    ),
    bothWays('WorkoutsAIMovementsRound', 'roundIndex: Int! exercises: [WorkoutsAIMovementV2$!]!'),
    bothWays(
      'WorkoutsAIMovementV2',
      `exercise: WorkoutsAIExercise!
      totalReps: Int!
      completedReps: Int!
      errors: WorkoutsAIMovementErrorsFeature$!`,
    ),

    feature('WorkoutsAIMovementErrors', 'workoutsAIMovementErrorsInput'),
    bothWays(
      'WorkoutsAIMovementErrors',
      forEachFamily((family) => `${family}WorkoutsAIMovementErrors: [${errorTypeOf(family)}$!]`),
    ),
    forEachFamily((family) => bothWays(errorTypeOf(family), FORM_ERROR)),

    feature('WorkoutsAIMovementsOverview', 'workoutsAIMovementsOverview'),
    bothWays('WorkoutsAIMovementsOverview', 'message: String! trend: WorkoutsAIMovementsTrend!'),
    feature('WorkoutsAIMovementsHighlight', 'workoutsAIMovementsHighlight'),
    bothWays('WorkoutsAIMovementsHighlight', REMARK),
    feature('WorkoutsAIMovementsFocusArea', 'workoutsAIMovementsFocusArea'),
    bothWays('WorkoutsAIMovementsFocusArea', REMARK),
  ].join('\n'),
  resolvers: {},
};

const AnyRecord = v.looseObject({});

/**
 * Turns a status and its record into a member of the union. It refuses a status that needs a record
 * and has none.
 */
function readFeature(type: string, field: string, record: v.GenericSchema<unknown, object>) {
  const member = (status: string, name: string, __typename: string, schema = record) =>
    v.pipe(
      v.looseObject({ status: v.literal(status), [name]: schema }),
      v.transform((input) => ({ ...v.parse(AnyRecord, input[name]), __typename })),
    );
  return v.union(
    [
      member('Available', field, type),
      member('Gated', 'genericGatedFeature', 'GenericGatedFeature', AnyRecord),
      member('Omitted', 'genericOmittedFeature', 'GenericOmittedFeature', AnyRecord),
    ],
    `A status in ${type} comes without its record.`,
  );
}

const Movement = v.looseObject({
  errors: readFeature('WorkoutsAIMovementErrors', 'workoutsAIMovementErrorsInput', AnyRecord),
});

const Movements = readFeature(
  'WorkoutsAIMovementsV2',
  'workoutsAIMovementsV2',
  v.looseObject({
    rounds: v.array(v.looseObject({ exercises: v.array(Movement) })),
    overview: readFeature('WorkoutsAIMovementsOverview', 'workoutsAIMovementsOverview', AnyRecord),
    highlight: readFeature(
      'WorkoutsAIMovementsHighlight',
      'workoutsAIMovementsHighlight',
      AnyRecord,
    ),
    focusArea: readFeature(
      'WorkoutsAIMovementsFocusArea',
      'workoutsAIMovementsFocusArea',
      AnyRecord,
    ),
  }),
);

/** Answers movements in the form in which they are read, and not in that of the input. */
export function readMovements(input: unknown) {
  return v.parse(v.nullish(Movements), input);
}
