import { forgetFirstAlarm } from '#bedside/alarm-form';
import { Endpoint, forgetDeviceAlarms } from '#bedside/alarms';
import { forgetSetUp, isNocturoDevice, TAG, turnOffPositionReminder } from '#bedside/device';
import {
  deviceInformationStore,
  emitDeviceRemovedEvent,
  type DeviceIdentifier,
} from '#connectivity/devices';
import { clearUserPairedOrvelSolvy } from '#connectivity/removal';
import {
  createLogger,
  describeError,
  executeWithTimeout,
  ONE_SECOND_MS,
} from '#platform/utilities';

const log = createLogger(TAG);

/** The page that is shown meanwhile has no way back. */
const LIMIT_MS = 5 * ONE_SECOND_MS;

async function isAnotherLeft({ identifier }: DeviceIdentifier): Promise<boolean> {
  const devices = await executeWithTimeout(
    () => deviceInformationStore.refreshAndGetDevices(),
    LIMIT_MS,
    // The others are those that were known last.
  ).catch(() => deviceInformationStore.getDevices());
  return devices.some((device) => isNocturoDevice(device) && device.identifier !== identifier);
}

/**
 * What the phone has kept for a device that has left the account. It never rejects: the device is
 * gone, whatever is left of it.
 */
export async function forgetRemovedDevice(device: DeviceIdentifier): Promise<void> {
  const logFailure = (error: unknown) =>
    log.error(`Something of the removed device is left: ${describeError(error)}`);

  const endpoint = Endpoint.of(device);
  const isLast = !(await isAnotherLeft(device).catch(logFailure));
  await Promise.all(
    [
      forgetDeviceAlarms(endpoint),
      forgetFirstAlarm(endpoint),
      ...(isLast ? [turnOffPositionReminder(), forgetSetUp(), clearUserPairedOrvelSolvy()] : []),
    ].map((step) => step.catch(logFailure)),
  );
  emitDeviceRemovedEvent(device.namespace, device.identifier);
}
