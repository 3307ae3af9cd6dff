import { getStoredAccessory } from '#connectivity/accessory';
import { DeviceCapabilityStore, deviceInformationStore } from '#connectivity/devices';
import { createLogger, describeError } from '#platform/utilities';

const log = createLogger('SleepDeviceResolver');

const STORES = { DeviceCapabilityStore, deviceInformationStore };

/** A store that can't be read counts as empty. */
async function hasDeviceWith(capability: string, storeName: keyof typeof STORES): Promise<boolean> {
  try {
    return (await STORES[storeName].getDevicesWithCapability(capability)).length > 0;
  } catch (error) {
    const failure = `Error retrieving devices from ${storeName} with capability ${capability}`;
    log.error(`${failure}: ${describeError(error)}`);
    return false;
  }
}

/** The storage has logged why it can't be read. */
const hasStoredBand = () => getStoredAccessory().then(Boolean, () => false);

/** Which kinds of device the person could have slept with. Neither answer ever fails. */
export const DeviceResolver = {
  hasBandDeviceType: async (): Promise<boolean> =>
    (await hasStoredBand()) || hasDeviceWith('BatteryLevel', 'DeviceCapabilityStore'),
  hasBedsideDeviceType: () => hasDeviceWith('Bedside', 'deviceInformationStore'),
};
