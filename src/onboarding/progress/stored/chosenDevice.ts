import { BehaviorSubject } from 'rxjs';

import { OrvelDevice3, OrvelDeviceName, type DeviceName } from '#connectivity/devices';
import { useBehaviorSubject } from '#platform/utilities';

import { storedKey } from './storedKey';

export type ChosenDeviceName = Exclude<DeviceName, 'unknown'>;

const stored = storedKey('OOBEChosenDeviceName');
const selectedDeviceName = new BehaviorSubject<OrvelDeviceName | undefined>(undefined);

/**
 * The device that is being set up, or null before one was chosen. An unknown name counts as the band
 * without a screen.
 */
export async function getChosenDeviceName(): Promise<ChosenDeviceName | null> {
  const name = await stored.read();
  return name === null || name === OrvelDeviceName.qzv || name === OrvelDevice3 ? name : 'rossel';
}

/** Stores the chosen device. The selected device name changes at once. */
export function setChosenDeviceName(name: DeviceName): Promise<void> {
  setSelectedDeviceName(name);
  return stored.write(name);
}

export function removeChosenDeviceName(): Promise<void> {
  setSelectedDeviceName(null);
  return stored.remove();
}

/** Sets the band in the pictures of pairing and its help. The bedside device doesn't count. */
export function setSelectedDeviceName(name?: DeviceName | null): void {
  selectedDeviceName.next(name === OrvelDevice3 ? undefined : (name ?? undefined));
}

export function useSelectedDeviceName(): OrvelDeviceName | undefined {
  return useBehaviorSubject(selectedDeviceName)[0];
}
