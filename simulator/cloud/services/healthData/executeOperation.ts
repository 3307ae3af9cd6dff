// This library isn't loaded lazily: a test that runs its clock ahead would time out while the
// library loads.
import {
  buildASTSchema,
  defaultFieldResolver,
  defaultTypeResolver,
  execute,
  GraphQLError,
  Kind,
  parse,
  validate,
  visit,
  type DocumentNode,
  type ExecutionResult,
  type FieldDefinitionNode,
  type GraphQLFieldResolver,
  type GraphQLSchema,
  type GraphQLTypeResolver,
} from 'graphql';

import { unpromised } from '#simulator/promises';

import type { Caller } from './Slice';
import { slices } from './slices/slices';

interface Operation {
  query: string;
  variables?: Record<string, unknown> | null;
  operationName?: string | null;
}

interface Description {
  schema: GraphQLSchema;
  /**
   * Valid documents by their text. In the preview, the phone and its services share a thread, so
   * checking each document once saves time.
   */
  validDocuments: Map<string, DocumentNode>;
}

const descriptions = new Map<boolean, Description>();

/** The prefix of types that only this service has, where it answers as any other would. */
const OTHER = 'Other';

/** Describes this service, or one with only the fields that every such service has. */
function describeService(isOnlyNamed: boolean): Description {
  const known = descriptions.get(isOnlyNamed);
  if (known) return known;

  const types = parse(slices.map((slice) => slice.types).join('\n'));
  const isOnlyHere = ({ directives = [] }: Pick<FieldDefinitionNode, 'directives'>) => {
    const marks = directives.map(({ name }) => name.value);
    return marks.includes('invented') && marks.includes('unpromised');
  };
  const namesOnlyHere = types.definitions.flatMap((type) =>
    type.kind === Kind.OBJECT_TYPE_DEFINITION && isOnlyHere(type) ? [type.name.value] : [],
  );
  const named = visit(types, {
    FieldDefinition: (field) => (isOnlyHere(field) ? null : undefined),
    Name: (name) =>
      namesOnlyHere.includes(name.value) ? { ...name, value: `${OTHER}${name.value}` } : undefined,
  });
  const schema = buildASTSchema(isOnlyNamed ? named : types);
  const description = { schema, validDocuments: new Map<string, DocumentNode>() };
  descriptions.set(isOnlyNamed, description);
  return description;
}

function readDocument(
  { schema, validDocuments }: Description,
  query: string,
): DocumentNode | GraphQLError[] {
  const known = validDocuments.get(query);
  if (known) return known;

  try {
    const document = parse(query);
    const errors = validate(schema, document);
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

const resolveType: GraphQLTypeResolver<unknown, Caller> = (source, caller, info, type) => {
  const name = defaultTypeResolver(source, caller, info, type);
  return typeof name === 'string' && !info.schema.getType(name) ? `${OTHER}${name}` : name;
};

export async function executeOperation(
  operation: Operation,
  caller: Caller,
): Promise<ExecutionResult> {
  const description = describeService(unpromised.get() !== 'sent');
  const document = readDocument(description, operation.query);
  if (Array.isArray(document)) return { errors: document };

  return execute({
    schema: description.schema,
    document,
    variableValues: operation.variables,
    operationName: operation.operationName,
    rootValue: Object.fromEntries(slices.flatMap((slice) => Object.entries(slice.resolvers))),
    contextValue: caller,
    fieldResolver: resolveField,
    typeResolver: resolveType,
  });
}
