import { setUpProgress } from '#bedside/device';
import { getStoredAccessory, getStoredAccessoryDeviceInformation } from '#connectivity/accessory';
import {
  deviceInformationStore,
  mapDeviceType,
  OrvelDevice3,
  OrvelDevice3Type,
  type DeviceName,
} from '#connectivity/devices';
import { getChosenDeviceName } from '#onboarding/progress';
import { executeWithTimeout } from '#platform/utilities';

const ACCOUNT_LIMIT_MS = 5_000;

/** The band on this phone, which can only have one. Bands on other phones don't matter. */
async function findBand(): Promise<DeviceName | undefined> {
  if (!(await getStoredAccessory())) return undefined;
  return mapDeviceType((await getStoredAccessoryDeviceInformation())?.deviceType);
}

/** The account's bedside device. The service is asked, as a new phone doesn't know it yet. */
async function findBedsideDevice(): Promise<DeviceName | undefined> {
  // If a set-up was interrupted, its device is already on the account, and the set-up continues.
  if ((await setUpProgress.read())?.device) return undefined;
  const devices = await executeWithTimeout(
    deviceInformationStore.refreshAndGetDevices,
    ACCOUNT_LIMIT_MS,
  ).catch(deviceInformationStore.getDevices);
  return devices.some(({ namespace }) => namespace === OrvelDevice3Type) ? OrvelDevice3 : undefined;
}

/** The device that has to be removed before the chosen one can be set up. */
export async function findDeviceToReplace(chosen: DeviceName): Promise<DeviceName | undefined> {
  if (chosen === OrvelDevice3) return findBedsideDevice();
  const band = await findBand();
  // Each run starts without a choice. If the choice is this band, this run has already paired it.
  const isBeingSetUp = band === chosen && (await getChosenDeviceName()) === chosen;
  return isBeingSetUp ? undefined : band;
}
