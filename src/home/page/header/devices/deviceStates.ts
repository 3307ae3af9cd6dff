import { useSessionHealth } from '#connectivity/accessory';
import { useLastSyncErrorStringId } from '#connectivity/sync-state';
import { useStoreSelector, type StoredAccessoryStatus } from '#core/store';

export { useConnectionStatus, useIsBandWell } from '#connectivity/devices';
export { useIsSyncing } from '#connectivity/sync-state';

/** The opacity of the band and of the sync arrows while the band is out of reach. */
export const noAccessoryOpacity = 0.56;

export function useAccessoryStatus(): StoredAccessoryStatus {
  return useStoreSelector(({ common }) => common?.accessory.accessoryStatus ?? 'Undefined');
}

export const useIsSessionUnhealthy = () => useSessionHealth().state === 'Unhealthy';

export const useWasBandOutOfReach = () => useLastSyncErrorStringId() === 'NO_ACCESSORY_CONNECTED';

/** How the band's picture looks. Undefined while the phone doesn't know its state. */
export function useBandLook(): 'connected' | 'out-of-reach' | 'disconnected' | undefined {
  const status = useAccessoryStatus();
  const wasOutOfReach = useWasBandOutOfReach();

  if (useIsSessionUnhealthy()) return 'disconnected';
  if (status === 'Connected') return 'connected';
  if (status === 'Disconnected') return wasOutOfReach ? 'out-of-reach' : 'disconnected';
  return undefined;
}
