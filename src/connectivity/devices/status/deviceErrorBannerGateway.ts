import * as v from 'valibot';

import type { DeviceIdentifier } from '#native';
import { createMetrics } from '#platform/metrics';
import { createLogger, describeError, parseJson } from '#platform/utilities';

import { oncePerDevice } from '../registry/oncePerDevice';
import { createDeviceQueryGateway, type DeviceQueryGateway } from './createDeviceQueryGateway';

const SERVICE = 'BannerAPIv2';

/** A banner as a widget record of the settings framework, which draws it. */
export interface DeviceErrorBanner {
  name: string;
  namespace: string;
  version: number;
  /** The widget as JSON with a `key`. */
  payload: string;
}

const PayloadSchema = v.object({ key: v.string() });

const log = createLogger(SERVICE);
const bannerMetrics = createMetrics({ serviceName: SERVICE });
const gateway = createDeviceQueryGateway<DeviceErrorBanner[]>(SERVICE, []);

function countBanner({ namespace }: DeviceIdentifier, { payload }: DeviceErrorBanner) {
  const key = parseJson(payload, PayloadSchema)?.key ?? 'unknown';
  bannerMetrics.recordCounter(`errorEmitted.${namespace}.${key}`, 'Count');
  log.info(`${namespace} emitting error Widget ${key}`);
}

/** The problems of each device. A banner is counted once, however many pages show it. */
export const deviceErrorBannerGateway: DeviceQueryGateway<DeviceErrorBanner[]> = {
  registerImplementation: gateway.registerImplementation,

  query: oncePerDevice((device) => {
    const banners = gateway.query(device);
    banners.subscribe({
      next: (list) => list.forEach((banner) => countBanner(device, banner)),
      error: (error) => log.error(`${device.namespace} gives no banners: ${describeError(error)}`),
    });
    return banners;
  }),
};
