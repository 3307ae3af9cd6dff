import type { DateTime } from 'luxon';
import * as v from 'valibot';

import { defineQuery, meshLineClient } from '#platform/health-data';
import {
  applyDecorators,
  successRatePromiseFunction,
  timedPromiseFunction,
} from '#platform/metrics';
import { createRelativeTimeMonth, printRelativeTime } from '#platform/relative-time';

const QueryActivitySummaryMonth = defineQuery({
  document: /* GraphQL */ `
    query ActivitySummaryMonthQuery($timeString: String!) {
      activitySummary(input: { timeString: $timeString, period: Month }) {
        ... on MonthlyActivitySummary {
          activityCompositeScore {
            average
          }
        }
      }
    }
  `,
  variables: v.object({ timeString: v.string() }),
  answer: v.object({
    activitySummary: v.nullish(
      v.object({
        activityCompositeScore: v.nullish(v.object({ average: v.nullish(v.number()) })),
      }),
    ),
  }),
});

async function fetchAverage(time: DateTime): Promise<number | null> {
  const { data } = await meshLineClient.query({
    query: QueryActivitySummaryMonth,
    variables: { timeString: printRelativeTime(createRelativeTimeMonth(time)) },
    fetchPolicy: 'no-cache',
  });
  return data.activitySummary?.activityCompositeScore?.average ?? null;
}

/** Gives the points of an average week in that month. Null if there is none. */
export const fetchAverageActivityScore = applyDecorators(
  'Body.activityData',
  'fetchAverageActivityScore',
  timedPromiseFunction,
  successRatePromiseFunction,
)(fetchAverage);
