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
 * The first values of a new alarm: the device's defaults, its tone, and the next 7:00 on its clock.
 * Before the page shows its alarms, no toast says what is missing, because the whole page may have
 * failed.
 */
export function useNewAlarm(endpoint: Endpoint, areAlarmsShown: boolean) {
  const registration = useAlarmsRegistration();
  const { settings, error, isLoading } = useFreshDeviceSettings(endpoint);
  const { defaultTone, isLoading: isToneAwaited } = useDefaultTone(endpoint);
  const zone = useDeviceTimeZone(endpoint);

  // A zone from an earlier answer still counts.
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
    // The device may have moved to another zone meanwhile, where the next 7:00 is on another day.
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
    /** Whether the defaults are still being loaded. */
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
