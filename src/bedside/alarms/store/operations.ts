import type { AlarmConfiguration, ExtensionEnablement, ExtensionName } from '#bedside/contract';

import type { DeviceAlarm } from '../model/DeviceAlarm';
import type { SunsetLightSettings, WakeLightSettings } from '../model/DeviceSettings';
import type { Endpoint } from '../model/Endpoint';
import type { AlarmsRegistration } from '../registrations';

/**
 * Each asks the services first, and changes the store once they have accepted. It rejects with the
 * service's error, and the store then holds what it held before.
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
  /** So does an edited one. At no moment is neither of them there. */
  replaceWithUpdatedAlarmConfigThunk(
    endpoint: Endpoint,
    conflictingAlarm: DeviceAlarm,
    alarmToken: string,
    configuration: AlarmConfiguration,
  ): Promise<void>;

  /**
   * Rejects with `DeviceSettingsFailures` if some part couldn't be read. The store has the others
   * then, and marks these as unread.
   */
  getDeviceSettingsThunk(endpoint: Endpoint): Promise<void>;
  updateWakeLightSettingsThunk(endpoint: Endpoint, settings: WakeLightSettings): Promise<void>;
  updateSunsetLightSettingsThunk(endpoint: Endpoint, settings: SunsetLightSettings): Promise<void>;
  updateDeviceSmartAlarmToggle(endpoint: Endpoint, isOn: boolean): Promise<void>;
  /** In percent. */
  updateDeviceAlarmVolume(endpoint: Endpoint, volume: number): Promise<void>;
  /** Rejects with the list of the one or two errors. */
  updateDeviceDefaultSettingsWithFirstAlarmValues(
    endpoint: Endpoint,
    smart: boolean,
    light: boolean,
  ): Promise<void>;

  /** Shows in the store what waits on the phone for these alarms. */
  retrieveAlarmsPendingToUpdate(endpoint: Endpoint, alarms: readonly DeviceAlarm[]): Promise<void>;
}

const notBuiltYet = () => Promise.reject(new Error('Not built yet'));

export const operationsOf = (_registration: AlarmsRegistration): AlarmOperations => ({
  getDeviceAlarms: notBuiltYet,
  createDeviceAlarm: notBuiltYet,
  updateDeviceAlarmConfiguration: notBuiltYet,
  updateDeviceAlarmStatus: notBuiltYet,
  deleteDeviceAlarm: notBuiltYet,
  replaceWithNewAlarm: notBuiltYet,
  replaceWithUpdatedAlarmConfigThunk: notBuiltYet,
  getDeviceSettingsThunk: notBuiltYet,
  updateWakeLightSettingsThunk: notBuiltYet,
  updateSunsetLightSettingsThunk: notBuiltYet,
  updateDeviceSmartAlarmToggle: notBuiltYet,
  updateDeviceAlarmVolume: notBuiltYet,
  updateDeviceDefaultSettingsWithFirstAlarmValues: notBuiltYet,
  retrieveAlarmsPendingToUpdate: notBuiltYet,
});

/** What a changed default brings to an alarm that is off, once it's switched on. */
export interface PendingExtension {
  name: ExtensionName;
  enablement: ExtensionEnablement;
}

/** Of these alarms of one device. It takes the place of what waited for them under the same name. */
export function storePendingExtension(
  _endpoint: Endpoint,
  _alarmTokens: readonly string[],
  _extension: PendingExtension,
): Promise<void> {
  return notBuiltYet();
}

/** Forgets what waits for them. */
export function clearPendingExtension(
  _endpoint: Endpoint,
  _alarmTokens: readonly string[],
  _name: ExtensionName,
): Promise<void> {
  return notBuiltYet();
}
