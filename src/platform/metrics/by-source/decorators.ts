// Wrappers without a schema. Unlike a recorder's, they neither count nor log errors.

import { createMetrics } from '../recorder/createMetrics';
import {
  executionTimeOf,
  successRateOf,
  watchAsyncCalls,
  watchCalls,
  type AsyncWrapper,
  type Call,
  type CallWatcher,
  type Sample,
  type Wrapper,
} from '../watchCalls';

/**
 * Makes the wrapper for one method of a service. `applyDecorators` passes the same two names to
 * each of these.
 */
type Decorator<Made> = (serviceName: string, method: string) => Made;

/**
 * Builds the watcher that turns a call into one counter value. `of` supplies the arguments after
 * the method's name, so rates and times share this code. The recorder is created once for each
 * wrapper and not for each call.
 */
function sample(serviceName: string, method: string, of: (call: Call) => Sample): CallWatcher {
  const { recordCounter } = createMetrics({ serviceName });
  return (call) => recordCounter(method, ...of(call));
}

export function successRateSyncFunction(serviceName: string, method: string): Wrapper {
  return watchCalls(sample(serviceName, method, successRateOf));
}

/**
 * The duration is recorded as a counter, unlike that of a `MetricsTimer`, which has the type
 * 'Timer'.
 */
export function timedSyncFunction(serviceName: string, method: string): Wrapper {
  return watchCalls(sample(serviceName, method, executionTimeOf));
}

/**
 * For functions that return a promise. A rejection counts as 0 and still reaches the caller.
 */
export function successRatePromiseFunction(serviceName: string, method: string): AsyncWrapper {
  return watchAsyncCalls(sample(serviceName, method, successRateOf));
}

export function timedPromiseFunction(serviceName: string, method: string): AsyncWrapper {
  return watchAsyncCalls(sample(serviceName, method, executionTimeOf));
}

/**
 * Records the success rate for methods of one service:
 * `successRatePromise('Scan')('upload')(upload)`.
 */
export function successRatePromise(serviceName: string): (method: string) => AsyncWrapper {
  return (method) => successRatePromiseFunction(serviceName, method);
}

export function timedPromise(serviceName: string): (method: string) => AsyncWrapper {
  return (method) => timedPromiseFunction(serviceName, method);
}

/**
 * Applies several wrappers with the same service and method, the first outermost.
 *
 *     applyDecorators('Scan', 'upload', timedPromiseFunction, successRatePromiseFunction)(upload)
 */
export function applyDecorators(
  serviceName: string,
  method: string,
  ...decorators: Decorator<Wrapper>[]
): Wrapper;
export function applyDecorators(
  serviceName: string,
  method: string,
  ...decorators: Decorator<AsyncWrapper>[]
): AsyncWrapper;
export function applyDecorators(
  serviceName: string,
  method: string,
  ...decorators: Decorator<AsyncWrapper>[]
): AsyncWrapper {
  // `reduceRight` begins with `work` and the last decorator. With a timed and then a success rate
  // decorator, the rate wrapper encloses `work` and the timed one encloses both. Without
  // decorators, `work` itself comes back.
  return (work) =>
    decorators.reduceRight((inner, decorator) => decorator(serviceName, method)(inner), work);
}
