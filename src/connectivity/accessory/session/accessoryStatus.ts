import {
  commonAccessorySetStatus,
  dispatch,
  getState,
  type StoredAccessoryStatus,
} from '#core/store';
import { Connectivity, type Accessory } from '#native';

import { connectivityLog } from '../logs';
import { getStoredAccessory, isStoredAccessory } from '../stored/storedAccessory';
import { sessionStatusToHealth, type SessionHealth } from './SessionHealth';

export function setStoredAccessoryStatus(status: StoredAccessoryStatus): void {
  dispatch(commonAccessorySetStatus(status));
}

function isInTrouble({ state }: SessionHealth): boolean {
  return state === 'Unhealthy' || state === 'AttentionRequired';
}

/**
 * Finds the status of a band. If its session is in trouble, it counts as disconnected, whatever its
 * link says.
 */
async function askForStatus(
  accessory: Accessory | null | undefined,
  knownSessionStatus?: string | null,
): Promise<StoredAccessoryStatus> {
  if (!accessory) {
    const isKnownToFail =
      knownSessionStatus && isInTrouble(sessionStatusToHealth(knownSessionStatus));
    return isKnownToFail ? 'Disconnected' : 'Undefined';
  }

  const [status, sessionStatus] = await Promise.all([
    Connectivity.getAccessoryStatus(accessory),
    knownSessionStatus ?? Connectivity.getAccessorySessionStatus(accessory),
  ]);
  const health = sessionStatusToHealth(sessionStatus);
  connectivityLog.info(`Accessory connection status: ${status}, health: ${health.state}`);
  return isInTrouble(health) ? 'Disconnected' : status;
}

/**
 * Asks the phone how the band is connected, and updates the store. If the band was removed or
 * replaced meanwhile, it returns the store's own status.
 */
export async function getAccessoryStatusAndUpdateStatum(
  accessory: Accessory | null | undefined,
  sessionStatus?: string | null,
): Promise<StoredAccessoryStatus> {
  const status = await askForStatus(accessory, sessionStatus);
  if (accessory && !(await isStoredAccessory(accessory, 'AccessoryStatus'))) {
    return getState().common?.accessory.accessoryStatus ?? 'Undefined';
  }
  setStoredAccessoryStatus(status);
  return status;
}

/** The paired band if it can be reached now, or else null. */
export async function getConnectedAccessory(): Promise<Accessory | null> {
  const accessory = await getStoredAccessory();
  return (await askForStatus(accessory)) === 'Connected' ? accessory : null;
}
