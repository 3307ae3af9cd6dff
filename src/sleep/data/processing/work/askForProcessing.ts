/*
 * Asks the health service which of the given nights it is still working out, and turns the reply
 * into the days in process plus one outcome for the edits. The query's schema describes the reply,
 * in which the whole list may be null. The function rejects when the client reports an error or
 * the list is null, so callers never mistake silence for finished nights.
 */
import * as v from 'valibot';

import { createQueryWithRetryMetricsClient } from '#biometrics/requests';
import { defineQuery, orNull } from '#platform/health-data';
import { toError } from '#platform/utilities';

import { SleepEditErrorType, type ProcessingAnswer } from '../messages';
import type { FollowedNight } from '../nights/nightsToFollow';

const SleepProcessingQuery = defineQuery({
  document: /* GraphQL */ `
    query SleepProcessingQuery($days: [String!]!) {
      sleepProcessing(days: $days) @ifKnown {
        day
        status
        lastEditOutcome
      }
    }
  `,
  variables: v.object({ days: v.array(v.string()) }),
  answer: v.object({
    sleepProcessing: orNull(
      v.array(
        v.object({
          day: v.string(),
          /** "Current", or how far the service has got. */
          status: v.string(),
          lastEditOutcome: orNull(v.enum(SleepEditErrorType)),
        }),
      ),
    ),
  }),
});

const ask = createQueryWithRetryMetricsClient('SleepProcessingQuery');

const FAILURES = { InternalError: 'internalError', InvalidInput: 'invalidInput' } as const;

/** Asks about all nights in one request. Rejects without an answer. */
export async function askForProcessing(
  nights: readonly FollowedNight[],
): Promise<ProcessingAnswer> {
  const days = nights.map(({ day }) => day);
  const outcome = await ask({
    uniqueMetricsKey: '',
    queryOptions: { query: SleepProcessingQuery, variables: { days }, fetchPolicy: 'no-cache' },
  });
  if (outcome.type === 'Error') throw toError(outcome.lastError ?? 'The service was silent.');

  const answers = outcome.result.data.sleepProcessing;
  // Pages still find finished nights, by loading them.
  if (!answers) throw new Error("The service can't say.");
  // Any status but "Current" counts as in process, even one unknown here. A day that the reply
  // leaves out counts as finished.
  const daysInProcess = answers.filter(({ status }) => status !== 'Current').map(({ day }) => day);

  // An old edit may have failed too, but the person was told then.
  const corrected = nights
    .filter(({ day, editedOn }) => editedOn && !daysInProcess.includes(day))
    .map(({ day }) => day);
  // Null means that no edited night is finished in this round, which is not the same as a success.
  if (corrected.length === 0) return { daysInProcess, editOutcome: null };
  // The first failure in the reply's order speaks for all. With the 10th still in process and the
  // 11th finished with `InvalidInput`, only the 11th counts and the outcome is `invalidInput`.
  const failure = answers.find(
    ({ day, lastEditOutcome }) => lastEditOutcome && corrected.includes(day),
  );
  const error = failure?.lastEditOutcome;
  return { daysInProcess, editOutcome: error ? FAILURES[error] : 'success' };
}
