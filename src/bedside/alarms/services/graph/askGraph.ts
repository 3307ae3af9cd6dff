/*
 * Runs one GraphQL operation at a time and ends in either a checked answer or an error. The client
 * is created at the first request and then shared, so the host setting is read once.
 */
import { CombinedGraphQLErrors, gql } from '@apollo/client';
import * as v from 'valibot';

import { serviceHosts } from '#bedside/contract';
import { FetchApiError } from '#bedside/requests';
import { ANSWER_LIMIT_MS, buildSettings, giveUpAfter } from '#platform/utilities';

import { getGraphQLClient } from './getGraphQLClient';

type Operation = { query: string } | { mutation: string };

let client: ReturnType<typeof getGraphQLClient> | undefined;

async function send(
  operation: Operation,
  variables: Record<string, string>,
  signal: AbortSignal,
): Promise<{ data?: unknown; error?: unknown }> {
  client ??= getGraphQLClient(`https://${buildSettings.get(serviceHosts.graph)}/graphql`);
  // With `all`, GraphQL errors come back beside the data. Deduplication is off because a shared
  // request would also share the abort signal of whichever caller came first.
  const options = {
    variables,
    errorPolicy: 'all',
    context: { fetchOptions: { signal }, queryDeduplication: false },
  } as const;
  return 'query' in operation
    ? client.query({ query: gql(operation.query), ...options })
    : client.mutate({ mutation: gql(operation.mutation), ...options });
}

/** Sends one operation to the assistant's GraphQL service. */
export async function askGraph<Answer>(
  operation: Operation,
  variables: Record<string, string>,
  schema: v.GenericSchema<unknown, Answer>,
): Promise<Answer> {
  const { data, error } = await giveUpAfter(ANSWER_LIMIT_MS, (signal) =>
    send(operation, variables, signal),
  );
  // Errors are checked before the data, so a partial answer counts as a failure. The first error's
  // extensions carry the service's code.
  if (CombinedGraphQLErrors.is(error)) {
    throw new FetchApiError(error.message, error.errors[0]?.extensions);
  }
  if (error) throw error;

  const answer = v.safeParse(schema, data);
  if (answer.success) return answer.output;
  throw new FetchApiError("The graph's answer can't be read.", data);
}
