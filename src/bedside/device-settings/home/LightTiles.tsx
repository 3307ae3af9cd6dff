import { useMemo } from 'react';

import { Endpoint, useDeviceSettings } from '#bedside/alarms';
import { bedsideLocalization } from '#bedside/strings';
import type { DeviceIdentifier } from '#connectivity/devices';
import { navigate } from '#core/navigation';

import { SettingTile } from './SettingTile';

const { getString } = bedsideLocalization;

/** They follow the pages that they open. What is off, or couldn't be read, has no tile. */
export function LightTiles({ namespace, identifier }: DeviceIdentifier) {
  const endpoint = useMemo(() => new Endpoint(identifier, namespace), [identifier, namespace]);
  const settings = useDeviceSettings(endpoint);
  if (!settings) return null;

  const { alarmPreferences, sunsetLightConfiguration, wakeLightConfiguration, unread } = settings;
  const { duration, brightness } = sunsetLightConfiguration;
  const { alarmVolume } = alarmPreferences;
  const hasSunsetTile = !unread.sunsetLightConfiguration && duration > 0 && brightness > 0;
  const hasAlarmTile =
    !unread.wakeLightConfiguration &&
    !unread.alarmVolume &&
    wakeLightConfiguration.brightness > 0 &&
    alarmVolume > 0;

  return (
    <>
      {hasSunsetTile && (
        <SettingTile
          name={getString('settings_page_sunset_simulation_text')}
          description={getString('settings_page_sunset_simulation_description', {
            duration: String(duration),
            brightness: String(brightness),
          })}
          onPress={() =>
            navigate('SunsetLightSettingsPage', {
              endpoint,
              sunsetLightDuration: duration,
              sunsetLightBrightness: brightness,
            })
          }
        />
      )}
      {hasAlarmTile && (
        <SettingTile
          name={getString('settings_page_default_alarm_text')}
          description={getString('settings_page_default_alarm_description', {
            brightness: String(wakeLightConfiguration.brightness),
            alarmVolume: String(alarmVolume),
          })}
          onPress={() => navigate('AlarmsSettingsPage', { endpoint })}
        />
      )}
    </>
  );
}
