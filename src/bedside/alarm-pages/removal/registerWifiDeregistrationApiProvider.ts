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
    // Here, so that it holds however the device was removed: also one that another takes the place of.
    const { forgetRemovedDevice } = await import('./forgetRemovedDevice');
    await forgetRemovedDevice(device);
  },
};

/** Bedside devices can be removed from the account. */
export function registerWifiDeregistrationApiProvider(): void {
  registerDeregistrationApi(wifiDeregistrationApi);
}
