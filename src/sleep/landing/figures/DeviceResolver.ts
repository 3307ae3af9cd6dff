import { getStoredAccessory } from '#connectivity/accessory';
import { DeviceCapabilityStore, deviceInformationStore } from '#connectivity/devices';
import { createLogger, describeError } from '#platform/utilities';

const log = createLogger('SleepDeviceResolver');

const STORES = { DeviceCapabilityStore, deviceInformationStore };

/** Whether a device on the account can do this. A store that can't be read counts as empty. */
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

const hasBandDeviceType = async (): Promise<boolean> =>
  (await hasStoredBand()) || hasDeviceWith('BatteryLevel', 'DeviceCapabilityStore');
const hasBedsideDeviceType = () => hasDeviceWith('Bedside', 'deviceInformationStore');

/** Finds out which kinds of device the person could have slept with. It never rejects. */
export const DeviceResolver = {
  hasBandDeviceType,
  hasBedsideDeviceType,
  hasAnyDeviceType: async () => (await hasBandDeviceType()) || hasBedsideDeviceType(),
};
