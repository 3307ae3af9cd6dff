import type { DeviceDetails, DeviceIdentifier } from '#native';
import { simulatedState } from '#simulator/state';

export interface AccountDevice extends DeviceIdentifier, DeviceDetails {
  accountId: string;
  /** When the device joined the account. Undefined if it was always there. */
  joinedAt?: number;
}

const devices = simulatedState<AccountDevice[]>('people.devices', () => []);

/** Hears of a change to a device. Without details, the device has left the list. */
type RegistrationListener = (serialNumber: string, device?: AccountDevice) => void;

const listeners = new Set<RegistrationListener>();

/** Lets modules delete a device's data when it leaves its account. */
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
