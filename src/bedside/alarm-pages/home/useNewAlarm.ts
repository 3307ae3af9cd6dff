import { useEffect, useEffectEvent } from 'react';

import { showAlarmSettingsErrorToast } from '#bedside/alarm-form';
import {
  defaultAlarmsSettingsConfiguration,
  getCurrentDateTime,
  getNextSuchTime,
  operationsOf,
  toToneAsset,
  toTrigger,
  useAlarmsRegistration,
  useDefaultTone,
  useDeviceTimeZone,
  useFreshDeviceSettings,
  type Endpoint,
} from '#bedside/alarms';
import type { AlarmConfiguration, ExtensionEnablement } from '#bedside/contract';
import { onAppStateChange } from '#native';
import { isAppActive, onInternetReachable } from '#platform/utilities';

const WAKE_UP_TIME = { hour: 7, minute: 0, second: 0, millisecond: 0 };

const toEnablement = (isOn: boolean): ExtensionEnablement => (isOn ? 'ENABLED' : 'DISABLED');

/**
 * What an alarm of this device begins with: its defaults, its tone, and the next 7:00 on its clock.
 * Before the page shows its alarms no toast says what is missing: the page may have failed as a whole.
 */
export function useNewAlarm(endpoint: Endpoint, areAlarmsShown: boolean) {
  const registration = useAlarmsRegistration();
  const { settings, error, isLoading } = useFreshDeviceSettings(endpoint);
  const { defaultTone, isLoading: isToneAwaited } = useDefaultTone(endpoint);
  const zone = useDeviceTimeZone(endpoint);

  // One that was known last still holds.
  const isZoneUnread = error !== undefined && settings?.unread.timeZoneId;
  const tellOfZone = useEffectEvent(() => showAlarmSettingsErrorToast('get', error));
  const isToTell = isZoneUnread && areAlarmsShown;
  useEffect(() => {
    if (isToTell) tellOfZone();
  }, [isToTell]);

  const refresh = useEffectEvent(
    () => void operationsOf(registration).refreshDeviceSettings(endpoint),
  );
  useEffect(() => {
    // The device may have moved to another zone meanwhile, where the next 7:00 is another day's.
    const removers = [
      onInternetReachable(() => refresh()),
      onAppStateChange(() => {
        if (isAppActive()) refresh();
      }),
    ];
    return () => removers.forEach((remove) => remove());
  }, []);

  const { smartAlarmToggle, wakeLightToggle } =
    settings?.alarmPreferences ?? defaultAlarmsSettingsConfiguration;

  return {
    defaultTone,
    /** Until the defaults are known, or can't be had. */
    isLoading: isLoading || isToneAwaited,
    configuration: {
      assets: [toToneAsset(undefined, defaultTone)],
      extensions: [
        { name: 'SLEEP_TRACKING', enablement: toEnablement(smartAlarmToggle) },
        { name: 'WAKE_UP_LIGHTS', enablement: toEnablement(wakeLightToggle) },
      ],
      trigger: toTrigger({
        dateTime: getNextSuchTime(getCurrentDateTime(zone).set(WAKE_UP_TIME)),
      }),
    } satisfies AlarmConfiguration,
  };
}
