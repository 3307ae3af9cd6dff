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

/** How long the cleanup may take. The page that shows meanwhile has no way back. */
const LIMIT_MS = 5 * ONE_SECOND_MS;

async function isAnotherLeft({ identifier }: DeviceIdentifier): Promise<boolean> {
  const devices = await executeWithTimeout(
    () => deviceInformationStore.refreshAndGetDevices(),
    LIMIT_MS,
    // Without an answer, the last known devices count.
  ).catch(() => deviceInformationStore.getDevices());
  return devices.some((device) => isNocturoDevice(device) && device.identifier !== identifier);
}

/**
 * Deletes the phone's data on a device that has left the account. It never rejects, because the
 * device is gone even if some of the data is left.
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
