import { useStoreSelector } from '#core/store';
import { SETTING_NAMES, type SettingName } from '#settings/stored';

/** The phone's own notifications. Those about the band only show if one is paired. */
export function useOfferedNotifications(): readonly SettingName[] {
  const hasBand = useStoreSelector(
    ({ common }) => common?.accessory.deviceInformation?.serialNumber !== undefined,
  );
  return hasBand ? SETTING_NAMES : ['featureDiscoveryNotificationEnabled'];
}
