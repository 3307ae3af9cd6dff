import type { MetricRecorder } from '#platform/metrics';

/**
 * Records whether each call succeeds, and how long it takes if the application stays in the
 * foreground.
 */
export const decorateAsyncNoLatencyOnBackground =
  ({ successRateFunctionAsync, timedFunctionAsync }: MetricRecorder, method: string) =>
  <Args extends unknown[], Result>(operation: (...args: Args) => Promise<Result>) =>
    successRateFunctionAsync(method)(timedFunctionAsync(method, false)(operation));
