import { getStoredAccessory, getStoredAccessoryDeviceInformation } from '#connectivity/accessory';
import {
  deviceInformationStore,
  mapDeviceType,
  OrvelDevice3,
  OrvelDevice3Type,
  type DeviceName,
} from '#connectivity/devices';
import { hasUserCompletedOobe } from '#connectivity/onboarding-status';
import { getChosenDeviceName } from '#onboarding/progress';

/** The phone holds one band, of whichever model. One that another phone holds is in nobody's way. */
async function findBand(): Promise<DeviceName | undefined> {
  if (!(await getStoredAccessory())) return undefined;
  return mapDeviceType((await getStoredAccessoryDeviceInformation())?.deviceType);
}

/** Whether the account has one. The service is asked, since a new phone knows of none yet. */
export async function hasBedsideDevice(): Promise<boolean> {
  const devices = await deviceInformationStore
    .refreshAndGetDevices()
    .catch(() => deviceInformationStore.getDevices());
  return devices.some(({ namespace }) => namespace === OrvelDevice3Type);
}

/** Who signs in anew goes on with theirs. Only who is past onboarding comes for another one. */
async function findBedsideDevice(): Promise<DeviceName | undefined> {
  const isInTheWay = (await hasUserCompletedOobe()) && (await hasBedsideDevice());
  return isInTheWay ? OrvelDevice3 : undefined;
}

/** The device that has to go before the chosen one can be set up. */
export async function findDeviceToReplace(chosen: DeviceName): Promise<DeviceName | undefined> {
  const present = await (chosen === OrvelDevice3 ? findBedsideDevice() : findBand());
  // A run begins without a choice. So one that was made before means: this run has paired it.
  const isBeingSetUp = present === chosen && (await getChosenDeviceName()) === chosen;
  return isBeingSetUp ? undefined : present;
}
