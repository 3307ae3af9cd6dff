// Not loaded lazily: a test that runs its clock ahead would time out while the library loads.
import {
  buildSchema,
  defaultFieldResolver,
  execute,
  GraphQLError,
  parse,
  validate,
  type DocumentNode,
  type ExecutionResult,
  type GraphQLFieldResolver,
  type GraphQLSchema,
} from 'graphql';

import { unpromised } from '#simulator/promises';

import type { Caller } from './Slice';
import { slices } from './slices/slices';

interface Operation {
  query: string;
  variables?: Record<string, unknown> | null;
  operationName?: string | null;
}

let schema: GraphQLSchema | undefined;

/** By their text. The phone shares a thread with its services in the preview, and asks the same each day. */
const validDocuments = new Map<string, DocumentNode>();

function readDocument(typesAndFields: GraphQLSchema, query: string): DocumentNode | GraphQLError[] {
  const known = validDocuments.get(query);
  if (known) return known;

  try {
    const document = parse(query);
    const errors = validate(typesAndFields, document);
    if (errors.length > 0) return [...errors];
    validDocuments.set(query, document);
    return document;
  } catch (error) {
    if (error instanceof GraphQLError) return [error];
    throw error;
  }
}

const resolveField: GraphQLFieldResolver<unknown, Caller> = (source, args, caller, info) => {
  const { astNode } = info.parentType.getFields()[info.fieldName] ?? {};
  const isPromised = !astNode?.directives?.some(({ name }) => name.value === 'unpromised');
  if (!isPromised && unpromised.get() !== 'sent') return null;
  return defaultFieldResolver(source, args, caller, info);
};

export async function executeOperation(
  operation: Operation,
  caller: Caller,
): Promise<ExecutionResult> {
  schema ??= buildSchema(slices.map((slice) => slice.types).join('\n'));
  const document = readDocument(schema, operation.query);
  if (Array.isArray(document)) return { errors: document };

  return execute({
    schema,
    document,
    variableValues: operation.variables,
    operationName: operation.operationName,
    rootValue: Object.fromEntries(slices.flatMap((slice) => Object.entries(slice.resolvers))),
    contextValue: caller,
    fieldResolver: resolveField,
  });
}
