import { useMemo } from 'react';

import { Endpoint, useDeviceSettings } from '#bedside/alarms';
import { bedsideLocalization } from '#bedside/strings';
import { navigate } from '#core/navigation';

import type { BedsideDevice } from './loadDevice';
import { SettingTile } from './SettingTile';

const { getString } = bedsideLocalization;

interface LightTilesProps {
  device: BedsideDevice;
  /** Whether unknown values are still being loaded. */
  isLoading: boolean;
}

/**
 * Tiles for the lights' settings. They show the same values as the pages that they open. A light
 * that is off, or whose settings couldn't be read, has no tile.
 */
export function LightTiles({ device, isLoading }: LightTilesProps) {
  const { namespace, identifier } = device;
  const endpoint = useMemo(() => new Endpoint(identifier, namespace), [identifier, namespace]);
  const settings = useDeviceSettings(endpoint);

  const { sunsetLightConfiguration, wakeLightConfiguration, alarmPreferences, unread } =
    settings ?? {};
  const sunset = unread?.sunsetLightConfiguration ? undefined : sunsetLightConfiguration;
  const wakeLight = unread?.wakeLightConfiguration ? undefined : wakeLightConfiguration;
  const alarmVolume = unread?.alarmVolume ? undefined : alarmPreferences?.alarmVolume;

  /** A tile keeps its place while its values are being loaded. */
  const hasTile = (...values: (number | undefined)[]) =>
    values.every((value) => (value === undefined ? isLoading : value > 0));

  return (
    <>
      {hasTile(sunset?.duration, sunset?.brightness) && (
        <SettingTile
          name={getString('settings_page_sunset_simulation_text')}
          description={
            sunset &&
            getString('settings_page_sunset_simulation_description', {
              duration: String(sunset.duration),
              brightness: String(sunset.brightness),
            })
          }
          isLoading={isLoading}
          onPress={() =>
            sunset &&
            navigate('SunsetLightSettingsPage', {
              endpoint,
              sunsetLightDuration: sunset.duration,
              sunsetLightBrightness: sunset.brightness,
            })
          }
        />
      )}
      {hasTile(wakeLight?.brightness, alarmVolume) && (
        <SettingTile
          name={getString('settings_page_default_alarm_text')}
          description={
            wakeLight && alarmVolume !== undefined
              ? getString('settings_page_default_alarm_description', {
                  brightness: String(wakeLight.brightness),
                  alarmVolume: String(alarmVolume),
                })
              : undefined
          }
          isLoading={isLoading}
          onPress={() => navigate('AlarmsSettingsPage', { endpoint })}
        />
      )}
    </>
  );
}
