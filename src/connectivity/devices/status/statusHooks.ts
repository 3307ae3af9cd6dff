import { useSessionHealth } from '#connectivity/accessory';
import { useStoreSelector } from '#core/store';
import type { DeviceIdentifier } from '#native';
import { useObservable } from '#platform/utilities';

import { connectionStatusProvider, type ConnectionStatus } from './connectionStatusProvider';

/** Whether the band is connected, and its session is known to work. */
export function useIsBandWell(): boolean {
  const status = useStoreSelector(({ common }) => common?.accessory.accessoryStatus);
  return useSessionHealth().state === 'Healthy' && status === 'Connected';
}

/** The connection status of a device on Wi-Fi. */
export function useConnectionStatus(device: DeviceIdentifier): ConnectionStatus['status'] {
  // This may run at each drawing, as the provider returns the same stream for the same device.
  return useObservable(connectionStatusProvider.getConnectionStatus(device))?.status ?? 'Unknown';
}
