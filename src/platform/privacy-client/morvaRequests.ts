import {
  meshLineClient,
  MeshLineError,
  type Answer,
  type HealthDataClient,
  type Mutation,
  type Query,
} from '#platform/health-data';
import { ANSWER_LIMIT_MS, TimeoutError } from '#platform/utilities';

import { ClientSideAPIExecutionTimeoutError, MorvaApiError } from './errors';

export const MORVA_CLIENT_SIDE_TIMEOUT_MS = ANSWER_LIMIT_MS;

const OPTIONS = {
  // Nothing is cached, because these answers decide how a person's data may be used, and must not
  // be outdated.
  fetchPolicy: 'no-cache',
  errorPolicy: 'all',
  // The request ends when nobody waits for it any more. Otherwise, a late write could overtake the
  // next one.
  timeLimitMs: MORVA_CLIENT_SIDE_TIMEOUT_MS,
} as const;

async function dataOf<Data>(request: Promise<Answer<Data, 'all'>>, step: string): Promise<Data> {
  const { data, errors } = await request.catch((failure: unknown) => {
    if (failure instanceof MeshLineError && failure.networkError instanceof TimeoutError) {
      throw new ClientSideAPIExecutionTimeoutError(failure.message, failure);
    }
    throw failure;
  });
  if (errors.length > 0) throw new MorvaApiError(errors);
  if (data === undefined) throw new Error(`Unexpected empty result from ${step} query`);
  return data;
}

export function queryMorva<Data>(query: Query<Data>, client: HealthDataClient = meshLineClient) {
  return dataOf(client.query({ ...OPTIONS, query }), 'queryMorva');
}

export function mutateMorva<Data, Input>(
  mutation: Mutation<Data, { input: Input }>,
  input: NoInfer<Input>,
) {
  return dataOf(
    meshLineClient.mutate({ ...OPTIONS, mutation, variables: { input } }),
    'mutateMorva',
  );
}
