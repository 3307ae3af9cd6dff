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

/** The phone holds one band, of whichever model. One that another phone holds is in nobody's way. */
async function findBand(): Promise<DeviceName | undefined> {
  if (!(await getStoredAccessory())) return undefined;
  return mapDeviceType((await getStoredAccessoryDeviceInformation())?.deviceType);
}

/** The service is asked, since a new phone knows of none yet. */
async function findBedsideDevice(): Promise<DeviceName | undefined> {
  // One whose set-up was stopped is in the account already, and that set-up goes on.
  if ((await setUpProgress.read())?.device) return undefined;
  const devices = await executeWithTimeout(
    deviceInformationStore.refreshAndGetDevices,
    ACCOUNT_LIMIT_MS,
  ).catch(deviceInformationStore.getDevices);
  return devices.some(({ namespace }) => namespace === OrvelDevice3Type) ? OrvelDevice3 : undefined;
}

/** The device that has to go before the chosen one can be set up. */
export async function findDeviceToReplace(chosen: DeviceName): Promise<DeviceName | undefined> {
  if (chosen === OrvelDevice3) return findBedsideDevice();
  const band = await findBand();
  // A run begins without a choice. So one that was made before means: this run has paired it.
  const isBeingSetUp = band === chosen && (await getChosenDeviceName()) === chosen;
  return isBeingSetUp ? undefined : band;
}
