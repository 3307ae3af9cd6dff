import type { DeviceSettingsFailures } from '#bedside/alarms';
import { alarmLocalization } from '#bedside/strings';
import { FailureBanner } from '#ui/banners';

const { getString } = alarmLocalization;

const PARTS = [
  ['alarmVolume', 'alarm_setting_error_volume_retrieval'],
  ['smartAlarmToggle', 'alarm_setting_error_smart_alarm_retrieval'],
  ['wakeLightConfiguration', 'alarm_setting_error_wake_up_light_retrieval'],
] as const;

/** Whether none of the defaults could be read. */
export const isAllUnread = (unread: DeviceSettingsFailures): boolean =>
  PARTS.every(([part]) => unread[part]);

interface UnreadBannerProps {
  unread: DeviceSettingsFailures;
  onTryAgain: () => void;
}

/** Tells that some defaults couldn't be read. */
export function UnreadBanner({ unread, onTryAgain }: UnreadBannerProps) {
  const [first, ...others] = PARTS.filter(([part]) => unread[part]);
  if (!first) return null;

  return (
    <FailureBanner
      bannerID="default-settings-unread"
      text={getString(others.length > 0 ? 'alarm_setting_get_error' : first[1])}
      onTryAgain={onTryAgain}
    />
  );
}
