// Each resolves with the mutation's data, and none tries again: the screens keep the input for that.

import { EmptyAnswerError, meshLineClient, type Mutation } from '#platform/health-data';
import { createMetrics } from '#platform/metrics';
import { createCustomError } from '#platform/utilities';

import {
  MutationManualCreateActivitySession,
  MutationManualDeleteActivitySession,
  MutationManualUpdateActivitySession,
} from './documents';
import type {
  CreateActivitySessionInput,
  DeleteActivitySessionInput,
  UpdateActivitySessionInput,
} from './inputs';

/** For callers whose own timer beats a session request. */
export const ManualSessionTimeoutError = createCustomError('ManualSessionTimeoutError');

/** For the form, which knows whether a save has succeeded as a whole. */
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

export function manualCreateActivitySession(input: CreateActivitySessionInput) {
  return send(MutationManualCreateActivitySession, input);
}

export function manualUpdateActivitySession(input: UpdateActivitySessionInput) {
  return send(MutationManualUpdateActivitySession, input);
}

export function manualDeleteActivitySession(input: DeleteActivitySessionInput) {
  return send(MutationManualDeleteActivitySession, input);
}
