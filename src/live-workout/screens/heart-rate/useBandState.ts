import type { DeviceInformation } from '#connectivity/accessory';
import { useStoreSelector, type RootDomainState, type StoredAccessoryStatus } from '#core/store';

import { resolveLiveHeartRateState, type LiveHeartRateState } from './resolveLiveHeartRateState';

export interface BandState {
  bandState: LiveHeartRateState;
  accessoryStatus: StoredAccessoryStatus;
  /** None until the band has told of itself. */
  devicePresence?: DeviceInformation['devicePresence'];
}

export const selectAccessoryStatus = ({ common }: RootDomainState) =>
  common?.accessory.accessoryStatus ?? 'Undefined';

export const selectDevicePresence = ({ common }: RootDomainState) =>
  common?.accessory.deviceInformation?.devicePresence;

/** What the store knows of the band's connection and of its place on the wrist. */
export function useBandState(): BandState {
  const accessoryStatus = useStoreSelector(selectAccessoryStatus);
  const devicePresence = useStoreSelector(selectDevicePresence);
  const bandState = resolveLiveHeartRateState(accessoryStatus, devicePresence);

  return { bandState, accessoryStatus, devicePresence };
}
