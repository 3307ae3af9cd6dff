import { monotonicNow } from '#platform/utilities';

import { StandardMetricNames } from './MetricsSchema';

/** Wraps a function, which keeps its arguments, results and errors, but is measured. */
export type Wrapper = <Args extends unknown[], Result>(
  work: (...args: Args) => Result,
) => (...args: Args) => Result;

export type AsyncWrapper = <Args extends unknown[], Result>(
  work: (...args: Args) => Promise<Result>,
) => (...args: Args) => Promise<Result>;

/** A finished call. */
export interface Call {
  startedAt: number;
  endedAt: number;
  failure?: { reason: unknown };
}

/** Called after each call of a watched function. */
export type CallWatcher = (call: Call) => void;

/** A metric's name and its value. */
export type Sample = [metric: string, value: number];

export function successRateOf({ failure }: Call): Sample {
  return [StandardMetricNames.SuccessRate, failure ? 0 : 1];
}

export function executionTimeOf({ startedAt, endedAt, failure }: Call): Sample {
  const { ExecutionTime, FailedExecutionTime } = StandardMetricNames;
  return [failure ? FailedExecutionTime : ExecutionTime, endedAt - startedAt];
}

function beginCall(watchers: CallWatcher[]) {
  const startedAt = monotonicNow();
  function end(failure?: Call['failure']) {
    const call = { startedAt, endedAt: monotonicNow(), failure };
    for (const watcher of watchers) watcher(call);
  }
  return { succeed: () => end(), fail: (reason: unknown) => end({ reason }) };
}

function failOnThrow<Result>(run: () => Result, fail: (reason: unknown) => void): Result {
  try {
    return run();
  } catch (reason) {
    fail(reason);
    throw reason;
  }
}

export function watchCalls(...watchers: CallWatcher[]): Wrapper {
  return (work) =>
    (...args) => {
      const { succeed, fail } = beginCall(watchers);
      const result = failOnThrow(() => work(...args), fail);
      succeed();
      return result;
    };
}

/** Watches asynchronous calls. Callers get the original promise, so watching adds no delay. */
export function watchAsyncCalls(...watchers: CallWatcher[]): AsyncWrapper {
  return (work) =>
    (...args) => {
      const { succeed, fail } = beginCall(watchers);
      const result = failOnThrow(() => work(...args), fail);
      // Some native functions return nothing, although they should return a promise.
      Promise.resolve(result).then(succeed, fail);
      return result;
    };
}
