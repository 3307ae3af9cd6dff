import * as v from 'valibot';

import { MeshLineError } from './errors';

const InvalidInput = v.object({ extensions: v.object({ code: v.literal('BAD_USER_INPUT') }) });
const InvalidRequest = v.object({ statusCode: v.picklist([400, 413, 422]) });

/**
 * Whether the service says that the data itself is wrong: it would say so again. All else is about
 * the token, the address or the moment, and who sends keeps the data until that has passed.
 */
export function isRefusedForGood(error: unknown): boolean {
  if (!(error instanceof MeshLineError)) return false;
  const { graphQLErrors, networkError } = error;
  if (graphQLErrors.length === 0) return v.is(InvalidRequest, networkError);
  return graphQLErrors.every((entry) => v.is(InvalidInput, entry));
}
