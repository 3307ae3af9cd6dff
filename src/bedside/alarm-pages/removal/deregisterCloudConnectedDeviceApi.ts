import * as v from 'valibot';

import { registrations, type DeviceType, type SerialNumber } from '#bedside/alarms';
import { addressOf, removeDeviceRoute, serviceHosts } from '#bedside/contract';
import { deviceInformationStore } from '#connectivity/devices';
import { nativeFetch } from '#native';
import { AccountAuthentication, Authentication } from '#platform/authentication';
import { createMetrics, DECORATED_METRICS } from '#platform/metrics';
import {
  buildSettings,
  createLogger,
  describeError,
  ensureDone,
  HttpStatusCode,
  ONE_SECOND_MS,
  parseJson,
  retry,
  timeout,
  type RetryOptions,
} from '#platform/utilities';

import {
  AuthenticationTokenError,
  createDeregisterDeviceApiError,
  DeregisterDeviceApiAuthError,
  DeregisterDeviceApiRetryableError,
  FetchNetworkError,
} from './errors';

const DEREGISTER_LOG_TAG = 'ZOVUV Deregistration';
const log = createLogger(DEREGISTER_LOG_TAG);

const deregisterDeviceMetrics = createMetrics({
  serviceName: registrations.deviceIntegration.metricsService,
  metrics: { deregisterDevice: DECORATED_METRICS },
});

/**
 * What takes longer goes on all the same, so it isn't sent again. With the looks that follow, it still
 * ends before its page gives up.
 */
const REMOVAL_LIMIT_MS = 15 * ONE_SECOND_MS;
const LOOK_LIMIT_MS = 5 * ONE_SECOND_MS;

const WORTH_ANOTHER_ATTEMPT = [
  DeregisterDeviceApiRetryableError,
  DeregisterDeviceApiAuthError,
  FetchNetworkError,
];

const getRetryOptions = (operationName: string): RetryOptions => ({
  retries: 2,
  minTimeout: ONE_SECOND_MS / 2,
  shouldRetry: (error) => WORTH_ANOTHER_ATTEMPT.some((kind) => error instanceof kind),
  onRetry: () => log.info(`Retrying ${operationName}...`),
});

async function getToken(): Promise<string> {
  try {
    return await AccountAuthentication.getAccountAccessToken();
  } catch (error) {
    throw new AuthenticationTokenError(`There is no token: ${describeError(error)}`, error);
  }
}

async function exchange(path: string, token: string) {
  try {
    const response = await nativeFetch(
      `https://${buildSettings.get(serviceHosts.association)}${path}`,
      { method: 'DELETE', headers: { authorization: `Bearer ${token}` }, credentials: 'omit' },
    );
    return { ok: response.ok, status: response.status, text: await response.text() };
  } catch (error) {
    throw new FetchNetworkError(describeError(error), error);
  }
}

const Refusal = v.object({ type: v.optional(v.string()) });

async function send(deviceType: DeviceType, serialNumber: SerialNumber): Promise<void> {
  const path = addressOf(removeDeviceRoute, { deviceType, serialNumber });
  const { ok, status, text } = await exchange(path, await getToken());
  if (ok) return;

  const refusal = parseJson(text, Refusal);
  // An earlier attempt has removed it, or another phone.
  if (refusal?.type && status === HttpStatusCode.NOT_FOUND) return;

  const error = createDeregisterDeviceApiError({
    message: `The removal was answered with ${status}.`,
    jsonResponse: refusal && { status, type: refusal.type },
  });
  // The token may be too old.
  if (error instanceof DeregisterDeviceApiAuthError) await Authentication.invalidateTokenCache();
  throw error;
}

async function isGone(deviceType: DeviceType, serialNumber: SerialNumber): Promise<boolean> {
  const devices = await timeout(deviceInformationStore.refreshAndGetDevices(), LOOK_LIMIT_MS);
  return !devices.some(
    ({ namespace, identifier }) => namespace === deviceType && identifier === serialNumber,
  );
}

/** Of devices that reach the cloud by themselves. */
export const deregisterCloudConnectedDeviceApi = {
  /** Takes the device off the account. One that has left it already is no failure. */
  deregisterDevice: deregisterDeviceMetrics.decorateAsync('deregisterDevice')(
    (deviceType: DeviceType, serialNumber: SerialNumber): Promise<void> =>
      ensureDone(
        retry(
          () => timeout(send(deviceType, serialNumber), REMOVAL_LIMIT_MS),
          getRetryOptions('deregisterDevice'),
        ),
        () => isGone(deviceType, serialNumber),
      ),
  ),
};
