import * as v from 'valibot';

import { createQueryWithRetryMetricsClient } from '#biometrics/requests';
import { defineQuery, orNull } from '#platform/health-data';
import { toError } from '#platform/utilities';

import { SleepEditErrorType, type ProcessingAnswer } from '../messages';
import type { NightInProcess } from '../nights/unfinishedNights';

const SleepProcessingQuery = defineQuery({
  document: /* GraphQL */ `
    query SleepProcessingQuery($days: [String!]!) {
      sleepProcessing(days: $days) {
        day
        status
        lastEditOutcome
      }
    }
  `,
  variables: v.object({ days: v.array(v.string()) }),
  answer: v.object({
    sleepProcessing: v.array(
      v.object({
        day: v.string(),
        /** "Current", or how far the service has got. */
        status: v.string(),
        lastEditOutcome: orNull(v.enum(SleepEditErrorType)),
      }),
    ),
  }),
});

const ask = createQueryWithRetryMetricsClient('SleepProcessingQuery');

/** One question for all nights: they are up to date only together. Rejects without an answer. */
export async function askForProcessing(
  nights: readonly NightInProcess[],
): Promise<ProcessingAnswer> {
  const days = nights.map(({ day }) => day);
  const outcome = await ask({
    uniqueMetricsKey: '',
    queryOptions: { query: SleepProcessingQuery, variables: { days }, fetchPolicy: 'no-cache' },
  });
  if (outcome.type === 'Error') throw toError(outcome.lastError ?? 'The service was silent.');

  const answers = outcome.result.data.sleepProcessing;
  const daysInProcess = answers.filter(({ status }) => status !== 'Current').map(({ day }) => day);
  if (daysInProcess.length > 0) return { daysInProcess, editError: null };

  // An edit of long ago may have failed too, and that was told then.
  const edited = nights.filter(({ isEdited }) => isEdited).map(({ day }) => day);
  const failed = answers.find(
    ({ day, lastEditOutcome }) => lastEditOutcome && edited.includes(day),
  );
  return { daysInProcess, editError: failed?.lastEditOutcome ?? null };
}
