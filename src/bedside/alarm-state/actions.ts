import type { AlarmTone, ExtensionEnablement, ExtensionName } from '#bedside/contract';

import type { DeviceAlarm } from './DeviceAlarm';
import type { AlarmPreferences, DeviceSettings, LightConfiguration } from './DeviceSettings';
import { registrations } from './registrations';

/**
 * Changed defaults that wait for alarms that are off, by alarm token. They apply when the alarm is
 * switched on.
 */
export type PendingExtensions = Readonly<
  Partial<Record<string, Readonly<Partial<Record<ExtensionName, ExtensionEnablement>>>>>
>;

type ByEndpoint<Value> = Readonly<Partial<Record<string, Value>>>;

/**
 * The alarms of each device, by endpoint id. A missing device isn't known yet, while one without
 * alarms has an empty list.
 */
export interface DeviceAlarmsSlice {
  readonly deviceAlarms: ByEndpoint<readonly DeviceAlarm[]>;
  readonly deviceSettings: ByEndpoint<DeviceSettings>;
  readonly defaultTones: ByEndpoint<AlarmTone>;
  readonly alarmsPendingToUpdate: ByEndpoint<PendingExtensions>;
}

export type ToggledPreference = Exclude<keyof AlarmPreferences, 'timeZoneId'>;

/**
 * Actions for the alarms. Both registrations get all of them, so a change in one shows in the
 * other.
 */
export const deviceAlarmsActionCreators = {
  overwriteDeviceAlarms: (endpointId: string, alarms: readonly DeviceAlarm[]) =>
    ({ type: 'OVERWRITE_DEVICE_ALARMS', payload: { endpointId, alarms } }) as const,
  addDeviceAlarm: (endpointId: string, alarm: DeviceAlarm) =>
    ({ type: 'ADD_DEVICE_ALARM', payload: { endpointId, alarm } }) as const,
  overwriteDeviceAlarm: (endpointId: string, alarm: DeviceAlarm) =>
    ({ type: 'OVERWRITE_DEVICE_ALARM', payload: { endpointId, alarm } }) as const,
  removeDeviceAlarm: (endpointId: string, alarmToken: string) =>
    ({ type: 'REMOVE_DEVICE_ALARM', payload: { endpointId, alarmToken } }) as const,

  /** Restores the devices as they were at the end of the last run. */
  recallDevices: (known: DeviceAlarmsSlice) =>
    ({ type: 'RECALL_ALARM_DEVICES', payload: known }) as const,
  setDefaultTone: (endpointId: string, tone: AlarmTone | undefined) =>
    ({ type: 'SET_DEFAULT_TONE', payload: { endpointId, tone } }) as const,

  getDeviceSettings: (endpointId: string, settings: DeviceSettings) =>
    ({ type: 'GET_DEVICE_SETTINGS', payload: { endpointId, settings } }) as const,
  updateWakeLightConfiguration: (endpointId: string, configuration: LightConfiguration) =>
    ({ type: 'UPDATE_WAKE_LIGHT_CONFIGURATION', payload: { endpointId, configuration } }) as const,
  updateSunsetLightConfiguration: (endpointId: string, configuration: LightConfiguration) =>
    ({
      type: 'UPDATE_SUNSET_LIGHT_CONFIGURATION',
      payload: { endpointId, configuration },
    }) as const,
  updateAlarmPreferencesSetting: <Name extends ToggledPreference>(
    endpointId: string,
    name: Name,
    value: AlarmPreferences[Name],
  ) =>
    ({
      type: 'UPDATE_ALARM_PREFERENCES_SETTING',
      payload: { endpointId, name, value },
    }) as const,

  overwriteAlarmsPendingToUpdate: (endpointId: string, pending: PendingExtensions) =>
    ({ type: 'OVERWRITE_ALARMS_PENDING_TO_UPDATE', payload: { endpointId, pending } }) as const,

  /** Forgets a device that was removed. */
  forgetDevice: (endpointId: string) =>
    ({ type: 'FORGET_ALARM_DEVICE', payload: { endpointId } }) as const,
};

export const deviceIntegrationActionCreators = {
  ...deviceAlarmsActionCreators,
  resetDeviceIntegrationState: () =>
    ({ type: registrations.deviceIntegration.resetType, payload: {} }) as const,
};

export const orvelDeviceAlarmsActionCreators = {
  ...deviceAlarmsActionCreators,
  resetOrvelDeviceAlarmsState: () =>
    ({ type: registrations.orvelDeviceAlarms.resetType, payload: {} }) as const,
};
