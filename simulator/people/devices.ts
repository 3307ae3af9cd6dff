import type { DeviceDetails, DeviceIdentifier } from '#native';
import { simulatedState } from '#simulator/state';

export interface AccountDevice extends DeviceIdentifier, DeviceDetails {
  accountId: string;
}

const devices = simulatedState<AccountDevice[]>('people.devices', () => []);

/** The bands and other devices that are registered to the account, in the order they came. */
export function devicesOf(accountId: string): AccountDevice[] {
  return devices.get().filter((device) => device.accountId === accountId);
}

/** A device is on one account's list at most: this replaces what was known of it. */
export function registerDevice(device: Omit<AccountDevice, 'deviceAccountId'>): AccountDevice {
  const registered = { ...device, deviceAccountId: `device.${device.identifier}` };
  deregisterDevice(device.identifier);
  devices.update((all) => [...all, registered]);
  return registered;
}

export function deregisterDevice(serialNumber: string): void {
  devices.update((all) => all.filter(({ identifier }) => identifier !== serialNumber));
}
