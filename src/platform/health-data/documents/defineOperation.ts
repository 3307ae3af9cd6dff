import type * as v from 'valibot';

type Kind = 'query' | 'mutation';
type Variables = Record<string, unknown>;

/** A document, with the forms of what goes out and of what comes back. */
export interface Operation<OfKind extends Kind, Data, Input> {
  kind: OfKind;
  /**
   * One named operation, with the fragments that it spreads. Its name labels its metrics. In a query,
   * a field or inline fragment that the service may not know is marked with `@ifKnown`.
   */
  document: string;
  /** Left out where the document has none. Nothing is sent that doesn't pass. */
  variables?: v.GenericSchema<Input, Variables>;
  /**
   * Of the answer's `data`. Every object there has a `__typename`, selected or not. An answer
   * without data is an `EmptyAnswerError`, unless this is a `v.optional`.
   */
  answer: v.GenericSchema<unknown, Data>;
}

export type Query<Data, Input = undefined> = Operation<'query', Data, Input>;
export type Mutation<Data, Input = undefined> = Operation<'mutation', Data, Input>;

/** What callers get as `data`: `DataOf<typeof QuerySteps>`. */
export type DataOf<Defined extends { answer: v.GenericSchema }> = v.InferOutput<Defined['answer']>;

/**
 * The text is parsed when it's first sent, so a definition costs nothing at module level.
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

/** As `defineQuery`, for `meshLineClient.mutate`. */
export function defineMutation<Data, Input = undefined>(
  definition: Omit<Mutation<Data, Input>, 'kind'>,
): Mutation<Data, Input> {
  return { kind: 'mutation', ...definition };
}
