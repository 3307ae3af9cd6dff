// Clients for each family of operations, named like their metrics service. None of them ever
// rejects.

import {
  meshLineClient,
  type Answer,
  type ErrorPolicy,
  type MutationOptions,
  type QueryOptions,
} from '#platform/health-data';

import { startNetworkActionWithRetry, type RequestResult } from './startNetworkActionWithRetry';
import { startRequestMetrics } from './startRequestMetrics';

interface RequestOptions<Result> {
  /** Names the request's timers, for example by the printed period. */
  uniqueMetricsKey: string;
  /** The number of attempts after the first. The default is 2 for a mutation, and 0 for a query. */
  maxRetryCount?: number;
  retryDelayMs?: number;
  /** The time limit for all attempts together. The default is 29 seconds. */
  overallTimeoutMs?: number;
  /** Whether a result counts in the metrics. By default, each one does. */
  resultsMetricsEvaluator?: (result: RequestResult<Result>) => boolean;
}

function createNetworkActionWithRetryMetricsClient(serviceName: string) {
  return async <Result>(
    options: RequestOptions<Result> & { promiseFactory: () => Promise<Result> },
  ): Promise<RequestResult<Result>> => {
    const record = startRequestMetrics(serviceName, options.uniqueMetricsKey);
    const result = await startNetworkActionWithRetry(
      options.promiseFactory,
      options.maxRetryCount,
      options.retryDelayMs,
      options.overallTimeoutMs,
    );
    if (options.resultsMetricsEvaluator?.(result) ?? true) record(result);
    return result;
  };
}

export function createQueryWithRetryMetricsClient(serviceName: string) {
  const run = createNetworkActionWithRetryMetricsClient(serviceName);
  return <Data, Input, Policy extends ErrorPolicy = 'none'>(
    options: RequestOptions<Answer<Data, Policy>> & {
      queryOptions: QueryOptions<Data, Input, Policy>;
    },
  ) =>
    run({
      // The health data's client repeats it.
      maxRetryCount: 0,
      ...options,
      promiseFactory: () => meshLineClient.query(options.queryOptions),
    });
}

export function createMutationWithRetryMetricsClient(serviceName: string) {
  const run = createNetworkActionWithRetryMetricsClient(serviceName);
  return <Data, Input, Policy extends ErrorPolicy = 'none'>(
    options: RequestOptions<Answer<Data, Policy>> & {
      mutationOptions: MutationOptions<Data, Input, Policy>;
    },
  ) => run({ ...options, promiseFactory: () => meshLineClient.mutate(options.mutationOptions) });
}
