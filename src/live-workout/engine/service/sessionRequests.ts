// The calls by which a live workout reaches the health data service. None tries again.

import {
  createMutationWithRetryMetricsClient,
  findStoredSession,
  isVersionConflict,
  ManualSessionTimeoutError,
  MutationManualCreateActivitySession,
  MutationManualUpdateActivitySession,
  type CreateActivitySessionInput,
  type RequestResult,
  type StoredSession,
  type UpdateActivitySessionInput,
} from '#biometrics/requests';
import type { Mutation } from '#platform/health-data';
import { withTimeLimit } from '#platform/utilities';

import { liveWorkoutDurations } from '../durations';

export type SessionAnswer =
  | { type: 'Success'; session: StoredSession }
  /** The session has changed since that version. */
  | { type: 'VersionIdError' }
  | Extract<RequestResult<never>, { type: 'Error' }>;

const isConflict = (result: RequestResult<unknown>) =>
  result.type === 'Error' && isVersionConflict(result.lastError);

const sendCreate = createMutationWithRetryMetricsClient('LiveWorkout.Create');
const sendUpdate = createMutationWithRetryMetricsClient('LiveWorkout.Update');

async function send<Data, Input>(
  client: typeof sendCreate,
  mutation: Mutation<Data, { activitySession: Input }>,
  activitySession: Input,
  getSession: (data: Data) => StoredSession,
): Promise<SessionAnswer> {
  const limitMs = liveWorkoutDurations.waitForServiceCall;
  const variables = { activitySession };

  const result = await client({
    uniqueMetricsKey: '',
    maxRetryCount: 0,
    overallTimeoutMs: limitMs,
    // A conflict says nothing about the service's health.
    resultsMetricsEvaluator: (outcome) => !isConflict(outcome),
    // Aborted when its time has run out, so that it doesn't meet the next call.
    mutationOptions: { mutation, variables, fetchPolicy: 'no-cache', timeLimitMs: limitMs },
  });
  if (result.type === 'Success') {
    return { type: 'Success', session: getSession(result.result.data) };
  }
  return isConflict(result) ? { type: 'VersionIdError' } : result;
}

export function manualCreateActivitySession(input: CreateActivitySessionInput) {
  return send(
    sendCreate,
    MutationManualCreateActivitySession,
    input,
    (data) => data.manualCreateActivitySession,
  );
}

export function manualUpdateActivitySession(input: UpdateActivitySessionInput) {
  return send(
    sendUpdate,
    MutationManualUpdateActivitySession,
    input,
    (data) => data.manualUpdateActivitySession,
  );
}

/** As `findStoredSession`, in the time of any call. */
export function racedGetActivitySessionBasicInfo(
  sessionId: string,
): Promise<StoredSession | null | 'Unclear'> {
  const limitMs = liveWorkoutDurations.waitForServiceCall;
  return withTimeLimit(
    findStoredSession(sessionId, limitMs),
    limitMs,
    () => new ManualSessionTimeoutError('The service has not said whether it has the session.'),
  );
}
