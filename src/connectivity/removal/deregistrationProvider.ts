import type { DeviceIdentifier } from '#connectivity/devices';
import { ONE_SECOND_MS, withTimeLimit } from '#platform/utilities';

import { deregistrationError } from './DeviceApiError';

/** The page that is shown during a removal has no way back. */
const LIMIT_MS = 30 * ONE_SECOND_MS;

/** How the devices of one family leave the account. */
export interface DeregistrationApi {
  canHandle(device: DeviceIdentifier): boolean;
  /** Rejects with a `DeviceApiError`. */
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

    await withTimeLimit(api.deregisterDevice(device), LIMIT_MS, () =>
      deregistrationError('The removal has not ended in time.'),
    );
  },
};
