import type { DateTime } from 'luxon';
import * as v from 'valibot';

import { splitIntoEpochs, stepsOn } from '#simulator/people';

import { aggregateOf, dailyPoints, hourlyPoints, sumOf } from '../dataPoints';
import { daysOf, PeriodInput, startOf } from '../periods';
import { recordsOf } from '../recordStore';
import { resolver, type Slice } from '../Slice';

export const activitySummary: Slice = {
  types: /* GraphQL */ `
    extend type Query {
      activitySummary(input: PeriodInput!): ActivitySummary
    }

    union ActivitySummary = DailyActivitySummary | WeeklyActivitySummary | MonthlyActivitySummary

    type DailyActivitySummary {
      steps: Quantity
      stepsBreakdown: Breakdown!
    }

    type WeeklyActivitySummary {
      steps: Aggregate
      stepsDailyBreakdown: Breakdown!
    }

    type MonthlyActivitySummary {
      steps: Aggregate
      stepsDailyBreakdown: Breakdown!
    }
  `,
  resolvers: {
    activitySummary: resolver(v.object({ input: PeriodInput }), ({ input }, { personId }) => {
      if (input.period === 'Day') {
        return { __typename: 'DailyActivitySummary', ...summaryOfDay(personId, startOf(input)) };
      }
      return {
        __typename: input.period === 'Week' ? 'WeeklyActivitySummary' : 'MonthlyActivitySummary',
        ...summaryOfDays(personId, daysOf(input)),
      };
    }),
  },
};

function summaryOfDay(personId: string, day: DateTime<true>) {
  const dataPoints = hourlyPoints(day, stepReadings(personId, day));
  return {
    steps: dataPoints.length > 0 ? { amount: sumOf(dataPoints), unit: 'Count' } : null,
    stepsBreakdown: { dataPoints },
  };
}

function summaryOfDays(personId: string, days: DateTime<true>[]) {
  const dataPoints = dailyPoints(days, (day) => stepReadings(personId, day));
  return { steps: aggregateOf(dataPoints), stepsDailyBreakdown: { dataPoints } };
}

/** The history, and what a band has sent. Where both tell of the same minutes, they count once. */
function stepReadings(personId: string, day: DateTime) {
  const history = stepsOn(personId, day).flatMap(splitIntoEpochs);
  const stepsByTime = new Map(history.map(({ start, steps }) => [start, steps]));

  const [first, last] = [day.startOf('day').toMillis(), day.endOf('day').toMillis()];
  for (const { startTime, amount } of recordsOf(personId, 'Steps')) {
    const at = Date.parse(startTime);
    if (at >= first && at <= last) stepsByTime.set(at, Number(amount));
  }
  return [...stepsByTime].map(([at, value]) => ({ at, value })).sort((a, b) => a.at - b.at);
}
