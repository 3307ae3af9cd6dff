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

/** No page that waits for a removal has a way back. */
const WAITING_LIMIT_MS = 30 * ONE_SECOND_MS;

/** Not every family of devices says why it has failed. */
export async function isForLackOfNetwork(error: unknown): Promise<boolean> {
  return (error instanceof DeviceApiError && error.kind === 'Network') || isKnownToBeOffline();
}

interface DeregistrationOptions {
  noNetworkText?: string;
  /** The person has waited long enough, and is told so: the removal itself goes on to its end. */
  onSlow?: () => void;
}

/**
 * Takes any device off the account, and settles once it's known whether that is done. A failure is
 * shown as a toast, and reaches the caller too.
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
