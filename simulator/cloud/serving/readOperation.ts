/*
 * Reads a GraphQL request's body and reports the request to changesNothing unless it holds a
 * mutation.
 */
import * as v from 'valibot';

import { changesNothing } from './changes';
import { readBody } from './readBody';

const Operation = v.object({
  query: v.string(),
  variables: v.nullish(v.record(v.string(), v.unknown())),
  operationName: v.nullish(v.string()),
});

/** What the request asks of a GraphQL endpoint. */
export async function readOperation(request: Request) {
  const operation = await readBody(request, Operation);
  // The m flag finds a mutation below leading fragments or comments too.
  if (!/^\s*mutation\b/m.test(operation.query)) changesNothing(request);
  return operation;
}
