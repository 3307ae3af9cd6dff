import type { Mutation, Query } from '../documents/defineOperation';
import type { GraphQLErrorEntry } from '../errors';

/**
 * How a query uses the cache: "network-only" asks the service and caches the answer, "no-cache"
 * asks and caches nothing.
 */
export type FetchPolicy = 'cache-first' | 'network-only' | 'no-cache';

/**
 * How GraphQL errors are handled. "none": the operation rejects. "all": they are returned with any
 * data. "ignore": they are dropped. A request that fails rejects in all three cases.
 */
export type ErrorPolicy = 'none' | 'all' | 'ignore';

interface CommonOptions<Policy extends ErrorPolicy> {
  /** The error policy. By default, it's "none". */
  errorPolicy?: Policy;
  /**
   * The time limit, after which the request is aborted, with a `TimeoutError` as the
   * `networkError`. By default, it's 30 s.
   */
  timeLimitMs?: number;
}

type WithVariables<Input> = undefined extends Input ? { variables?: Input } : { variables: Input };

export type QueryOptions<Data, Input, Policy extends ErrorPolicy = 'none'> = {
  query: Query<Data, Input>;
  /** The fetch policy. By default, it's "cache-first". */
  fetchPolicy?: FetchPolicy;
} & CommonOptions<Policy> &
  WithVariables<NoInfer<Input>>;

export type MutationOptions<Data, Input, Policy extends ErrorPolicy = 'none'> = {
  mutation: Mutation<Data, Input>;
  /**
   * The fetch policy. Unless it's "no-cache", records in the answer replace their cached copies.
   */
  fetchPolicy?: Exclude<FetchPolicy, 'cache-first'>;
} & CommonOptions<Policy> &
  WithVariables<NoInfer<Input>>;

export interface Answer<Data, Policy extends ErrorPolicy = 'none'> {
  /**
   * The data. If errors don't reject, it can be undefined, because they have left too little of it.
   */
  data: Policy extends 'none' ? Data : Data | undefined;
  /** The errors. Always empty, except with the policy "all". */
  errors: readonly GraphQLErrorEntry[];
}

/** The client's operations. Both reject with a `MeshLineError`, and neither is repeated. */
export interface HealthDataClient {
  query<Data, Input, Policy extends ErrorPolicy = 'none'>(
    options: QueryOptions<Data, Input, Policy>,
  ): Promise<Answer<Data, Policy>>;
  mutate<Data, Input, Policy extends ErrorPolicy = 'none'>(
    options: MutationOptions<Data, Input, Policy>,
  ): Promise<Answer<Data, Policy>>;
}
