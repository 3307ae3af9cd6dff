import { useStoreSelector } from '#core/store';

export type PhoneSetting =
  | 'batteryLow'
  | 'batteryCharged'
  | 'featureDiscovery'
  | 'sedentaryTimeRemainingLow';

const ABOUT_BAND: PhoneSetting[] = ['batteryLow', 'batteryCharged', 'sedentaryTimeRemainingLow'];

/** The phone's own notifications. It can tell only of a band that is paired with it. */
export function useOfferedNotifications(): PhoneSetting[] {
  const hasBand = useStoreSelector(
    ({ common }) => common?.accessory.deviceInformation?.serialNumber !== undefined,
  );
  return hasBand ? ['featureDiscovery', ...ABOUT_BAND] : ['featureDiscovery'];
}
