import {
  Connectivity,
  setBleBroadcastingEnabled,
  setBooleanState,
  setIntState,
  type Accessory,
} from '#native';
import { platformMetricRecorder } from '#platform/metrics';
import { describeError, ONE_SECOND_MS, timeout } from '#platform/utilities';

import { connectivityLog } from './logs';
import { getAccessoryStatusAndUpdateStatum } from './session/accessoryStatus';
import { removeAllStoredAccessoryData } from './stored/removeAllStoredAccessoryData';
import { getStoredAccessory, storeAccessory } from './stored/storedAccessory';

/** Runs a step whose failure doesn't affect the next ones. */
async function attempt(activity: string, step: () => Promise<unknown>): Promise<void> {
  try {
    await step();
  } catch (error) {
    connectivityLog.error(`Error while ${activity} accessory: ${describeError(error)}`);
  }
}

const QUIET_LIMIT_MS = 5 * ONE_SECOND_MS;

/**
 * Turns off the band's microphone and its heart-rate broadcast, and ends its training. All three go
 * on without a phone, and afterwards nobody could end them. A band that is away refuses at once, and
 * keeps them until it's reset or paired again.
 */
function quieten(accessory: Accessory): Promise<unknown> {
  // Not every band has all three.
  const commands = Promise.allSettled([
    setBooleanState(accessory, 'AudioCaptureIntended', false),
    setBleBroadcastingEnabled(accessory, false),
    setIntState(accessory, 'ExerciseProfile', 0, {}),
  ]);
  return timeout(commands, QUIET_LIMIT_MS);
}

/**
 * Stores a band as the only one of this phone. The store's connection status follows a moment
 * later.
 */
export async function setStoredAccessory(accessory: Accessory): Promise<void> {
  // It may have been out of reach when it was removed. This comes first, as others then tell it what
  // its new person wants.
  void attempt('quietening', () => quieten(accessory));
  await storeAccessory(accessory);
  void attempt('asking for the status of', () => getAccessoryStatusAndUpdateStatum(accessory));
}

/**
 * Disconnects the phone from a band. All steps run even if one fails, as nobody will try again for
 * a forgotten band.
 */
async function release(accessory: Accessory): Promise<void> {
  try {
    await Connectivity.removeCompanionDeviceIfSupported(accessory);
  } finally {
    void attempt('disconnecting', () => Connectivity.disconnectAccessory(accessory));
    void attempt('unlinking', () => Connectivity.unlinkAccessory(accessory));
    await attempt('unbonding', () => Connectivity.unbondAccessory(accessory));
  }
}

/** Forgets the band and disconnects from it. This needs neither the band nor the network. */
export async function unpairStoredAccessory(): Promise<void> {
  const accessory = await getStoredAccessory();
  if (accessory) await attempt('quietening', () => quieten(accessory));
  try {
    await removeAllStoredAccessoryData(accessory);
  } finally {
    if (accessory) await release(accessory);
  }
}

/** Takes the stored band off the account, if there is one. This needs the network. */
export const deregisterDevice = platformMetricRecorder.decorateAsync('RivuzeAccessoryDeregister')(
  async () => {
    const accessory = await getStoredAccessory();
    if (accessory) await Connectivity.deregisterDevice(accessory);
  },
);
