import type { DeviceIdentifier } from '#connectivity/devices';
import { describeError, isKnownToBeOffline, ONE_SECOND_MS } from '#platform/utilities';

import { deregistrationProvider } from './deregistrationProvider';
import { DeviceApiError } from './DeviceApiError';
import { log } from './log';
import {
  renderDeregisterNoNetworkErrorToast,
  renderGeneralDeregistrationErrorToast,
  renderSlowDeregistrationToast,
} from './toasts';

/** How long a page waits for a removal, as it has no way back. */
const WAITING_LIMIT_MS = 30 * ONE_SECOND_MS;

/** Whether a removal has failed because of the network. Not all types of devices report why. */
export async function isForLackOfNetwork(error: unknown): Promise<boolean> {
  return (error instanceof DeviceApiError && error.kind === 'Network') || isKnownToBeOffline();
}

interface DeregistrationOptions {
  noNetworkText?: string;
  /**
   * Called when the removal takes too long and the person was told so. The removal itself
   * continues.
   */
  onSlow?: () => void;
}

/**
 * Takes any device off the account. Settles when it's known whether that has worked. A failure is
 * shown as a toast, and also rejects.
 */
export async function deregisterDevice(
  twoWordDeviceName: string,
  device: DeviceIdentifier,
  { noNetworkText, onSlow }: DeregistrationOptions = {},
): Promise<void> {
  const patience = setTimeout(() => {
    renderSlowDeregistrationToast(twoWordDeviceName);
    onSlow?.();
  }, WAITING_LIMIT_MS);

  try {
    await deregistrationProvider.deregisterDevice(device);
  } catch (error) {
    log.error(`A device of type ${device.namespace} wasn't removed: ${describeError(error)}`);
    if (await isForLackOfNetwork(error)) renderDeregisterNoNetworkErrorToast(noNetworkText);
    else renderGeneralDeregistrationErrorToast(twoWordDeviceName);
    throw error;
  } finally {
    clearTimeout(patience);
  }
}
