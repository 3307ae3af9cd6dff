import { useMemo } from 'react';

import { Endpoint, useDeviceSettings } from '#bedside/alarms';
import { bedsideLocalization } from '#bedside/strings';
import { navigate } from '#core/navigation';

import type { BedsideDevice } from './loadDevice';
import { SettingTile } from './SettingTile';

const { getString } = bedsideLocalization;

interface LightTilesProps {
  device: BedsideDevice;
  /** What isn't known may still come. */
  isLoading: boolean;
}

/** They follow the pages that they open. */
export function LightTiles({ device, isLoading }: LightTilesProps) {
  const { namespace, identifier } = device;
  const endpoint = useMemo(() => new Endpoint(identifier, namespace), [identifier, namespace]);
  const settings = useDeviceSettings(endpoint);

  function describeSunset() {
    if (!settings || settings.unread.sunsetLightConfiguration) return undefined;
    const { duration, brightness } = settings.sunsetLightConfiguration;
    return getString('settings_page_sunset_simulation_description', {
      duration: String(duration),
      brightness: String(brightness),
    });
  }

  function describeAlarms() {
    if (!settings || settings.unread.wakeLightConfiguration || settings.unread.alarmVolume) {
      return undefined;
    }
    return getString('settings_page_default_alarm_description', {
      brightness: String(settings.wakeLightConfiguration.brightness),
      alarmVolume: String(settings.alarmPreferences.alarmVolume),
    });
  }

  function openSunset() {
    if (!settings) return;
    const { duration, brightness } = settings.sunsetLightConfiguration;
    navigate('SunsetLightSettingsPage', {
      endpoint,
      sunsetLightDuration: duration,
      sunsetLightBrightness: brightness,
    });
  }

  return (
    <>
      <SettingTile
        name={getString('settings_page_sunset_simulation_text')}
        description={describeSunset()}
        isLoading={isLoading}
        onPress={openSunset}
      />
      <SettingTile
        name={getString('settings_page_default_alarm_text')}
        description={describeAlarms()}
        isLoading={isLoading}
        onPress={() => navigate('AlarmsSettingsPage', { endpoint })}
      />
    </>
  );
}
