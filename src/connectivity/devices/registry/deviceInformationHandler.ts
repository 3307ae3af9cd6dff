/*
 * Reads the account's devices from the native modules and validates the lists before anyone uses
 * them. Both ways of loading go through the same schema, and the search by capability filters the
 * loaded list in JavaScript. Discovery reports and device details are handed on without a check
 * here.
 */
import * as v from 'valibot';

import { OrvelSolvyDeviceType } from '#connectivity/accessory';
import {
  NativeDeviceDiscovery,
  NativeDeviceInformationStore,
  type DeviceDiscoveryModule,
  type DeviceInformationStoreModule,
  type DeviceRecord,
} from '#native';
import { readableItemsOf } from '#platform/utilities';

/**
 * Adds the one query that the native module's interface doesn't declare.
 */
export interface DeviceInformationStore extends DeviceInformationStoreModule {
  getDevicesWithCapability(capability: string): Promise<DeviceRecord[]>;
}

export type DeviceInformationHandler = DeviceInformationStore & DeviceDiscoveryModule;

/**
 * A capabilities value of the wrong type, such as null, becomes an empty list, so it doesn't make
 * the record unreadable.
 */
const Devices = readableItemsOf<DeviceRecord>(
  'devices',
  v.object({
    namespace: v.string(),
    identifier: v.string(),
    capabilities: v.fallback(v.array(v.string()), []),
  }),
);

/**
 * Whether a device has a capability. New records have none until the service knows them, but the
 * model shows whether it's the bedside device.
 */
function hasCapability({ namespace, capabilities }: DeviceRecord, capability: string): boolean {
  // A bedside record with `capabilities: []` thus matches `'Bedside'`, yet no other capability
  // until the list names it.
  const isBedsideByModel = capability === 'Bedside' && namespace === OrvelSolvyDeviceType;
  return isBedsideByModel || capabilities.includes(capability);
}

/** The phone's own registry, which start-up passes to `initializeDeviceInformationHandler`. */
export const deviceInformationHandler: DeviceInformationHandler = {
  reportDiscovery: (device) => NativeDeviceDiscovery.reportDiscovery(device),
  getDevices: async () => v.parse(Devices, await NativeDeviceInformationStore.getDevices()),
  refreshAndGetDevices: async () =>
    v.parse(Devices, await NativeDeviceInformationStore.refreshAndGetDevices()),
  getDeviceDetails: (device) => NativeDeviceInformationStore.getDeviceDetails(device),

  async getDevicesWithCapability(capability) {
    // Goes through the validated `getDevices`, because the filter relies on `capabilities` being
    // an array.
    const devices = await deviceInformationHandler.getDevices();
    return devices.filter((device) => hasCapability(device, capability));
  },
};
