import { useStoreSelector } from '#core/store';
import { SETTING_NAMES, type SettingName } from '#settings/stored';

/** The phone's own notifications. It can tell only of a band that is paired with it. */
export function useOfferedNotifications(): readonly SettingName[] {
  const hasBand = useStoreSelector(
    ({ common }) => common?.accessory.deviceInformation?.serialNumber !== undefined,
  );
  return hasBand ? SETTING_NAMES : ['featureDiscoveryNotificationEnabled'];
}
