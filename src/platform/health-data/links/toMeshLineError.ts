import { CombinedGraphQLErrors } from '@apollo/client';
import * as v from 'valibot';

import { toError } from '#platform/utilities';

import { MeshLineError } from '../errors';

const Entry = v.fallback(
  v.object({
    message: v.string(),
    name: v.fallback(v.optional(v.string()), undefined),
    path: v.fallback(v.optional(v.array(v.union([v.string(), v.number()]))), undefined),
    extensions: v.fallback(v.optional(v.record(v.string(), v.unknown())), undefined),
  }),
  { message: 'The service gave an error without a message.' },
);

/**
 * Converts an error of the library, which has one class for the service's objections, and any for
 * all others.
 */
export function toMeshLineError(failure: unknown): MeshLineError {
  if (CombinedGraphQLErrors.is(failure)) {
    const graphQLErrors = failure.errors.map((entry) => v.parse(Entry, entry));
    return new MeshLineError(failure.message, { graphQLErrors });
  }
  const networkError = toError(failure);
  return new MeshLineError(networkError.message, { networkError });
}
