import type { BehaviorSubject } from 'rxjs';

import { Connectivity, permissionsGrantedForBluetooth } from '#connectivity/accessory';
import type { LastSyncErrorStringId, SyncErrorStringId } from '#connectivity/sync-state';
import { isKnownToBeOffline } from '#platform/utilities';

import { isSessionUnhealthy } from './performSessionHealthCheck';

/** The reason why the phone can't reach any band, if there is one. */
export async function findBluetoothError(): Promise<SyncErrorStringId | undefined> {
  if (!(await Connectivity.isBluetoothEnabled())) return 'BLUETOOTH_DISABLED';
  return (await permissionsGrantedForBluetooth()) ? undefined : 'BLUETOOTH_PERMISSIONS_DENIED';
}

/** Publishes why a sync would fail after the band has disconnected. It shows no toast. */
export async function determineNextSyncErrorAssumingDisconnectedAccessory(
  lastError: BehaviorSubject<LastSyncErrorStringId>,
): Promise<void> {
  if (await isSessionUnhealthy()) lastError.next(lastError.getValue());
  else if (await isKnownToBeOffline()) lastError.next('NO_INTERNET');
  else lastError.next((await findBluetoothError()) ?? 'NO_ACCESSORY_CONNECTED');
}
