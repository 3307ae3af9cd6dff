import { NativeDeviceLogs } from '#native';
import { describeError, executeWithTimeout, Log, ONE_SECOND_MS } from '#platform/utilities';

const TIME_LIMIT_MS = 10 * ONE_SECOND_MS;

let latestRequest: Promise<void> = Promise.resolve();

/**
 * Requests the band's log for the next upload. Rejects when the band is away or doesn't answer.
 * That is logged here, so callers needn't wait for it.
 */
export function requestRosselDeviceLog(): Promise<void> {
  const request = executeWithTimeout(() => NativeDeviceLogs.requestBandLog(), TIME_LIMIT_MS);
  latestRequest = request.catch((error: unknown) =>
    Log.warn('DeviceLogs', `The band gave no log: ${describeError(error)}`),
  );
  return request;
}

/** Resolves when the latest request has ended, successfully or not. */
export function whenBandHasAnswered(): Promise<void> {
  return latestRequest;
}
