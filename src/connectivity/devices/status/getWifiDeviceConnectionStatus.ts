import {
  NativeDeviceAccess,
  type DeviceIdentifier,
  type DeviceTypeAndSerial,
  type WifiDeviceInformation,
} from '#native';
import { createMetrics, DECORATED_METRICS } from '#platform/metrics';
import { createLogger, describeError, isKnownToBeOffline } from '#platform/utilities';

import type { ConnectionStatus } from './connectionStatusProvider';

type Status = ConnectionStatus['status'];

const log = createLogger('DeviceAccess-SH');

const { decorateAsync } = createMetrics({
  serviceName: 'DeviceAccessModuleApp',
  pivots: ['HasDevice_*'],
  metrics: { getWifiDeviceInformation: DECORATED_METRICS },
});

const getWifiDeviceInformation = decorateAsync('getWifiDeviceInformation')(
  async (device: DeviceTypeAndSerial) => NativeDeviceAccess.getWifiDeviceInformation(device),
);

function statusOf({ features }: WifiDeviceInformation): Status {
  const connectivity = features?.find(({ name }) => name === 'connectivity');
  const reachability = connectivity?.properties?.find(({ name }) => name === 'reachability');

  if (reachability?.value?.value === 'OK') return 'Connected';
  return reachability?.value?.value === 'UNREACHABLE' ? 'Disconnected' : 'Unknown';
}

/**
 * Whether the service can reach the device. Never rejects: a failure is "Unknown", or
 * "PhoneOffline" without a network.
 */
export async function getWifiDeviceConnectionStatus(device: DeviceIdentifier): Promise<Status> {
  try {
    const information = await getWifiDeviceInformation({
      deviceType: device.namespace,
      serialNumber: device.identifier,
    });
    const status = statusOf(information);
    log.info(`Returning connection status as ${status} for endpoint id ${information.id}`);
    return status;
  } catch (error) {
    const status = (await isKnownToBeOffline()) ? 'PhoneOffline' : 'Unknown';
    log.error(
      `Failed to retrieve the connection status with error: ${describeError(error)} defaulting to ${status}`,
    );
    return status;
  }
}
