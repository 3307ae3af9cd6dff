import { onAppStateChange, type DeviceIdentifier } from '#native';
import { Authentication } from '#platform/authentication';
import { describeError, Log } from '#platform/utilities';

import { emitDeviceAddedEvent, emitDeviceRemovedEvent } from '../bus/deviceChangeEvents';
import { deviceInformationStore } from './deviceInformationStore';
import { getPairedDevices } from './getPairedDevices';
import { stringifyDeviceIdentifier } from './stringifyDeviceIdentifier';

/**
 * The devices that the application knows. The phone's own list may be newer, as anybody can reload
 * it.
 */
let known: readonly DeviceIdentifier[] = [];

export function noteDevices(devices: readonly DeviceIdentifier[]): void {
  known = devices;
}

function findMissing(devices: readonly DeviceIdentifier[], among: readonly DeviceIdentifier[]) {
  const present = new Set(among.map(stringifyDeviceIdentifier));
  return devices.filter((device) => !present.has(stringifyDeviceIdentifier(device)));
}

/**
 * Checks whether another phone has added or removed devices, and reports that like a change on this
 * phone. If the account can't be asked, nothing changes.
 */
export async function reloadDevices(): Promise<void> {
  try {
    if (!(await Authentication.isLoggedIn())) return;
    await deviceInformationStore.refreshAndGetDevices();
    const devices = await getPairedDevices();
    const removed = findMissing(known, devices);
    const added = findMissing(devices, known);
    noteDevices(devices);
    removed.forEach((device) => emitDeviceRemovedEvent(device.namespace, device.identifier));
    added.forEach((device) => emitDeviceAddedEvent(device.namespace, device.identifier));
  } catch (error) {
    Log.warn('Devices', `The devices stay as they are: ${describeError(error)}`);
  }
}

/**
 * Reloads the devices when the person returns to the application, but not after a mere dialog of
 * the phone.
 */
export function reloadDevicesOnReturn(): () => void {
  let wasAway = false;
  return onAppStateChange((state) => {
    if (state === 'background') wasAway = true;
    if (state !== 'active' || !wasAway) return;
    wasAway = false;
    void reloadDevices();
  });
}
