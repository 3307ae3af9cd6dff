import type { DeviceInformation } from '#connectivity/accessory';
import type { StoredAccessoryStatus } from '#core/store';

export type LiveHeartRateState = 'Loading' | 'Connected' | 'Error';

/** Whether the band can measure the heart rate now, or why not. */
export function resolveLiveHeartRateState(
  accessoryStatus: StoredAccessoryStatus,
  devicePresence: DeviceInformation['devicePresence'] | undefined,
): LiveHeartRateState {
  const isKnown = devicePresence !== undefined && devicePresence !== 'UNKNOWN';
  if (accessoryStatus === 'Disconnected') return 'Error';
  if (accessoryStatus === 'Undefined' || !isKnown) return 'Loading';
  return devicePresence === 'ACTIVE' ? 'Connected' : 'Error';
}
