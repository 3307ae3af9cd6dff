// The requests that send a live workout to the health data service. None tries again.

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
  /** The session has changed since the given version. */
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
  limitMs: number,
): Promise<SessionAnswer> {
  const variables = { activitySession };

  const result = await client({
    uniqueMetricsKey: '',
    maxRetryCount: 0,
    overallTimeoutMs: limitMs,
    // A conflict says nothing about the service's health.
    resultsMetricsEvaluator: (outcome) => !isConflict(outcome),
    // The request is aborted when its time is over, so that it doesn't overlap with the next one.
    mutationOptions: { mutation, variables, fetchPolicy: 'no-cache', timeLimitMs: limitMs },
  });
  if (result.type === 'Success') {
    return { type: 'Success', session: getSession(result.result.data) };
  }
  return isConflict(result) ? { type: 'VersionIdError' } : result;
}

export function manualCreateActivitySession(
  input: CreateActivitySessionInput,
  limitMs = liveWorkoutDurations.waitForServiceCall,
) {
  return send(
    sendCreate,
    MutationManualCreateActivitySession,
    input,
    (data) => data.manualCreateActivitySession,
    limitMs,
  );
}

export function manualUpdateActivitySession(
  input: UpdateActivitySessionInput,
  limitMs = liveWorkoutDurations.waitForServiceCall,
) {
  return send(
    sendUpdate,
    MutationManualUpdateActivitySession,
    input,
    (data) => data.manualUpdateActivitySession,
    limitMs,
  );
}

/** Finds a session like `findStoredSession`, but within the time limit of a call. */
export function racedGetActivitySessionBasicInfo(
  sessionId: string,
  limitMs = liveWorkoutDurations.waitForServiceCall,
): Promise<StoredSession | null | 'Unclear'> {
  return withTimeLimit(
    findStoredSession(sessionId, limitMs),
    limitMs,
    () => new ManualSessionTimeoutError('The service has not said whether it has the session.'),
  );
}
