import type { DeviceIdentifier } from '#connectivity/devices';
import { describeError, isKnownToBeOffline } from '#platform/utilities';
import { appLocalization } from '#ui/strings';

import { deregistrationProvider } from './deregistrationProvider';
import { DeviceApiError } from './DeviceApiError';
import { log } from './log';
import {
  renderDeregisterNoNetworkErrorToast,
  renderGeneralDeregistrationErrorToast,
} from './toasts';

/** Not every family of devices says why it has failed. */
async function isForLackOfNetwork(error: unknown): Promise<boolean> {
  return (error instanceof DeviceApiError && error.kind === 'Network') || isKnownToBeOffline();
}

/** Takes any device off the account. A failure is shown as a toast, and reaches the caller too. */
export async function deregisterDevice(
  twoWordDeviceName: string,
  device: DeviceIdentifier,
  noNetworkText = appLocalization.getString('rivuze_deregister_network_error_toast'),
): Promise<void> {
  try {
    await deregistrationProvider.deregisterDevice(device);
  } catch (error) {
    log.error(`A device of type ${device.namespace} wasn't removed: ${describeError(error)}`);
    if (await isForLackOfNetwork(error)) renderDeregisterNoNetworkErrorToast(noNetworkText);
    else renderGeneralDeregistrationErrorToast(twoWordDeviceName);
    throw error;
  }
}
