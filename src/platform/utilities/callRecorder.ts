import { describeError } from './errors/describeError';
import { Log } from './phone/Log';

export interface CallCount {
  serviceName: string;
  methodName: string;
  metricName: string;
  value: number;
}

let recorder: ((count: CallCount) => void) | undefined;

/**
 * Installs the function that counts calls. Metrics depend on this folder, so it can't import them.
 * Until then, nothing is counted.
 */
export function installCallRecorder(record: (count: CallCount) => void): void {
  recorder = record;
}

/** Counts a call. Never throws, because a successful call must not fail over its statistics. */
export function recordCall(count: CallCount): void {
  try {
    recorder?.(count);
  } catch (error) {
    Log.warn('CallRecorder', `${count.methodName} wasn't counted: ${describeError(error)}`);
  }
}

/** Runs a call, and counts its "SuccessRate" as 1 or 0. */
export async function withSuccessRate<Result>(
  serviceName: string,
  methodName: string,
  call: () => Promise<Result>,
): Promise<Result> {
  let value = 0;
  try {
    const result = await call();
    value = 1;
    return result;
  } finally {
    recordCall({ serviceName, methodName, metricName: 'SuccessRate', value });
  }
}
