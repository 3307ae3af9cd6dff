import type { DeviceAlarm, SunsetLightSettings, WakeLightSettings } from '#bedside/alarm-state';
import type {
  AlarmConfiguration,
  AlarmTone,
  DeviceSettingValues,
  LightingEndpoint,
  SayraDevice,
} from '#bedside/contract';

import type { DeviceType, Endpoint, SerialNumber } from '../model/Endpoint';

/** Rejects with an `AlarmsApiError` when the service refuses. */
export interface AlarmApi {
  getAlarms(endpoint: Endpoint): Promise<DeviceAlarm[]>;
  createAlarm(request: AlarmConfiguration & { endpointId: string }): Promise<DeviceAlarm>;
  /** The alarm stays on or off, as it was. */
  updateAlarmConfiguration(
    alarmToken: string,
    configuration: AlarmConfiguration,
  ): Promise<DeviceAlarm>;
  updateAlarmStatus(alarmToken: string, isOn: boolean): Promise<void>;
  deleteAlarm(alarmToken: string): Promise<void>;
}

export interface NotificationsApi {
  getAvailableTones(serialNumber: SerialNumber, deviceType: DeviceType): Promise<AlarmTone[]>;
  getDefaultTone(
    serialNumber: SerialNumber,
    deviceType: DeviceType,
  ): Promise<AlarmTone | undefined>;
}

export interface DevicesApi {
  getSayraDevicesForCurrentUser(): Promise<SayraDevice[]>;
}

/** Rejects with a `WakeLightSettingsApiError` when the service refuses. */
export interface WakeLightSettingsApi {
  getWakeLightSettings(
    deviceType: DeviceType,
    serialNumber: SerialNumber,
  ): Promise<WakeLightSettings>;
  updateWakeLightSettings(
    deviceType: DeviceType,
    serialNumber: SerialNumber,
    settings: WakeLightSettings,
  ): Promise<void>;
  getSunsetLightSettings(
    deviceType: DeviceType,
    serialNumber: SerialNumber,
  ): Promise<SunsetLightSettings>;
  updateSunsetLightSettings(
    deviceType: DeviceType,
    serialNumber: SerialNumber,
    settings: SunsetLightSettings,
  ): Promise<void>;
  /** Answers those that the wake-up light has now. */
  updateWakeLightEndpoints(
    deviceType: DeviceType,
    serialNumber: SerialNumber,
    endpoints: readonly LightingEndpoint[],
  ): Promise<{ endpoints?: readonly unknown[] }>;
}

/** The device's settings that have to do with alarms. */
export type AlarmSettingValues = Pick<
  DeviceSettingValues,
  'Alerts.Alarms.SleepTracking.defaultEnablement' | 'Alerts.volume' | 'System.timeZone'
>;

/** Rejects with an `OrvelSettingsApiError` when the service refuses. */
export interface OrvelSettingsApi {
  getSetting<Name extends keyof AlarmSettingValues>(
    deviceType: DeviceType,
    serialNumber: SerialNumber,
    key: Name,
  ): Promise<AlarmSettingValues[Name]>;
  updateSetting<Name extends keyof AlarmSettingValues>(
    deviceType: DeviceType,
    serialNumber: SerialNumber,
    value: AlarmSettingValues[Name],
    key: Name,
  ): Promise<void>;
}

/** Whose sleep the smart alarm follows. Rejects with an `AlarmDefaultPersonApiError`. */
export interface AlarmDefaultPersonApi {
  getAlarmDefaultPerson(
    deviceType: DeviceType,
    serialNumber: SerialNumber,
  ): Promise<string | undefined>;
  /** It becomes the current person. */
  updateAlarmDefaultPerson(deviceType: DeviceType, serialNumber: SerialNumber): Promise<void>;
}

export interface SmartLightsApi {
  /** Of the wake-up light. Nothing while the device hasn't registered it. */
  getEndpointId(serialNumber: SerialNumber): Promise<string | undefined>;
  /** The device lights up for a few seconds. In percent. */
  previewBrightness(
    deviceType: DeviceType,
    serialNumber: SerialNumber,
    brightness: number,
  ): Promise<void>;
}

export interface AlarmServices {
  alarmApi: AlarmApi;
  notificationsApi: NotificationsApi;
  devicesApi: DevicesApi;
  wakeLightSettingsApi: WakeLightSettingsApi;
  orvelSettingsApi: OrvelSettingsApi;
  alarmDefaultPersonApi: AlarmDefaultPersonApi;
  smartLightsApi: SmartLightsApi;
}
