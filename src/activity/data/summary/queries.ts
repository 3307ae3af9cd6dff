// One query for each kind of period. A part of an answer that can't be read counts as missing.

import * as v from 'valibot';

import { storedSessionFields, StoredSessionSchema } from '#biometrics/requests';
import { defineQuery, orNull, Unit, type DataOf } from '#platform/health-data';
import { readableItemsOf } from '#platform/utilities';

import { ActivityScoreV2, activityScoreV2Selection } from './progressiveGoals';

const POINT = 'timeString sparseIndex value';
const Point = v.object({ timeString: v.string(), sparseIndex: v.number(), value: v.number() });
const Hour = v.object({
  hour: v.pipe(v.number(), v.integer(), v.minValue(0), v.maxValue(23)),
  value: v.number(),
});

const Quantity = v.object({ amount: orNull(v.number()), unit: orNull(v.enum(Unit)) });
const Duration = v.object({ ...Quantity.entries, hourlyBreakdown: orNull(v.array(orNull(Hour))) });
const Aggregate = v.object({ sum: orNull(v.number()), average: orNull(v.number()) });
const Breakdown = v.object({ dataPoints: readableItemsOf(Point) });
const Maximum = v.object({ maxDataPoint: Point });

export type ServiceQuantity = v.InferOutput<typeof Quantity>;
export type ServiceDuration = v.InferOutput<typeof Duration>;
export type ServiceBreakdown = v.InferOutput<typeof Breakdown>;

const BIOMETRICS = ['steps', 'maxHeartRate', 'restingHeartRate', 'calories'] as const;

export const SCORES = [
  'activityCompositeScore',
  'vigorousActivityScore',
  'moderateActivityScore',
  'lightStepsActivityScore',
  'sedentaryActivityScore',
] as const;

export const DURATIONS = [
  'intenseSummary',
  'moderateSummary',
  'lightSummary',
  'sedentarySummary',
] as const;

export const DAILY_SCORES = [
  'vigorousActivityScoreDailyBreakdown',
  'moderateActivityScoreDailyBreakdown',
  'lightStepsActivityScoreDailyBreakdown',
  'sedentaryActivityScoreDailyBreakdown',
] as const;

export const DAY_QUANTITIES = [...SCORES, ...BIOMETRICS] as const;
const DAY_BREAKDOWNS = [
  'stepsBreakdown',
  'averageHeartRateBreakdown',
  'caloriesBreakdown',
] as const;

const AGGREGATES = [...DAY_QUANTITIES, ...DURATIONS] as const;

const BY_THE_DAY = [
  'stepsDailyBreakdown',
  'maxHeartRateDailyBreakdown',
  'restingHeartRateDailyBreakdown',
  'caloriesDailyBreakdown',
  'sedentaryActivityDailyBreakdown',
] as const;

const WEEK_BREAKDOWNS = [
  ...BY_THE_DAY,
  ...DAILY_SCORES,
  'intenseActivityDailyBreakdown',
  'moderateActivityDailyBreakdown',
  'lightActivityDailyBreakdown',
] as const;

const MONTH_BREAKDOWNS = [
  ...BY_THE_DAY,
  'activityCompositeScoreWeeklyBreakdown',
  'intenseDurationWeeklyBreakdown',
  'moderateDurationWeeklyBreakdown',
  'lightDurationWeeklyBreakdown',
] as const;

const select = (fields: readonly string[], selection: string) =>
  fields.map((field) => `${field} { ${selection} }`).join('\n');

/** A summary of another type than the period's reads as none. */
function defineSummaryQuery<Entries extends v.ObjectEntries>(
  period: 'Day' | 'Week' | 'Month',
  typeName: string,
  selection: string,
  entries: Entries,
) {
  const input = `{ timeString: $timeString, period: ${period} }`;

  return defineQuery({
    document: /* GraphQL */ `
      query ActivitySummary${period}Query($timeString: String!) {
        activitySummary(input: ${input}) { ... on ${typeName} { ${selection} } }
        workouts(input: ${input}) { edges { ...StoredSessionFields } }
      }
      ${storedSessionFields}
    `,
    variables: v.object({ timeString: v.string() }),
    answer: v.object({
      activitySummary: orNull(v.object({ __typename: v.literal(typeName), ...entries })),
      workouts: orNull(v.object({ edges: readableItemsOf(StoredSessionSchema) })),
    }),
  });
}

export const ActivitySummaryDayQuery = defineSummaryQuery(
  'Day',
  'DailyActivitySummary',
  `${select(DAY_QUANTITIES, 'amount unit')}
   ${select(DURATIONS, 'amount unit hourlyBreakdown { hour value }')}
   ${select(DAY_BREAKDOWNS, `dataPoints { ${POINT} }`)}
   maxHeartRateBreakdown { maxDataPoint { ${POINT} } }`,
  {
    ...v.entriesFromList(DAY_QUANTITIES, orNull(Quantity)),
    ...v.entriesFromList(DURATIONS, orNull(Duration)),
    ...v.entriesFromList(DAY_BREAKDOWNS, orNull(Breakdown)),
    maxHeartRateBreakdown: orNull(Maximum),
  },
);

export const ActivitySummaryWeekQuery = defineSummaryQuery(
  'Week',
  'WeeklyActivitySummary',
  `${select(AGGREGATES, 'sum average')}
   ${select(WEEK_BREAKDOWNS, `dataPoints { ${POINT} }`)}
   ${activityScoreV2Selection}`,
  {
    ...v.entriesFromList(AGGREGATES, orNull(Aggregate)),
    ...v.entriesFromList(WEEK_BREAKDOWNS, orNull(Breakdown)),
    activityScoreV2: orNull(ActivityScoreV2),
  },
);

export const ActivitySummaryMonthQuery = defineSummaryQuery(
  'Month',
  'MonthlyActivitySummary',
  `${select(AGGREGATES, 'sum average')}
   ${select(MONTH_BREAKDOWNS, `dataPoints { ${POINT} }`)}`,
  {
    ...v.entriesFromList(AGGREGATES, orNull(Aggregate)),
    ...v.entriesFromList(MONTH_BREAKDOWNS, orNull(Breakdown)),
  },
);

export type DayAnswer = DataOf<typeof ActivitySummaryDayQuery>;
export type WeekAnswer = DataOf<typeof ActivitySummaryWeekQuery>;
export type MonthAnswer = DataOf<typeof ActivitySummaryMonthQuery>;
