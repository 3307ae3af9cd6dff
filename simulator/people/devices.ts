import type { DeviceDetails, DeviceIdentifier } from '#native';
import { simulatedState } from '#simulator/state';

export interface AccountDevice extends DeviceIdentifier, DeviceDetails {
  accountId: string;
  /** None for one that has always been there. */
  joinedAt?: number;
}

const devices = simulatedState<AccountDevice[]>('people.devices', () => []);

/** None if the device has left the list. */
type RegistrationListener = (serialNumber: string, device?: AccountDevice) => void;

const listeners = new Set<RegistrationListener>();

/** For what a device keeps only as long as it is registered. */
export function onRegistration(listener: RegistrationListener): void {
  listeners.add(listener);
}

/** The bands and other devices that are registered to the account, in the order they came. */
export function devicesOf(accountId: string): AccountDevice[] {
  return devices.get().filter((device) => device.accountId === accountId);
}

/** A device is on one account's list at most: this replaces what was known of it. */
export function registerDevice(device: Omit<AccountDevice, 'deviceAccountId'>): AccountDevice {
  const registered = { ...device, deviceAccountId: `device.${device.identifier}` };
  deregisterDevice(device.identifier);
  devices.update((all) => [...all, registered]);
  for (const listener of listeners) listener(device.identifier, registered);
  return registered;
}

export function deregisterDevice(serialNumber: string): void {
  const others = devices.get().filter(({ identifier }) => identifier !== serialNumber);
  if (others.length === devices.get().length) return;
  devices.set(others);
  for (const listener of listeners) listener(serialNumber);
}

export function findRegistered(serialNumber: string): AccountDevice | undefined {
  return devices.get().find(({ identifier }) => identifier === serialNumber);
}
