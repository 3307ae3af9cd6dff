// Mutations of sessions. Each resolves with its data, and none tries again: the screens keep the
// input for that.

import {
  EmptyAnswerError,
  isRefusedForGood,
  meshLineClient,
  MeshLineError,
  type Mutation,
} from '#platform/health-data';
import { createMetrics } from '#platform/metrics';
import { createCustomError } from '#platform/utilities';

import {
  MutationManualCreateActivitySession,
  MutationManualDeleteActivitySession,
  MutationManualUpdateActivitySession,
  QueryActivitySessionDetailsPage,
} from './documents';
import type {
  CreateActivitySessionInput,
  DeleteActivitySessionInput,
  UpdateActivitySessionInput,
} from './inputs';
import type { StoredSession } from './StoredSession';

/** An error for callers that stop waiting before the session request does. */
export const ManualSessionTimeoutError = createCustomError('ManualSessionTimeoutError');

/** Metrics for the form, which knows whether a save has succeeded as a whole. */
export const manualActivityMetricsSchemaRecorder = createMetrics({
  serviceName: 'ManualActivity',
  metrics: {
    manualCreateActivitySession: ['SuccessRate'],
    manualUpdateActivitySession: ['SuccessRate'],
  },
});

const VERSION_CONFLICT =
  'Optimistic locking error, the provided version id does not match the current version';

/** Whether an update or a deletion was refused because the session has changed since. */
export function isVersionConflict(error: unknown): boolean {
  return error instanceof Error && error.message.includes(VERSION_CONFLICT);
}

async function send<Data, Input>(
  mutation: Mutation<Data, { activitySession: Input }>,
  activitySession: Input,
): Promise<Data> {
  try {
    const variables = { activitySession };
    const { data } = await meshLineClient.mutate({ mutation, variables, fetchPolicy: 'no-cache' });
    return data;
  } catch (error) {
    if (!(error instanceof EmptyAnswerError)) throw error;
    throw new EmptyAnswerError('Unexpected empty data from execution result');
  }
}

/**
 * Reads a session by its id. Null if the service doesn't have it. An error about an unknown id is
 * "Unclear": the service may have no such session, or be in trouble. Rejects without an answer.
 */
export async function findStoredSession(
  sessionId: string,
  timeLimitMs?: number,
): Promise<StoredSession | null | 'Unclear'> {
  const { data, errors } = await meshLineClient.query({
    query: QueryActivitySessionDetailsPage,
    variables: { sessionId },
    fetchPolicy: 'network-only',
    errorPolicy: 'all',
    timeLimitMs,
  });
  return data?.session ?? (data && errors.length === 0 ? null : 'Unclear');
}

/**
 * A service may refuse to create a session that it has already, instead of giving it. This finds
 * that session, or rejects with the failure if there is none.
 */
export async function findRefusedSession(id: string, failure: unknown): Promise<StoredSession> {
  const hasAnswered =
    isRefusedForGood(failure) ||
    (failure instanceof MeshLineError && failure.graphQLErrors.length > 0);
  const stored = hasAnswered ? await findStoredSession(id).catch(() => null) : null;
  if (!stored || stored === 'Unclear') throw failure;
  return stored;
}

/**
 * Creates a session. If the service knows the id, this resolves with the session that it has,
 * unchanged.
 */
export async function manualCreateActivitySession(input: CreateActivitySessionInput) {
  try {
    return await send(MutationManualCreateActivitySession, input);
  } catch (failure) {
    return { manualCreateActivitySession: await findRefusedSession(input.id, failure) };
  }
}

export function manualUpdateActivitySession(input: UpdateActivitySessionInput) {
  return send(MutationManualUpdateActivitySession, input);
}

export function manualDeleteActivitySession(input: DeleteActivitySessionInput) {
  return send(MutationManualDeleteActivitySession, input);
}
