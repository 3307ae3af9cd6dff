import {
  getStoredAccessory,
  getStoredAccessoryDeviceInformation,
  hasUserSkippedStoredAccessoryPairing,
  mapDeviceType,
  type OrvelDeviceName,
} from '#connectivity/accessory';

async function isStored(model: OrvelDeviceName): Promise<boolean> {
  if (!(await getStoredAccessory())) return false;
  // A band reports its type a moment after it was stored. Until then, the chosen type counts.
  const deviceType = (await getStoredAccessoryDeviceInformation())?.deviceType;
  return !deviceType || mapDeviceType(deviceType) === model;
}

/** How far the pairing of a band of this model has come. */
export async function findBandStanding(
  model: OrvelDeviceName,
): Promise<'paired' | 'skipped' | 'unpaired'> {
  if (await isStored(model)) return 'paired';
  return (await hasUserSkippedStoredAccessoryPairing()) ? 'skipped' : 'unpaired';
}
