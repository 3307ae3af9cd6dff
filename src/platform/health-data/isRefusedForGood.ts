import * as v from 'valibot';

import { isRefusalForGood } from '#platform/utilities';

import { MeshLineError } from './errors';

const InvalidInput = v.object({ extensions: v.object({ code: v.literal('BAD_USER_INPUT') }) });
const InvalidRequest = v.object({ statusCode: v.pipe(v.number(), v.check(isRefusalForGood)) });

/** The same of an answer by the health data, which may refuse with status 200. */
export function isRefusedForGood(error: unknown): boolean {
  if (!(error instanceof MeshLineError)) return false;
  const { graphQLErrors, networkError } = error;
  if (graphQLErrors.length === 0) return v.is(InvalidRequest, networkError);
  return graphQLErrors.every((entry) => v.is(InvalidInput, entry));
}

const IllService = v.object({
  statusCode: v.union([v.literal(429), v.pipe(v.number(), v.minValue(500))]),
});

/** Whether it can't answer anybody for now: who asks again at once makes it worse. */
export const isServiceIll = (error: unknown): boolean =>
  error instanceof MeshLineError && v.is(IllService, error.networkError);
