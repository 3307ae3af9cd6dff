import { Connectivity, type Accessory } from '#connectivity/accessory';
import { deviceInformationStore, type DeviceIdentifier } from '#connectivity/devices';
import { appDomainLogEvent } from '#platform/analytics';
import { createMetrics } from '#platform/metrics';
import { createLogger, describeError } from '#platform/utilities';

const EVENT = 'device_list_retrieved';
const METHOD = 'emitAnalyticsForConnectedDevices';

const log = createLogger('DeviceAnalytics');
const metrics = createMetrics({
  serviceName: 'RivuzeAppDeviceAnalyticsMetrics',
  metrics: { [METHOD]: ['SuccessRate', 'ConnectedDevices'] },
});

interface DeviceEntry extends DeviceIdentifier {
  deviceSoftwareVersion?: string;
}

function logFailure(error: unknown) {
  log.error(`Error emitting ${EVENT} analytics event. ${describeError(error)}`);
}

async function describeBand(accessory: Accessory): Promise<DeviceEntry> {
  const [{ serialNumber, deviceType }, firmware] = await Promise.all([
    Connectivity.getDeviceInformation(accessory),
    Connectivity.getFirmwareInformation(accessory).catch(() => undefined),
  ]);
  return {
    identifier: serialNumber,
    namespace: deviceType,
    deviceSoftwareVersion: firmware?.versionName,
  };
}

/** Lists the connected bands. If Bluetooth fails, only these entries are missing. */
async function getConnectivityDevices(): Promise<DeviceEntry[]> {
  try {
    return await Promise.all((await Connectivity.getConnectedAccessories()).map(describeBand));
  } catch (error) {
    logFailure(error);
    return [];
  }
}

async function getRegisteredDevices(): Promise<DeviceEntry[]> {
  const devices = await deviceInformationStore.getDevices();
  log.debug(`Found devices: ${JSON.stringify(devices, null, 2)}`);
  return Promise.all(
    devices.map(async (device) => {
      const { deviceSoftwareVersion } = await deviceInformationStore.getDeviceDetails(device);
      return { ...device, deviceSoftwareVersion };
    }),
  );
}

/**
 * Sends one event that lists all devices. A band that is registered and connected is listed twice.
 * Never rejects.
 */
export async function emitAnalyticsForConnectedDevices(): Promise<void> {
  metrics.startLatencyTimer(METHOD);
  try {
    const entries = (await Promise.all([getConnectivityDevices(), getRegisteredDevices()])).flat();
    const attributes = {
      devicesDsn: entries.map(({ identifier }) => identifier).join(','),
      devicesType: entries.map(({ namespace }) => namespace).join(','),
      firmwareVersions: entries.map((entry) => entry.deviceSoftwareVersion || 'UNKNOWN').join(','),
    };
    log.debug(
      `Emitting ${EVENT} analytics event. Attributes: ${JSON.stringify(attributes, null, 2)}`,
    );
    void appDomainLogEvent({ name: EVENT, attributes, metrics: {} });
    metrics.recordCounter(METHOD, 'SuccessRate', 1);
    metrics.recordCounter(METHOD, 'ConnectedDevices', entries.length);
  } catch (error) {
    logFailure(error);
    metrics.recordCounter(METHOD, 'SuccessRate', 0);
  } finally {
    metrics.stopTimerAndRecordForegroundOnlyLatency(METHOD);
  }
}
