import type { DeviceInformation } from '#connectivity/accessory';
import { useStoreSelector, type RootDomainState, type StoredAccessoryStatus } from '#core/store';

import { resolveLiveHeartRateState, type LiveHeartRateState } from './resolveLiveHeartRateState';

export interface BandState {
  bandState: LiveHeartRateState;
  accessoryStatus: StoredAccessoryStatus;
  /** Whether the band is worn. Undefined until it has told about itself. */
  devicePresence?: DeviceInformation['devicePresence'];
}

export const selectAccessoryStatus = ({ common }: RootDomainState) =>
  common?.accessory.accessoryStatus ?? 'Undefined';

export const selectDevicePresence = ({ common }: RootDomainState) =>
  common?.accessory.deviceInformation?.devicePresence;

/** What the store knows about the band's connection, and whether it's worn. */
export function useBandState(): BandState {
  const accessoryStatus = useStoreSelector(selectAccessoryStatus);
  const devicePresence = useStoreSelector(selectDevicePresence);
  const bandState = resolveLiveHeartRateState(accessoryStatus, devicePresence);

  return { bandState, accessoryStatus, devicePresence };
}
