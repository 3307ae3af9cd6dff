import { Connectivity, type Accessory } from '#native';
import { platformMetricRecorder } from '#platform/metrics';
import { describeError } from '#platform/utilities';

import { connectivityLog } from './logs';
import { getAccessoryStatusAndUpdateStatum } from './session/accessoryStatus';
import { removeAllStoredAccessoryData } from './stored/removeAllStoredAccessoryData';
import { getStoredAccessory, storeAccessory } from './stored/storedAccessory';

/** For a step whose failure changes nothing of what follows. */
async function attempt(activity: string, step: () => Promise<unknown>): Promise<void> {
  try {
    await step();
  } catch (error) {
    connectivityLog.error(`Error while ${activity} accessory: ${describeError(error)}`);
  }
}

/** Makes this the phone's one band. The store's connection status follows a moment later. */
export async function setStoredAccessory(accessory: Accessory): Promise<void> {
  await storeAccessory(accessory);
  void attempt('asking for the status of', () => getAccessoryStatusAndUpdateStatum(accessory));
}

/** Every step is taken, whichever fails: nobody comes back for a band that is forgotten. */
async function release(accessory: Accessory): Promise<void> {
  try {
    await Connectivity.removeCompanionDeviceIfSupported(accessory);
  } finally {
    void attempt('disconnecting', () => Connectivity.disconnectAccessory(accessory));
    void attempt('unlinking', () => Connectivity.unlinkAccessory(accessory));
    await attempt('unbonding', () => Connectivity.unbondAccessory(accessory));
  }
}

/** Forgets the band and lets go of it. That needs neither the band nor the network. */
export async function unpairStoredAccessory(): Promise<void> {
  const accessory = await getStoredAccessory();
  try {
    await removeAllStoredAccessoryData(accessory);
  } finally {
    if (accessory) await release(accessory);
  }
}

/** Takes the stored band, if there is one, off the account. That needs the network. */
export const deregisterDevice = platformMetricRecorder.decorateAsync('RivuzeAccessoryDeregister')(
  async () => {
    const accessory = await getStoredAccessory();
    if (accessory) await Connectivity.deregisterDevice(accessory);
  },
);
