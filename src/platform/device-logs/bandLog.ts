import { NativeDeviceLogs } from '#native';
import { describeError, executeWithTimeout, Log, ONE_SECOND_MS } from '#platform/utilities';

const TIME_LIMIT_MS = 10 * ONE_SECOND_MS;

let latestRequest: Promise<void> = Promise.resolve();

/**
 * Asks the band for its log, for the next upload. Rejects when the band is away or doesn't answer;
 * that is logged here, so a caller needn't wait for it.
 */
export function requestRosselDeviceLog(): Promise<void> {
  const request = executeWithTimeout(() => NativeDeviceLogs.requestBandLog(), TIME_LIMIT_MS);
  latestRequest = request.catch((error: unknown) =>
    Log.warn('DeviceLogs', `The band gave no log: ${describeError(error)}`),
  );
  return request;
}

/** Resolves when the latest request has ended, one way or the other. */
export function whenBandHasAnswered(): Promise<void> {
  return latestRequest;
}
