import { commonSetAccessory, dispatch, getState } from '#core/store';
import type { Accessory } from '#native';

import { getStoredAccessory } from './storedAccessory';
import {
  getStoredAccessoryDeviceInformation,
  getStoredAccessoryFirmwareInformation,
} from './storedInformation';

/** Puts the stored band and its information into a new store, and returns the band. */
export async function restoreStoredAccessory(): Promise<Accessory | null> {
  const accessory = await getStoredAccessory();
  if (!accessory) return null;

  if (!getState().common?.accessory.accessory) dispatch(commonSetAccessory(accessory));
  await Promise.all([
    getStoredAccessoryDeviceInformation(),
    getStoredAccessoryFirmwareInformation(),
  ]);
  return accessory;
}
