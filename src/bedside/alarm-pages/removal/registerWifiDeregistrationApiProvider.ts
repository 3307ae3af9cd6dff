import { Endpoint } from '#bedside/alarms';
import { OrvelSolvyDeviceType } from '#connectivity/devices';
import {
  DeviceApiError,
  registerDeregistrationApi,
  type DeregistrationApi,
} from '#connectivity/removal';
import { describeError } from '#platform/utilities';

import { deregisterCloudConnectedDeviceApi } from './deregisterCloudConnectedDeviceApi';

export const wifiDeregistrationApi: DeregistrationApi = {
  canHandle: ({ namespace }) => namespace === OrvelSolvyDeviceType,

  async deregisterDevice(device) {
    const { deviceType, deviceSerialNumber } = Endpoint.of(device);
    try {
      await deregisterCloudConnectedDeviceApi.deregisterDevice(deviceType, deviceSerialNumber);
    } catch (error) {
      throw new DeviceApiError(describeError(error), 'Deregistration', 'Other');
    }
    // This runs here, so that it happens however the device was removed, also when another one
    // replaces it.
    const { forgetRemovedDevice } = await import('./forgetRemovedDevice');
    await forgetRemovedDevice(device);
  },
};

/** Adds the function that removes bedside devices from the account. */
export function registerWifiDeregistrationApiProvider(): void {
  registerDeregistrationApi(wifiDeregistrationApi);
}
