/*
 * Asks the health data service for the present week's steps and converts the checked answer for
 * the page. The access token comes first, then the request under a time limit. Whatever goes wrong
 * is thrown to the caller; null is kept for a week without steps.
 */
import { DateTime } from 'luxon';
import * as v from 'valibot';

import { BuildConfiguration, NativeAuthentication, nativeFetch } from '#native';

const TIME_LIMIT_MS = 10_000;

const QUERY = `query WeekOfSteps($timeString: String!) {
  activitySummary(input: { timeString: $timeString, period: Week }) {
    ... on WeeklyActivitySummary {
      steps { average }
      stepsDailyBreakdown { dataPoints { sparseIndex value } }
    }
  }
}`;

const answerSchema = v.object({
  data: v.object({
    activitySummary: v.object({
      steps: v.nullable(v.object({ average: v.number() })),
      stepsDailyBreakdown: v.object({
        dataPoints: v.array(v.object({ sparseIndex: v.number(), value: v.number() })),
      }),
    }),
  }),
});

export interface WeekOfSteps {
  average: number;
  /** By weekday, Monday being 0. A day without a record is absent. */
  stepsByWeekday: ReadonlyMap<number, number>;
}

/**
 * An empty setting counts as missing, so the request fails with the setting's name before it is
 * sent.
 */
function readSetting(name: string): string {
  const value = BuildConfiguration.settings[name];
  if (!value) throw new Error(`This build has no setting "${name}".`);
  return value;
}

/** The present week, or null when nothing has been recorded in it. */
export async function fetchWeekOfSteps(): Promise<WeekOfSteps | null> {
  const token = await NativeAuthentication.getAccessToken();
  const timeLimit = new AbortController();
  const timer = setTimeout(() => timeLimit.abort(), TIME_LIMIT_MS);
  try {
    // The week is written as ISO year and week. The year has to be the week's own: 30 December
    // 2024 belongs to 2025-W01.
    const response = await nativeFetch(readSetting('healthDataEndpoint'), {
      method: 'POST',
      headers: {
        'content-type': 'application/json',
        'x-api-key': readSetting('healthDataApiKey'),
        map: token,
      },
      body: JSON.stringify({
        operationName: 'WeekOfSteps',
        query: QUERY,
        variables: { timeString: DateTime.now().toFormat("kkkk-'W'WW") },
      }),
      signal: timeLimit.signal,
    });
    if (!response.ok) throw new Error(`The health data service answered ${response.status}.`);

    // Reading the body happens within the time limit too, as the timer is cleared only in the
    // finally block.
    const { data } = v.parse(answerSchema, await response.json());
    const { steps, stepsDailyBreakdown } = data.activitySummary;
    if (!steps) return null;
    return {
      average: Math.floor(steps.average),
      stepsByWeekday: new Map(
        stepsDailyBreakdown.dataPoints.map(({ sparseIndex, value }) => [sparseIndex, value]),
      ),
    };
  } finally {
    clearTimeout(timer);
  }
}
