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
 * How long to wait for the removal. A slow one still continues, so it isn't sent again. With the
 * checks that follow, this ends before the page gives up.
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
  // An earlier attempt or another phone has already removed the device.
  if (refusal?.type && status === HttpStatusCode.NOT_FOUND) return;

  const error = createDeregisterDeviceApiError({
    message: `The removal was answered with ${status}.`,
    jsonResponse: refusal && { status, type: refusal.type },
  });
  // The token may be outdated, so the next attempt gets a new one.
  if (error instanceof DeregisterDeviceApiAuthError) await Authentication.invalidateTokenCache();
  throw error;
}

async function isGone(deviceType: DeviceType, serialNumber: SerialNumber): Promise<boolean> {
  const devices = await timeout(deviceInformationStore.refreshAndGetDevices(), LOOK_LIMIT_MS);
  return !devices.some(
    ({ namespace, identifier }) => namespace === deviceType && identifier === serialNumber,
  );
}

/** Removes devices that reach the cloud by themselves. */
export const deregisterCloudConnectedDeviceApi = {
  /** Removes the device from the account. If it has already left, that counts as a success. */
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
