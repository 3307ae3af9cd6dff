import type { DeviceAlarm, SunsetLightSettings, WakeLightSettings } from '#bedside/alarm-state';
import type { AlarmConfiguration } from '#bedside/contract';

import type { Endpoint } from '../model/Endpoint';

type ChangesOf<Settings> = { [Name in keyof Settings]?: Partial<Settings[Name]> };

/**
 * Operations on the alarms. Each asks the services first, and changes the store once they have
 * accepted. If one rejects, with the service's error, the store shows the service's state.
 */
export interface AlarmOperations {
  /** Reads the device's alarms. Simultaneous calls share one request. */
  getDeviceAlarms(endpoint: Endpoint): Promise<void>;
  createDeviceAlarm(endpoint: Endpoint, configuration: AlarmConfiguration): Promise<DeviceAlarm>;
  /** Changes an alarm, which stays on or off. */
  updateDeviceAlarmConfiguration(
    endpoint: Endpoint,
    alarmToken: string,
    configuration: AlarmConfiguration,
  ): Promise<DeviceAlarm>;
  /**
   * Switches an alarm on or off. Switching on first sends the changes that wait for this alarm, and
   * moves a one-time alarm whose time has passed.
   */
  updateDeviceAlarmStatus(endpoint: Endpoint, alarmToken: string, isOn: boolean): Promise<void>;
  deleteDeviceAlarm(endpoint: Endpoint, alarmToken: string): Promise<void>;

  /** Replaces the conflicting alarm with a new one, in a single change. */
  replaceWithNewAlarm(
    endpoint: Endpoint,
    conflictingAlarm: DeviceAlarm,
    configuration: AlarmConfiguration,
  ): Promise<void>;
  /**
   * Replaces the conflicting alarm with an edited one, which rings then even if it was off. If this
   * rejects, both stay.
   */
  replaceWithUpdatedAlarmConfigThunk(
    endpoint: Endpoint,
    conflictingAlarm: DeviceAlarm,
    alarmToken: string,
    configuration: AlarmConfiguration,
  ): Promise<void>;

  /**
   * Reads the settings. Rejects with `DeviceSettingsUnreadError` if some part couldn't be read. The
   * store then has the others, with the last known values of these. A part that was never known is
   * marked as unread.
   */
  getDeviceSettingsThunk(endpoint: Endpoint): Promise<void>;
  /**
   * Reads the settings again, if the store has them. Never rejects: values that can't be read stay
   * the same.
   */
  refreshDeviceSettings(endpoint: Endpoint): Promise<void>;
  /**
   * Changes the wake-up light. The service stores its settings as a whole, so the others are sent
   * unchanged.
   */
  updateWakeLightSettingsThunk(
    endpoint: Endpoint,
    changes: ChangesOf<WakeLightSettings>,
  ): Promise<void>;
  updateSunsetLightSettingsThunk(
    endpoint: Endpoint,
    changes: ChangesOf<SunsetLightSettings>,
  ): Promise<void>;
  updateDeviceSmartAlarmToggle(endpoint: Endpoint, isOn: boolean): Promise<void>;
  /** Changes the volume, which is in percent. */
  updateDeviceAlarmVolume(endpoint: Endpoint, volume: number): Promise<void>;
  /**
   * Stores the first alarm's values as defaults. Tries both, and rejects with
   * `FirstAlarmDefaultsError` if one of them failed.
   */
  updateDeviceDefaultSettingsWithFirstAlarmValues(
    endpoint: Endpoint,
    smart: boolean,
    light: boolean,
  ): Promise<void>;
}
