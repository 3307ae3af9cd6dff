/*
 * Declares the `activitySummary` query and answers it for a day, a week or a month. The schema is
 * put together from text blocks, because the three kinds of summary share field names but give
 * them different types. A request is parsed with `PeriodInput`. Its period then selects the
 * function in `summaryOf`, which gets the caller's person and the days from `daysOf`. The result
 * passes through `withTrouble`, keyed by the time string, before it is answered.
 */
import * as v from 'valibot';

import { summaryOf } from '../activity/summaries';
import { withTrouble } from '../activity/troubles';
import { daysOf, PeriodInput } from '../periods';
import { resolver, type Slice } from '../Slice';

/**
 * A day has each score as a `Quantity`, a week and a month as a `Sum`. The composite score stays
 * out of this block, because a month gives it as an `Average`.
 */
const scoresAs = (type: string) => `
  vigorousActivityScore: ${type}
  moderateActivityScore: ${type}
  lightStepsActivityScore: ${type}
  sedentaryActivityScore: ${type}
`;

/**
 * Here weeks and months agree: both take an `Average` where a day has a `Quantity`.
 */
const biometricsAs = (type: string) => `
  steps: ${type}
  calories: ${type}
  maxHeartRate: ${type}
  restingHeartRate: ${type}
`;

/**
 * Each summary passes another type: `IntensityDuration` for a day, `Sum` for a week and `Average`
 * for a month. That keeps this block out of `OF_SEVERAL_DAYS`.
 */
const activeDurationsAs = (type: string) => `
  intenseSummary: ${type}
  moderateSummary: ${type}
  lightSummary: ${type}
`;

/**
 * A field belongs here if it has the same type in a week and in a month. One placed here and also
 * in either summary would be declared twice, which GraphQL refuses.
 */
const OF_SEVERAL_DAYS = `
  ${biometricsAs('Average')}
  ${scoresAs('Sum')}
  sedentarySummary: Average
  stepsDailyBreakdown: Breakdown
  caloriesDailyBreakdown: Breakdown
  maxHeartRateDailyBreakdown: Breakdown
  restingHeartRateDailyBreakdown: Breakdown
  sedentaryActivityDailyBreakdown: Breakdown
`;

/**
 * Activity summaries, computed on each request from the history, the stored records and the
 * sessions.
 */
export const activitySummary: Slice = {
  types: /* GraphQL */ `
    extend type Query {
      activitySummary(input: PeriodInput!): ActivitySummary
    }

    union ActivitySummary = DailyActivitySummary | WeeklyActivitySummary | MonthlyActivitySummary

    type DailyActivitySummary {
      activityCompositeScore: Quantity
      ${scoresAs('Quantity')}
      ${biometricsAs('Quantity')}
      ${activeDurationsAs('IntensityDuration')}
      sedentarySummary: IntensityDuration
      stepsBreakdown: Breakdown
      caloriesBreakdown: Breakdown
      averageHeartRateBreakdown: Breakdown
      maxHeartRateBreakdown: MaximumBreakdown
    }

    type MaximumBreakdown {
      maxDataPoint: DataPoint
    }

    type IntensityDuration {
      amount: Float!
      unit: String!
      hourlyBreakdown: [HourlyValue]
    }

    type HourlyValue {
      hour: Int!
      value: Float!
    }

    type WeeklyActivitySummary {
      ${OF_SEVERAL_DAYS}
      activityCompositeScore: Sum
      ${activeDurationsAs('Sum')}
      activityScoreV2: QuantityBiometricFeature
      intenseActivityDailyBreakdown: Breakdown
      moderateActivityDailyBreakdown: Breakdown
      lightActivityDailyBreakdown: Breakdown
      vigorousActivityScoreDailyBreakdown: DailyScores
      moderateActivityScoreDailyBreakdown: DailyScores
      lightStepsActivityScoreDailyBreakdown: DailyScores
      sedentaryActivityScoreDailyBreakdown: DailyScores
    }

    type DailyScores {
      dataPoints: [DailyScore!]!
    }
    type DailyScore {
      "From 0, for Monday."
      sparseIndex: Int!
      value: Float!
    }

    "The average of the points and of the three active durations is a week's."
    type MonthlyActivitySummary {
      ${OF_SEVERAL_DAYS}
      activityCompositeScore: Average
      ${activeDurationsAs('Average')}
      activityCompositeScoreWeeklyBreakdown: Breakdown
      intenseDurationWeeklyBreakdown: Breakdown
      moderateDurationWeeklyBreakdown: Breakdown
      lightDurationWeeklyBreakdown: Breakdown
    }
  `,
  resolvers: {
    activitySummary: resolver(v.object({ input: PeriodInput }), ({ input }, { personId }) =>
      withTrouble(input.timeString, summaryOf[input.period](personId, daysOf(input))),
    ),
  },
};
