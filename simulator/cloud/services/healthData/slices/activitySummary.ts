import * as v from 'valibot';

import { summaryOf } from '../activity/summaries';
import { withTrouble } from '../activity/troubles';
import { daysOf, PeriodInput } from '../periods';
import { resolver, type Slice } from '../Slice';

const figuresAs = (type: string) => `
  activityCompositeScore: ${type}
  vigorousActivityScore: ${type}
  moderateActivityScore: ${type}
  lightStepsActivityScore: ${type}
  sedentaryActivityScore: ${type}
  steps: ${type}
  calories: ${type}
  maxHeartRate: ${type}
  restingHeartRate: ${type}
`;

const durationsAs = (type: string) => `
  intenseSummary: ${type}
  moderateSummary: ${type}
  lightSummary: ${type}
  sedentarySummary: ${type}
`;

const OF_SEVERAL_DAYS = `
  ${figuresAs('Aggregate')}
  ${durationsAs('Aggregate')}
  stepsDailyBreakdown: Breakdown
  caloriesDailyBreakdown: Breakdown
  maxHeartRateDailyBreakdown: Breakdown
  restingHeartRateDailyBreakdown: Breakdown
  sedentaryActivityDailyBreakdown: Breakdown
`;

/** Worked out from the history, the stored records and the sessions each time it is asked for. */
export const activitySummary: Slice = {
  types: /* GraphQL */ `
    extend type Query {
      activitySummary(input: PeriodInput!): ActivitySummary
    }

    union ActivitySummary = DailyActivitySummary | WeeklyActivitySummary | MonthlyActivitySummary

    type DailyActivitySummary {
      ${figuresAs('Quantity')}
      ${durationsAs('IntensityDuration')}
      stepsBreakdown: Breakdown
      caloriesBreakdown: Breakdown
      averageHeartRateBreakdown: Breakdown
      maxHeartRateBreakdown: Breakdown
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
      activityScoreV2: QuantityBiometricFeature
      intenseActivityDailyBreakdown: Breakdown
      moderateActivityDailyBreakdown: Breakdown
      lightActivityDailyBreakdown: Breakdown
      vigorousActivityScoreDailyBreakdown: Breakdown
      moderateActivityScoreDailyBreakdown: Breakdown
      lightStepsActivityScoreDailyBreakdown: Breakdown
      sedentaryActivityScoreDailyBreakdown: Breakdown
    }

    "The average of the points and of the three active durations is a week's."
    type MonthlyActivitySummary {
      ${OF_SEVERAL_DAYS}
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
