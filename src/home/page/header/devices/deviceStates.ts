import { useSessionHealth } from '#connectivity/accessory';
import {
  connectionStatusProvider,
  type ConnectionStatus,
  type DeviceIdentifier,
} from '#connectivity/devices';
import {
  shouldSyncSpinnerShowing,
  useLastSyncErrorStringId,
  useSyncState,
} from '#connectivity/sync-state';
import { useStoreSelector, type StoredAccessoryStatus } from '#core/store';
import { useObservable } from '#platform/utilities';

/** Of the band and of the sync arrows, while the band is out of reach. */
export const noAccessoryOpacity = 0.56;

export function useAccessoryStatus(): StoredAccessoryStatus {
  return useStoreSelector(({ common }) => common?.accessory.accessoryStatus ?? 'Undefined');
}

/** Connected, with a session that is known to work. */
export function useIsBandWell(): boolean {
  const status = useAccessoryStatus();
  return useSessionHealth().state === 'Healthy' && status === 'Connected';
}

export const useIsSessionUnhealthy = () => useSessionHealth().state === 'Unhealthy';

export const useWasBandOutOfReach = () => useLastSyncErrorStringId() === 'NO_ACCESSORY_CONNECTED';

export const useIsSyncing = () => shouldSyncSpinnerShowing(useSyncState());

/** Of a device on Wi-Fi. */
export function useConnectionStatus(device: DeviceIdentifier): ConnectionStatus['status'] {
  // The provider answers the same stream for the same device.
  return useObservable(connectionStatusProvider.getConnectionStatus(device))?.status ?? 'Unknown';
}
