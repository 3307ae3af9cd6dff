import type { DeviceSettingsFailures } from '#bedside/alarms';
import { alarmLocalization } from '#bedside/strings';
import { useNetworkStatus } from '#platform/utilities';
import { RivuzeBanner } from '#ui/banners';
import { commonStrings } from '#ui/strings';

const { getString } = alarmLocalization;

const PARTS = [
  ['alarmVolume', 'alarm_setting_error_volume_retrieval'],
  ['smartAlarmToggle', 'alarm_setting_error_smart_alarm_retrieval'],
  ['wakeLightConfiguration', 'alarm_setting_error_wake_up_light_retrieval'],
] as const;

/** No default could be read. */
export const isAllUnread = (unread: DeviceSettingsFailures): boolean =>
  PARTS.every(([part]) => unread[part]);

interface UnreadBannerProps {
  unread: DeviceSettingsFailures;
  onTryAgain: () => void;
}

/** Some defaults couldn't be read. */
export function UnreadBanner({ unread, onTryAgain }: UnreadBannerProps) {
  const isOffline = useNetworkStatus()?.isInternetReachable === false;
  const [first, ...others] = PARTS.filter(([part]) => unread[part]);
  if (!first) return null;

  return (
    <RivuzeBanner
      bannerID="default-settings-unread"
      bodyText={
        isOffline
          ? commonStrings.getString('no_internet_connection')
          : getString(others.length > 0 ? 'alarm_setting_get_error' : first[1])
      }
      actionText1={commonStrings.getString('try_again')}
      onBannerPress={onTryAgain}
    />
  );
}
