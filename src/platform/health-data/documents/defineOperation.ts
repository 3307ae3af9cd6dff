import type * as v from 'valibot';

type Kind = 'query' | 'mutation';
type Variables = Record<string, unknown>;

/** A document with the schemas of its variables and its answer. */
export interface Operation<OfKind extends Kind, Data, Input> {
  kind: OfKind;
  /**
   * A single named operation with its fragments. Its name also labels its metrics. In a query, mark
   * fields or inline fragments that the service may not know with `@ifKnown`.
   */
  document: string;
  /** The variables' schema, if the document has any. Invalid variables aren't sent. */
  variables?: v.GenericSchema<Input, Variables>;
  /**
   * The schema of the answer's `data`. Every object there has a `__typename`, even if it wasn't
   * requested. An answer without data is an `EmptyAnswerError`, unless this is a `v.optional`.
   */
  answer: v.GenericSchema<unknown, Data>;
}

export type Query<Data, Input = undefined> = Operation<'query', Data, Input>;
export type Mutation<Data, Input = undefined> = Operation<'mutation', Data, Input>;

/** The type of the `data` that callers get: `DataOf<typeof QuerySteps>`. */
export type DataOf<Defined extends { answer: v.GenericSchema }> = v.InferOutput<Defined['answer']>;

/**
 * Defines a query. Its text is parsed when it's first sent, so a definition costs nothing at module
 * level.
 *
 *     const QuerySteps = defineQuery({
 *       document: `query Steps($day: String!) { steps(day: $day) { amount } }`,
 *       variables: v.object({ day: v.string() }),
 *       answer: v.object({ steps: v.nullable(v.object({ amount: v.number() })) }),
 *     });
 *     const { data } = await meshLineClient.query({ query: QuerySteps, variables: { day } });
 */
export function defineQuery<Data, Input = undefined>(
  definition: Omit<Query<Data, Input>, 'kind'>,
): Query<Data, Input> {
  return { kind: 'query', ...definition };
}

/** Defines a mutation for `meshLineClient.mutate`, like `defineQuery`. */
export function defineMutation<Data, Input = undefined>(
  definition: Omit<Mutation<Data, Input>, 'kind'>,
): Mutation<Data, Input> {
  return { kind: 'mutation', ...definition };
}
