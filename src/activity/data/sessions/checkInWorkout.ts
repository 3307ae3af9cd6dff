/*
 * Describes a check-in three times over: as fields for the query, as a schema for the answer, and
 * as the feature that the rest of the code reads. The selection and the schema have to name the
 * same fields, so a change to one needs the other. The current repetitions and the earlier ones
 * share a shape, and both go into the totals and into the summaries by exercise.
 */
import * as v from 'valibot';

import { DEFAULT_HAS_UNAVAILABLE_FEATURE_STATUS, type FeatureStatusValue } from '#biometrics/data';
import { WorkoutsAIExercise } from '#biometrics/requests';
import { orNull, WorkoutsAIMovementsTrend } from '#platform/health-data';
import { readableItemsOf } from '#platform/utilities';

import { available } from '../features';
import {
  parseExerciseSummaries,
  parseTotalRepsSummaries,
  type ExerciseSummary,
  type RepetitionSeries,
} from './repetitions';

/** A camera workout that is repeated to see the progress. */
export interface CheckInWorkout {
  overviewFeature: FeatureStatusValue<{
    totalRepsSummaries: RepetitionSeries;
    exerciseSummaries: ExerciseSummary[];
  }>;
}

/**
 * Used for the check-in as a whole and again for each exercise.
 */
const aggregatedSelection = 'aggregatedResults { totalReps goodFormReps weekOverWeekTrend }';
const repetitionsSelection = `
  displayDateString
  ${aggregatedSelection}
  exerciseResults { exercise ${aggregatedSelection} }
`;

/** Fields of a session's summary about check-ins, for a query. */
export const checkInSelection = `
  checkInWorkout @ifKnown {
    ... on CheckInWorkout {
      current { ${repetitionsSelection} }
      earlier { ${repetitionsSelection} }
    }
  }
`;

/**
 * The trend may be null, but both counts have to be numbers.
 */
const aggregatedResults = v.object({
  totalReps: v.number(),
  goodFormReps: v.number(),
  weekOverWeekTrend: orNull(v.enum(WorkoutsAIMovementsTrend)),
});

/**
 * If the exercises can't be read as a list, they become an empty one. The date and the totals have
 * no such fallback, so without them the whole entry fails.
 */
const Repetitions = v.object({
  displayDateString: v.string(),
  aggregatedResults,
  exerciseResults: v.fallback(
    readableItemsOf(
      'results of a check-in',
      v.object({ exercise: v.enum(WorkoutsAIExercise), aggregatedResults }),
    ),
    [],
  ),
});

/**
 * Unreadable earlier check-ins give an empty list, but an unreadable current one fails the whole
 * answer.
 */
export const CheckInAnswer = v.object({
  current: Repetitions,
  earlier: v.fallback(readableItemsOf('earlier check-ins', Repetitions), []),
});

/** Reads a check-in from an answer. It's "Unavailable" for any other workout. */
export function parseCheckInWorkout(
  answer: v.InferOutput<typeof CheckInAnswer> | null | undefined,
): FeatureStatusValue<CheckInWorkout> {
  if (!answer) return DEFAULT_HAS_UNAVAILABLE_FEATURE_STATUS;
  return available({
    overviewFeature: available({
      totalRepsSummaries: parseTotalRepsSummaries(answer.current, answer.earlier),
      exerciseSummaries: parseExerciseSummaries(answer.current, answer.earlier),
    }),
  });
}
