import type { Mutation, Query } from '../documents/defineOperation';
import type { GraphQLErrorEntry } from '../errors';

/** "network-only" asks the service and keeps the answer; "no-cache" asks and keeps nothing. */
export type FetchPolicy = 'cache-first' | 'network-only' | 'no-cache';

/**
 * What GraphQL errors do. "none": they reject. "all": they arrive beside whatever data came.
 * "ignore": they are dropped. A request that fails rejects under all three.
 */
export type ErrorPolicy = 'none' | 'all' | 'ignore';

interface CommonOptions<Policy extends ErrorPolicy> {
  /** "none", unless given. */
  errorPolicy?: Policy;
  /** After it the request is aborted, with a `TimeoutError` as the `networkError`. Else 30 s. */
  timeLimitMs?: number;
}

type WithVariables<Input> = undefined extends Input ? { variables?: Input } : { variables: Input };

export type QueryOptions<Data, Input, Policy extends ErrorPolicy = 'none'> = {
  query: Query<Data, Input>;
  /** "cache-first", unless given. */
  fetchPolicy?: FetchPolicy;
} & CommonOptions<Policy> &
  WithVariables<NoInfer<Input>>;

export type MutationOptions<Data, Input, Policy extends ErrorPolicy = 'none'> = {
  mutation: Mutation<Data, Input>;
  /** Records in the answer replace their cached copies, unless this is "no-cache". */
  fetchPolicy?: Exclude<FetchPolicy, 'cache-first'>;
} & CommonOptions<Policy> &
  WithVariables<NoInfer<Input>>;

export interface Answer<Data, Policy extends ErrorPolicy = 'none'> {
  /** Where errors don't reject, it's absent if they have left too little of it. */
  data: Policy extends 'none' ? Data : Data | undefined;
  /** Empty, except under the policy "all". */
  errors: readonly GraphQLErrorEntry[];
}

/** Both operations reject with a `MeshLineError`, and neither tries again. */
export interface HealthDataClient {
  query<Data, Input, Policy extends ErrorPolicy = 'none'>(
    options: QueryOptions<Data, Input, Policy>,
  ): Promise<Answer<Data, Policy>>;
  mutate<Data, Input, Policy extends ErrorPolicy = 'none'>(
    options: MutationOptions<Data, Input, Policy>,
  ): Promise<Answer<Data, Policy>>;
}
