// A query for each kind of period. Unreadable parts of an answer count as missing.

import * as v from 'valibot';

import { pausesSelection, selectSession, StoredSessionSchema } from '#biometrics/requests';
import { defineQuery, orNull, Unit, type DataOf } from '#platform/health-data';
import { ifReadable, readableItemsOf } from '#platform/utilities';

import { ActivityScoreV2, activityScoreV2Selection } from './progressiveGoals';

const POINT = 'timeString value';
const Point = v.object({
  timeString: v.string(),
  /** The point's place. Only a month's weeks may have one. */
  sparseIndex: ifReadable(v.number()),
  value: v.number(),
});
const DayPoint = v.object({ sparseIndex: v.number(), value: v.number() });
const Hour = v.object({
  hour: v.pipe(v.number(), v.integer(), v.minValue(0), v.maxValue(23)),
  value: v.number(),
});

const Quantity = v.object({ amount: orNull(v.number()), unit: orNull(v.enum(Unit)) });
const Duration = v.object({ ...Quantity.entries, hourlyBreakdown: orNull(v.array(orNull(Hour))) });
const Sum = v.object({ sum: orNull(v.number()) });
const Average = v.object({ average: orNull(v.number()) });
const Breakdown = v.object({ dataPoints: readableItemsOf('points of an activity summary', Point) });
const DailyScores = v.object({
  dataPoints: readableItemsOf('days of an activity summary', DayPoint),
});
const Maximum = v.object({ maxDataPoint: Point });

export type ServiceQuantity = v.InferOutput<typeof Quantity>;
export type ServiceDuration = v.InferOutput<typeof Duration>;
export type ServiceBreakdown = v.InferOutput<typeof Breakdown>;
export type ServiceDailyScores = v.InferOutput<typeof DailyScores>;

const BIOMETRICS = ['steps', 'maxHeartRate', 'restingHeartRate', 'calories'] as const;

const SCORES_BY_LEVEL = [
  'vigorousActivityScore',
  'moderateActivityScore',
  'lightStepsActivityScore',
  'sedentaryActivityScore',
] as const;
export const SCORES = ['activityCompositeScore', ...SCORES_BY_LEVEL] as const;

const ACTIVE_DURATIONS = ['intenseSummary', 'moderateSummary', 'lightSummary'] as const;
export const DURATIONS = [...ACTIVE_DURATIONS, 'sedentarySummary'] as const;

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

// Each figure has one aggregate at the service: a sum or an average.
const WEEK_SUMS = [...SCORES, ...ACTIVE_DURATIONS] as const;
const WEEK_AVERAGES = [...BIOMETRICS, 'sedentarySummary'] as const;
const MONTH_SUMS = SCORES_BY_LEVEL;
const MONTH_AVERAGES = ['activityCompositeScore', ...BIOMETRICS, ...DURATIONS] as const;

const BY_THE_DAY = [
  'stepsDailyBreakdown',
  'maxHeartRateDailyBreakdown',
  'restingHeartRateDailyBreakdown',
  'caloriesDailyBreakdown',
  'sedentaryActivityDailyBreakdown',
] as const;

const WEEK_BREAKDOWNS = [
  ...BY_THE_DAY,
  'intenseActivityDailyBreakdown',
  'moderateActivityDailyBreakdown',
  'lightActivityDailyBreakdown',
] as const;

const BY_THE_WEEK = [
  'activityCompositeScoreWeeklyBreakdown',
  'intenseDurationWeeklyBreakdown',
  'moderateDurationWeeklyBreakdown',
  'lightDurationWeeklyBreakdown',
] as const;

const select = (fields: readonly string[], selection: string) =>
  fields.map((field) => `${field} { ${selection} }`).join('\n');

/** Defines a period's query. If the answer is for another type of period, it counts as missing. */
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
        workouts(input: ${input}) { edges { ${selectSession(pausesSelection)} } }
      }
    `,
    variables: v.object({ timeString: v.string() }),
    answer: v.object({
      activitySummary: orNull(v.object({ __typename: v.literal(typeName), ...entries })),
      // A missing list means that there are no workouts. If it can't be read, nobody knows.
      workouts: v.nullish(
        orNull(
          v.object({
            edges: v.nullish(
              readableItemsOf('workouts of an activity summary', StoredSessionSchema),
              [],
            ),
          }),
        ),
        { edges: [] },
      ),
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
  `${select(WEEK_SUMS, 'sum')}
   ${select(WEEK_AVERAGES, 'average')}
   ${select(WEEK_BREAKDOWNS, `dataPoints { ${POINT} }`)}
   ${select(DAILY_SCORES, 'dataPoints { sparseIndex value }')}
   ${activityScoreV2Selection}`,
  {
    ...v.entriesFromList(WEEK_SUMS, orNull(Sum)),
    ...v.entriesFromList(WEEK_AVERAGES, orNull(Average)),
    ...v.entriesFromList(WEEK_BREAKDOWNS, orNull(Breakdown)),
    ...v.entriesFromList(DAILY_SCORES, orNull(DailyScores)),
    activityScoreV2: orNull(ActivityScoreV2),
  },
);

export const ActivitySummaryMonthQuery = defineSummaryQuery(
  'Month',
  'MonthlyActivitySummary',
  `${select(MONTH_SUMS, 'sum')}
   ${select(MONTH_AVERAGES, 'average')}
   ${select(BY_THE_DAY, `dataPoints { ${POINT} }`)}
   ${select(BY_THE_WEEK, `dataPoints { ${POINT} sparseIndex }`)}`,
  {
    ...v.entriesFromList(MONTH_SUMS, orNull(Sum)),
    ...v.entriesFromList(MONTH_AVERAGES, orNull(Average)),
    ...v.entriesFromList([...BY_THE_DAY, ...BY_THE_WEEK], orNull(Breakdown)),
  },
);

export type DayAnswer = DataOf<typeof ActivitySummaryDayQuery>;
export type WeekAnswer = DataOf<typeof ActivitySummaryWeekQuery>;
export type MonthAnswer = DataOf<typeof ActivitySummaryMonthQuery>;
