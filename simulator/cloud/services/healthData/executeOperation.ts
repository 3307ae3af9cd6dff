// Not loaded lazily: a test that runs its clock ahead would time out while the library loads.
import { buildSchema, graphql, type ExecutionResult, type GraphQLSchema } from 'graphql';

import type { Caller } from './Slice';
import { slices } from './slices/slices';

interface Operation {
  query: string;
  variables?: Record<string, unknown> | null;
  operationName?: string | null;
}

let schema: GraphQLSchema | undefined;

export function executeOperation(operation: Operation, caller: Caller): Promise<ExecutionResult> {
  schema ??= buildSchema(slices.map((slice) => slice.types).join('\n'));
  return graphql({
    schema,
    source: operation.query,
    variableValues: operation.variables,
    operationName: operation.operationName,
    rootValue: Object.fromEntries(slices.flatMap((slice) => Object.entries(slice.resolvers))),
    contextValue: caller,
  });
}
