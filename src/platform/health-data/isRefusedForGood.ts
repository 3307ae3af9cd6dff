import * as v from 'valibot';

import { isRefusalForGood, TimeoutError } from '#platform/utilities';

import { MeshLineError } from './errors';

const InvalidInput = v.object({ extensions: v.object({ code: v.literal('BAD_USER_INPUT') }) });
const InvalidRequest = v.object({ statusCode: v.pipe(v.number(), v.check(isRefusalForGood)) });

/**
 * Whether the health data service has refused the data permanently. It may do that with status 200.
 */
export function isRefusedForGood(error: unknown): boolean {
  if (!(error instanceof MeshLineError)) return false;
  const { graphQLErrors, networkError } = error;
  if (graphQLErrors.length === 0) return v.is(InvalidRequest, networkError);
  return graphQLErrors.every((entry) => v.is(InvalidInput, entry));
}

const IllService = v.object({
  statusCode: v.union([v.literal(429), v.pipe(v.number(), v.minValue(500))]),
});

/**
 * Whether the service has a general problem at present. Another request would only make it worse.
 */
export const isServiceIll = (error: unknown): boolean =>
  error instanceof MeshLineError && v.is(IllService, error.networkError);

/**
 * Whether a question is given up for now: the client has repeated it already, or has waited for as
 * long as people do.
 */
export function isGivenUp(error: unknown): boolean {
  const cause = error instanceof MeshLineError ? error.networkError : null;
  // A broken connection is a `TypeError`.
  return isServiceIll(error) || cause instanceof TypeError || cause instanceof TimeoutError;
}
