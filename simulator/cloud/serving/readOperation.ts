import * as v from 'valibot';

import { readBody } from './readBody';

const Operation = v.object({
  query: v.string(),
  variables: v.nullish(v.record(v.string(), v.unknown())),
  operationName: v.nullish(v.string()),
});

/** What the request asks of a GraphQL endpoint. */
export const readOperation = (request: Request) => readBody(request, Operation);
