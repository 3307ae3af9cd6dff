import {
  getStoredAccessoryDeviceInformation,
  hasUserSkippedStoredAccessoryPairing,
} from '#connectivity/accessory';
import {
  getPairedDevices,
  getTwoWordDeviceNameSubstitution,
  mapDeviceNameToDeviceNamespace,
  OrvelDevice3,
  type DeviceName,
} from '#connectivity/devices';
import { oobeResetAndDeregisterDevice } from '#onboarding/entry';
import { sendAppDomainLogEvent } from '#platform/analytics';
import { createMetrics, DEVICE_PIVOTS } from '#platform/metrics';
import { createLogger, describeError } from '#platform/utilities';

const log = createLogger('AddOrChangeDevicePage');

const addOrChangeMetrics = createMetrics({
  serviceName: 'AddOrChangeDevice',
  pivots: DEVICE_PIVOTS,
  metrics: { AddOrChangeStoredAccessory: ['DeregistrationSuccess'] },
});

/** The phone's own band comes first, as the account may have another one of the same model. */
async function findIdentifier(namespace: string): Promise<string> {
  const band = await getStoredAccessoryDeviceInformation();
  if (band?.deviceType === namespace) return band.serialNumber;

  const device = (await getPairedDevices()).find((one) => one.namespace === namespace);
  if (device) return device.identifier;

  log.debug(
    'There were no matching registered device DSNs of the type being removed. This is most likely because you have skipped accessory pairing or skipped oobe. Otherwise, it is an error.',
  );
  return '';
}

const clear = addOrChangeMetrics.successRateFunctionAsync(
  'AddOrChangeStoredAccessory',
  false,
)(async (name: DeviceName, onSlow: () => void) => {
  sendAppDomainLogEvent('settings_add_or_change_device');
  const namespace = mapDeviceNameToDeviceNamespace(name);
  const device = { namespace, identifier: await findIdentifier(namespace) };
  await oobeResetAndDeregisterDevice(getTwoWordDeviceNameSubstitution(name), device, onSlow);
});

/**
 * Removes the device of this type, and returns whether a new one can be set up. It never rejects.
 * After `onSlow` the person doesn't have to wait, but the removal continues.
 */
export async function clearStoredAccessoryIfOneExistsAndReportSuccess(
  name: DeviceName,
  onSlow: () => void,
): Promise<boolean> {
  const [clearing, skipped] = await Promise.allSettled([
    clear(name, onSlow),
    hasUserSkippedStoredAccessoryPairing(),
  ]);
  const isCleared = clearing.status === 'fulfilled';
  addOrChangeMetrics.recordCounter(
    'AddOrChangeStoredAccessory',
    'DeregistrationSuccess',
    Number(isCleared),
  );

  // This is only for bands, as other devices' pairing can't be skipped.
  if (name !== OrvelDevice3 && skipped.status === 'fulfilled' && skipped.value) {
    log.warn('User had skipped stored accessory pairing, so there was no device to reset.');
    return true;
  }
  if (!isCleared) log.error(`Error in removing previous device: ${describeError(clearing.reason)}`);
  return isCleared;
}
