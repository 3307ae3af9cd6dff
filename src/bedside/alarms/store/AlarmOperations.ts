import type { DeviceAlarm, SunsetLightSettings, WakeLightSettings } from '#bedside/alarm-state';
import type { AlarmConfiguration } from '#bedside/contract';

import type { Endpoint } from '../model/Endpoint';

type ChangesOf<Settings> = { [Name in keyof Settings]?: Partial<Settings[Name]> };

/**
 * Each asks the services first, and changes the store once they have accepted. If one rejects, with
 * the service's error, the store shows what the service holds.
 */
export interface AlarmOperations {
  /** Several callers at once ask the service once. */
  getDeviceAlarms(endpoint: Endpoint): Promise<void>;
  createDeviceAlarm(endpoint: Endpoint, configuration: AlarmConfiguration): Promise<DeviceAlarm>;
  /** The alarm stays on or off, as it was. */
  updateDeviceAlarmConfiguration(
    endpoint: Endpoint,
    alarmToken: string,
    configuration: AlarmConfiguration,
  ): Promise<DeviceAlarm>;
  /** Switching on first sends what waits for this alarm, and moves a one-off whose time has gone. */
  updateDeviceAlarmStatus(endpoint: Endpoint, alarmToken: string, isOn: boolean): Promise<void>;
  deleteDeviceAlarm(endpoint: Endpoint, alarmToken: string): Promise<void>;

  /** A new alarm takes the place of the conflicting one, in a single change. */
  replaceWithNewAlarm(
    endpoint: Endpoint,
    conflictingAlarm: DeviceAlarm,
    configuration: AlarmConfiguration,
  ): Promise<void>;
  /** So does an edited one, which rings then though it was off. If it rejects, both go on. */
  replaceWithUpdatedAlarmConfigThunk(
    endpoint: Endpoint,
    conflictingAlarm: DeviceAlarm,
    alarmToken: string,
    configuration: AlarmConfiguration,
  ): Promise<void>;

  /**
   * Rejects with `DeviceSettingsUnreadError` if some part couldn't be read. The store has the others
   * then, and of these what was known last. One that was never known is marked as unread.
   */
  getDeviceSettingsThunk(endpoint: Endpoint): Promise<void>;
  /** For settings that the store has. Never rejects: what can't be read now stays as it is. */
  refreshDeviceSettings(endpoint: Endpoint): Promise<void>;
  /** The service keeps a light's settings in one piece. What isn't named stays as it is there. */
  updateWakeLightSettingsThunk(
    endpoint: Endpoint,
    changes: ChangesOf<WakeLightSettings>,
  ): Promise<void>;
  updateSunsetLightSettingsThunk(
    endpoint: Endpoint,
    changes: ChangesOf<SunsetLightSettings>,
  ): Promise<void>;
  updateDeviceSmartAlarmToggle(endpoint: Endpoint, isOn: boolean): Promise<void>;
  /** In percent. */
  updateDeviceAlarmVolume(endpoint: Endpoint, volume: number): Promise<void>;
  /** Tries both, and rejects with `FirstAlarmDefaultsError` if one of them failed. */
  updateDeviceDefaultSettingsWithFirstAlarmValues(
    endpoint: Endpoint,
    smart: boolean,
    light: boolean,
  ): Promise<void>;
}
