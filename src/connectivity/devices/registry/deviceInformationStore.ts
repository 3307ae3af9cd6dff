/*
 * Gives the application fixed objects for device queries and discovery, while the handler that
 * does the work is installed at start-up. Both objects look the handler up on each call, so they
 * can be imported before it exists but not used until then.
 */
import type { DeviceDiscoveryModule } from '#native';
import { createCustomError } from '#platform/utilities';

import type { DeviceInformationHandler, DeviceInformationStore } from './deviceInformationHandler';

const DeviceRegistryNotReadyError = createCustomError('DeviceRegistryNotReadyError');

/**
 * Shared by both exported objects. Installing another handler replaces this one for all later
 * calls.
 */
let installedHandler: DeviceInformationHandler | undefined;

export function initializeDeviceInformationHandler(handler: DeviceInformationHandler): void {
  installedHandler = handler;
}

function getHandler(): DeviceInformationHandler {
  if (installedHandler) return installedHandler;
  throw new DeviceRegistryNotReadyError('initializeDeviceInformationHandler has not run yet.');
}

/** The account's devices, bands and the bedside device alike. */
export const deviceInformationStore: DeviceInformationStore = {
  // Being `async`, these methods turn the error of a missing handler into a rejected promise
  // instead of throwing at the caller.
  getDevices: async () => getHandler().getDevices(),
  refreshAndGetDevices: async () => getHandler().refreshAndGetDevices(),
  getDeviceDetails: async (device) => getHandler().getDeviceDetails(device),
  getDevicesWithCapability: async (capability) => getHandler().getDevicesWithCapability(capability),
};

export const deviceDiscovery: DeviceDiscoveryModule = {
  reportDiscovery: async (device) => getHandler().reportDiscovery(device),
};
