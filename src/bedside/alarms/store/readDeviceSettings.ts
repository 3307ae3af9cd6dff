import {
  defaultDeviceSettings,
  type DeviceSettings,
  type DeviceSettingsPart,
} from '#bedside/alarm-state';
import { ExtensionEnablement } from '#bedside/contract';

import type { Endpoint } from '../model/Endpoint';
import type { AlarmServices } from '../services/AlarmServices';

export const OrvelSettingKeys = {
  SmartAlarmDefaultEnablement: 'Alerts.Alarms.SleepTracking.defaultEnablement',
  AlarmVolume: 'Alerts.volume',
  TimeZone: 'System.timeZone',
} as const;

const isSmartAlarmToggleEnabled = (value: string): boolean => value === ExtensionEnablement.ENABLED;

/**
 * Reads the settings. Never rejects: parts that can't be read keep their defaults, and are marked.
 */
export async function readDeviceSettings(
  { orvelSettingsApi, wakeLightSettingsApi }: AlarmServices,
  { deviceType: type, deviceSerialNumber: serial }: Endpoint,
): Promise<DeviceSettings> {
  const unread: DeviceSettings['unread'] = {};

  async function read<Value>(part: DeviceSettingsPart, answer: Promise<Value>) {
    try {
      return await answer;
    } catch {
      // The client has already logged its failure.
      unread[part] = true;
      return undefined;
    }
  }

  const { AlarmVolume, SmartAlarmDefaultEnablement, TimeZone } = OrvelSettingKeys;
  const [smartAlarm, alarmVolume, wakeLight, sunsetLight, timeZoneId] = await Promise.all([
    read(
      'smartAlarmToggle',
      orvelSettingsApi.getSetting(type, serial, SmartAlarmDefaultEnablement),
    ),
    read('alarmVolume', orvelSettingsApi.getSetting(type, serial, AlarmVolume)),
    read('wakeLightConfiguration', wakeLightSettingsApi.getWakeLightSettings(type, serial)),
    read('sunsetLightConfiguration', wakeLightSettingsApi.getSunsetLightSettings(type, serial)),
    read('timeZoneId', orvelSettingsApi.getSetting(type, serial, TimeZone)),
  ]);

  const { alarmPreferences: defaults, ...lights } = defaultDeviceSettings;
  return {
    alarmPreferences: {
      smartAlarmToggle:
        smartAlarm === undefined
          ? defaults.smartAlarmToggle
          : isSmartAlarmToggleEnabled(smartAlarm),
      alarmVolume: alarmVolume ?? defaults.alarmVolume,
      wakeLightToggle: wakeLight?.wakeLightToggle ?? defaults.wakeLightToggle,
      timeZoneId: timeZoneId ?? defaults.timeZoneId,
    },
    wakeLightConfiguration: wakeLight?.wakeLightConfiguration ?? lights.wakeLightConfiguration,
    sunsetLightConfiguration:
      sunsetLight?.sunsetLightConfiguration ?? lights.sunsetLightConfiguration,
    unread,
  };
}
