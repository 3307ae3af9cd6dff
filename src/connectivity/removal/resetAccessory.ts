import type { DeviceIdentifier } from '#connectivity/devices';
import { describeError } from '#platform/utilities';

import { deregisterDevice } from './deregisterDevice';
import { log } from './log';

type ResetAccessoryHandler = () => Promise<unknown>;

const handlers: ResetAccessoryHandler[] = [];

/** Adds a handler for domains that have to clear their own state when the band is reset. */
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
 * Settles with the deregistration. The handlers start when the device is removed, and may still run
 * afterwards.
 */
export async function resetAccessoryAndDeregisterDevice(
  device: DeviceIdentifier,
  substitution: { two_word_device_name: string },
): Promise<void> {
  await deregisterDevice(substitution.two_word_device_name, device);
  onResetAccessory();
}
