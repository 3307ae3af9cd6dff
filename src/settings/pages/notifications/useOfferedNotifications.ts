import { useEffect, useState } from 'react';

import { DeviceCapabilityStore } from '#connectivity/devices';
import { useStoreSelector } from '#core/store';
import { describeError } from '#platform/utilities';

import { log } from './log';

export type PhoneSetting =
  | 'batteryLow'
  | 'batteryCharged'
  | 'featureDiscovery'
  | 'sedentaryTimeRemainingLow';

async function getCanShowBatteryNotificationSettings(): Promise<boolean> {
  try {
    return (await DeviceCapabilityStore.getDevicesWithCapability('BatteryLevel')).length > 0;
  } catch (error) {
    log.warn(`Whether a device has a battery is unknown: ${describeError(error)}`);
    return false;
  }
}

/** The phone's own notifications that are of use with the devices that the person has now. */
export function useOfferedNotifications(): PhoneSetting[] {
  const band = useStoreSelector(({ common }) => common?.accessory.deviceInformation?.serialNumber);
  const [hasBattery, setHasBattery] = useState(band !== undefined);

  useEffect(() => {
    let isLatest = true;
    void getCanShowBatteryNotificationSettings().then((has) => isLatest && setHasBattery(has));
    return () => {
      isLatest = false;
    };
  }, [band]);

  const offered: PhoneSetting[] = ['featureDiscovery'];
  if (hasBattery) offered.push('batteryLow', 'batteryCharged');
  // Only a band knows how long its wearer has sat still.
  if (band !== undefined) offered.push('sedentaryTimeRemainingLow');
  return offered;
}
