// The results of a camera workout. They are sent as a record with a status beside it. They come
// back as the record alone, or as a gated or omitted one in its place. Parsing turns an answer into
// the form of the input, so that the application knows only one.

import * as v from 'valibot';

import { orNull, WorkoutsAIMovementsTrend } from '#platform/health-data';
import { readableItemsOf } from '#platform/utilities';

import {
  MOVEMENT_ERROR_FIELDS,
  WorkoutsAIExercise,
  WorkoutsAIMovementsFeatureAvailabilityStatus,
} from './vocabulary';

const Gated = v.object({ reason: v.string() });
const Omitted = v.object({ omittedReason: v.string() });
const Overview = v.object({ message: v.string(), trend: v.enum(WorkoutsAIMovementsTrend) });
const Remark = v.object({ exercise: v.enum(WorkoutsAIExercise), message: v.string() });

const MovementError = v.object({ error: v.string(), severity: v.number(), repIndex: v.number() });
const MovementErrors = v.object(
  v.entriesFromList(MOVEMENT_ERROR_FIELDS, v.nullish(v.array(MovementError))),
);

const repetitions = {
  exercise: v.enum(WorkoutsAIExercise),
  totalReps: v.number(),
  completedReps: v.number(),
};

const availability = {
  status: v.enum(WorkoutsAIMovementsFeatureAvailabilityStatus),
  genericGatedFeature: v.nullish(Gated),
  genericOmittedFeature: v.nullish(Omitted),
};

const MovementInput = v.object({
  ...repetitions,
  errors: v.object({ ...availability, workoutsAIMovementErrorsInput: v.nullish(MovementErrors) }),
});

const RoundInput = v.object({ roundIndex: v.number(), exercises: v.array(MovementInput) });

const MovementsInput = v.object({
  rounds: v.array(RoundInput),
  overview: v.object({ ...availability, workoutsAIMovementsOverview: v.nullish(Overview) }),
  highlight: v.object({ ...availability, workoutsAIMovementsHighlight: v.nullish(Remark) }),
  focusArea: v.object({ ...availability, workoutsAIMovementsFocusArea: v.nullish(Remark) }),
  perfectRepsPercentage: v.number(),
});

export const MovementsFeatureInput = v.object({
  ...availability,
  workoutsAIMovementsV2: v.nullish(MovementsInput),
});

export type WorkoutsAIMovementErrors = v.InferOutput<typeof MovementErrors>;
export type WorkoutsAIMovementV2 = v.InferOutput<typeof MovementInput>;
export type WorkoutsAIMovementsRound = v.InferOutput<typeof RoundInput>;
export type WorkoutsAIMovementsV2 = v.InferOutput<typeof MovementsInput>;
export type WorkoutsAIMovementsFeature = v.InferOutput<typeof MovementsFeatureInput>;

function featureAnswer<Value, Named extends object>(
  record: v.GenericSchema<unknown, Value>,
  name: (value: Value) => Named,
) {
  // The record comes last: if all its fields are optional, it would match the other two as well.
  return v.union([
    v.pipe(
      Gated,
      v.transform((genericGatedFeature) => ({ status: 'Gated' as const, genericGatedFeature })),
    ),
    v.pipe(
      Omitted,
      v.transform((genericOmittedFeature) => ({
        status: 'Omitted' as const,
        genericOmittedFeature,
      })),
    ),
    v.pipe(
      record,
      v.transform((value) => ({ status: 'Available' as const, ...name(value) })),
    ),
  ]);
}

/** If a part of the results can't be read, the rest stays. */
const partAnswer: typeof featureAnswer = (record, name) =>
  v.fallback(featureAnswer(record, name), {
    status: 'Omitted',
    genericOmittedFeature: { omittedReason: 'Unreadable' },
  });

const MovementErrorsAnswer = v.object(
  v.entriesFromList(
    MOVEMENT_ERROR_FIELDS,
    orNull(readableItemsOf('errors of a movement', MovementError)),
  ),
);

const MovementAnswer = v.object({
  ...repetitions,
  errors: partAnswer(MovementErrorsAnswer, (errors) => ({ workoutsAIMovementErrorsInput: errors })),
});

const MovementsAnswer = v.object({
  rounds: readableItemsOf(
    'rounds of a workout',
    v.object({
      roundIndex: v.number(),
      exercises: v.fallback(readableItemsOf('movements of a round', MovementAnswer), []),
    }),
  ),
  overview: partAnswer(Overview, (overview) => ({ workoutsAIMovementsOverview: overview })),
  highlight: partAnswer(Remark, (remark) => ({ workoutsAIMovementsHighlight: remark })),
  focusArea: partAnswer(Remark, (remark) => ({ workoutsAIMovementsFocusArea: remark })),
  perfectRepsPercentage: v.number(),
});

export const MovementsFeatureAnswer: v.GenericSchema<unknown, WorkoutsAIMovementsFeature> =
  featureAnswer(MovementsAnswer, (movements) => ({ workoutsAIMovementsV2: movements }));
