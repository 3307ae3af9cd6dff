import * as v from 'valibot';

import { sayraDevicesRoute } from '#bedside/contract';
import { connectTo } from '#bedside/requests';
import { AccountAuthentication } from '#platform/authentication';
import { createMetrics, DECORATED_METRICS } from '#platform/metrics';
import { readableItemsOf } from '#platform/utilities';

import type { DevicesApi } from './AlarmServices';

const Text = v.fallback(v.string(), '');
const Device = v.object({
  serialNumber: Text,
  deviceType: Text,
  deviceFamily: Text,
  capabilities: v.fallback(v.array(v.string()), []),
});
const Devices = v.object({ devices: readableItemsOf("assistant's devices", Device) });

const ask = connectTo({
  host: 'sayra',
  getHeaders: async () => ({
    Cookie: await AccountAuthentication.getCustomerMapCookies(),
    'Content-type': 'application/json',
  }),
});

export function createDevicesApi(serviceName: string): DevicesApi {
  const devicesMetrics = createMetrics({
    serviceName,
    metrics: { getSayraDevicesForCurrentUser: DECORATED_METRICS },
  });

  return {
    getSayraDevicesForCurrentUser: devicesMetrics.decorateAsync('getSayraDevicesForCurrentUser')(
      async () => {
        const query = { cached: 'true' };
        return (await ask(sayraDevicesRoute, {}, Devices, { query })).devices;
      },
    ),
  };
}
