// The requests that send a workout to the health data service. None tries again.

import { DateTime } from 'luxon';
import * as v from 'valibot';

import {
  createMutationWithRetryMetricsClient,
  ManualSessionTimeoutError,
  movementFragments,
  movementsSelection,
  selectSession,
  StoredSessionSchema,
  type StoredSession,
} from '#biometrics/requests';
import { aiwMetricsClient } from '#camera-workouts/base';
import { defineQuery, meshLineClient, orNull, type Mutation } from '#platform/health-data';
import { ONE_SECOND_MS, readableItemsOf, TimeoutError, withTimeLimit } from '#platform/utilities';

const CALL_LIMIT_MS = 10 * ONE_SECOND_MS;
const HISTORY_LIMIT_MS = 29 * ONE_SECOND_MS;
const HISTORY_DAYS = 90;

const timedOut = (call: string, limitMs: number) => () =>
  new ManualSessionTimeoutError(`${call} timed out in ${limitMs / ONE_SECOND_MS} seconds`);

const QueryGetWorkoutsAIMovementsBetweenDates = defineQuery({
  document: /* GraphQL */ `
    query GetWorkoutsAIMovementsBetweenDates($after: String!, $before: String!) {
      workouts: workoutsBetween(after: $after, before: $before, creationType: WorkoutsAI) {
        edges {
          ${selectSession(movementsSelection)}
        }
      }
    }
    ${movementFragments}
  `,
  variables: v.object({ after: v.string(), before: v.string() }),
  answer: v.object({
    workouts: orNull(
      v.object({ edges: readableItemsOf('earlier camera workouts', StoredSessionSchema) }),
    ),
  }),
});

/** Loads all camera workouts of the last days. */
export const getWorkoutsAIMovementsHistory = aiwMetricsClient.successAndTimeDecorateAsync(
  'GetWorkoutsAIMovementsBetweenDates',
  async (days: number = HISTORY_DAYS) => {
    const now = DateTime.now();
    const variables = { before: now.toUTC().toISO(), after: now.minus({ days }).toUTC().toISO() };
    const { data } = await withTimeLimit(
      meshLineClient.query({
        query: QueryGetWorkoutsAIMovementsBetweenDates,
        variables,
        fetchPolicy: 'no-cache',
      }),
      HISTORY_LIMIT_MS,
      timedOut('GetWorkoutsAIMovementsBetweenDates', HISTORY_LIMIT_MS),
    );
    return data;
  },
);

const QueryGetSingleSession = defineQuery({
  document: /* GraphQL */ `
    query GetSingleSession($id: ID!) {
      session(id: $id) {
        ${selectSession()}
      }
    }
  `,
  variables: v.object({ id: v.string() }),
  // The schema is strict: if an unreadable session counted as missing, it would be created again.
  answer: v.object({ session: v.nullable(StoredSessionSchema) }),
});

/** Loads a session. Null if the service doesn't know it. */
export async function getSingleActivitySession(id: string): Promise<StoredSession | null> {
  const { data } = await withTimeLimit(
    meshLineClient.query({
      query: QueryGetSingleSession,
      variables: { id },
      fetchPolicy: 'no-cache',
    }),
    CALL_LIMIT_MS,
    timedOut('GetSingleTELVOSession', CALL_LIMIT_MS),
  );
  return data.session;
}

const send = createMutationWithRetryMetricsClient('AiwActivitySession');

/**
 * Sends the session. A call that takes too long is aborted, so that it doesn't overlap with the
 * next one.
 */
export async function sendActivitySession<Data, Input>(
  mutation: Mutation<Data, { activitySession: Input }>,
  activitySession: Input,
): Promise<Data> {
  const outcome = await send({
    uniqueMetricsKey: '',
    maxRetryCount: 0,
    overallTimeoutMs: CALL_LIMIT_MS,
    mutationOptions: {
      mutation,
      variables: { activitySession },
      fetchPolicy: 'no-cache',
      timeLimitMs: CALL_LIMIT_MS,
    },
  });
  if (outcome.type === 'Success') return outcome.result.data;
  throw outcome.lastError ?? new TimeoutError('The service has not answered.');
}
