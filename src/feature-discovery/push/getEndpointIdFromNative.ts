/*
 * Asks the native module for the phone's endpoint id, and turns a missing method, a missing value
 * or an empty text into a counted EndpointIdError, on which waitForEndpointId tries again.
 */
import { NativeRemoteNotifications } from '#native';
import { executeWithTimeout } from '#platform/utilities';

import { EndpointIdError } from './errors';
import { log, pushMetrics } from './telemetry';

/**
 * The return type never lets TypeScript treat id as a string after the checks below.
 */
function fail(kind: 'noMethod' | 'null' | 'empty', reason: string): never {
  pushMetrics.recordCounter(`getEndpointIdError.${kind}`, 'Error');
  throw new EndpointIdError(`Unable to get endpoint id. getEndpointId ${reason}`);
}

export const getEndpointIdFromNative = pushMetrics.decorateAsync('getEndpointIdFromNative')(
  async (): Promise<string> => {
    if (!NativeRemoteNotifications.getEndpointId) {
      log.warn('Failed to get endpoint ID for updating preferences. getEndpointId is undefined');
      fail('noMethod', 'is undefined');
    }

    const id = await executeWithTimeout(async () => NativeRemoteNotifications.getEndpointId?.());
    if (id === null || id === undefined) fail('null', 'returned null or undefined.');
    if (id === '') fail('empty', 'returned an empty string.');
    return id;
  },
);
