import type { DeviceIdentifier } from '#connectivity/devices';

import { deregistrationError } from './DeviceApiError';

/** Removes devices of one type from the account. */
export interface DeregistrationApi {
  canHandle(device: DeviceIdentifier): boolean;
  /** Removes a device. Rejects with a `DeviceApiError`. */
  deregisterDevice(device: DeviceIdentifier): Promise<unknown>;
}

const apis = new Set<DeregistrationApi>();

export function registerDeregistrationApi(api: DeregistrationApi): void {
  apis.add(api);
}

export const deregistrationProvider = {
  async deregisterDevice(device: DeviceIdentifier): Promise<void> {
    const api = Array.from(apis).find((one) => one.canHandle(device));
    if (!api) throw deregistrationError(`Nothing removes a device of type ${device.namespace}.`);

    await api.deregisterDevice(device);
  },
};
