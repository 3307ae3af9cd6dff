import { describeError } from './errors/describeError';
import { Log } from './phone/Log';

export interface CallCount {
  serviceName: string;
  methodName: string;
  metricName: string;
  value: number;
}

let recorder: ((count: CallCount) => void) | undefined;

/** Metrics stand on this room, so they hand in the way to count. Until then nothing is counted. */
export function installCallRecorder(record: (count: CallCount) => void): void {
  recorder = record;
}

/** Never throws: a call that has succeeded must not fail over its statistics. */
export function recordCall(count: CallCount): void {
  try {
    recorder?.(count);
  } catch (error) {
    Log.warn('CallRecorder', `${count.methodName} wasn't counted: ${describeError(error)}`);
  }
}

/** Runs the call, and counts "SuccessRate" 1 or 0 for it. */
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
