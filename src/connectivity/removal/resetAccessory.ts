import type { DeviceIdentifier } from '#connectivity/devices';
import { describeError } from '#platform/utilities';

import { deregisterDevice } from './deregisterDevice';
import { log } from './log';

type ResetAccessoryHandler = () => Promise<unknown>;

const handlers: ResetAccessoryHandler[] = [];

/** For a domain that has state of its own to clear when the band is reset. */
export function addResetAccessoryHandler(handler: ResetAccessoryHandler): void {
  handlers.push(handler);
}

async function run(handler: ResetAccessoryHandler) {
  try {
    await handler();
  } catch (error) {
    log.error(`A reset handler failed: ${describeError(error)}`);
  }
}

function onResetAccessory() {
  for (const handler of handlers) void run(handler);
}

/**
 * Settles with the deregistration. The handlers run only once the device is gone, and may run on
 * after that.
 */
export async function resetAccessoryAndDeregisterDevice(
  device: DeviceIdentifier,
  substitution: { two_word_device_name: string },
): Promise<void> {
  await deregisterDevice(substitution.two_word_device_name, device);
  onResetAccessory();
}
