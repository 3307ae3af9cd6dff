import { useCallback } from 'react';

import { DeviceCapabilityStore } from '#connectivity/devices';
import { useStoreSelector } from '#core/store';
import { useAsyncLoader } from '#platform/loading';

export type PhoneSetting =
  | 'batteryLow'
  | 'batteryCharged'
  | 'featureDiscovery'
  | 'sedentaryTimeRemainingLow';

/** The phone's own notifications that are of use with the devices that the person has now. */
export function useOfferedNotifications(): PhoneSetting[] {
  const band = useStoreSelector(({ common }) => common?.accessory.deviceInformation?.serialNumber);
  const find = useCallback(
    async () =>
      band !== undefined ||
      (await DeviceCapabilityStore.getDevicesWithCapability('BatteryLevel')).length > 0,
    [band],
  );
  const { value: hasBattery } = useAsyncLoader(find, band !== undefined);

  const offered: PhoneSetting[] = ['featureDiscovery'];
  if (hasBattery) offered.push('batteryLow', 'batteryCharged');
  // Only a band knows how long its wearer has sat still.
  if (band !== undefined) offered.push('sedentaryTimeRemainingLow');
  return offered;
}
