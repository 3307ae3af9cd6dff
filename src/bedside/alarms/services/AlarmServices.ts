import type { DeviceAlarm, SunsetLightSettings, WakeLightSettings } from '#bedside/alarm-state';
import type {
  AlarmConfiguration,
  AlarmTone,
  DeviceSettingValues,
  LightingEndpoint,
  SayraDevice,
} from '#bedside/contract';

import type { DeviceType, Endpoint, SerialNumber } from '../model/Endpoint';

/** The alarm service. Its functions reject with an `AlarmsApiError` when the service refuses. */
export interface AlarmApi {
  getAlarms(endpoint: Endpoint): Promise<DeviceAlarm[]>;
  createAlarm(request: AlarmConfiguration & { endpointId: string }): Promise<DeviceAlarm>;
  /** Changes an alarm, which stays on or off. */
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

/**
 * The lighting service. Its functions reject with a `WakeLightSettingsApiError` when the service
 * refuses.
 */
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
  /** Changes the endpoints of the wake-up light, and answers the present ones. */
  updateWakeLightEndpoints(
    deviceType: DeviceType,
    serialNumber: SerialNumber,
    endpoints: readonly LightingEndpoint[],
  ): Promise<{ endpoints?: readonly unknown[] }>;
}

/** The device's settings that concern alarms. */
export type AlarmSettingValues = Pick<
  DeviceSettingValues,
  'Alerts.Alarms.SleepTracking.defaultEnablement' | 'Alerts.volume' | 'System.timeZone'
>;

/**
 * The device settings service. Its functions reject with an `OrvelSettingsApiError` when the
 * service refuses.
 */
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

/**
 * The person whose sleep the smart alarm follows. The functions reject with an
 * `AlarmDefaultPersonApiError`.
 */
export interface AlarmDefaultPersonApi {
  getAlarmDefaultPerson(
    deviceType: DeviceType,
    serialNumber: SerialNumber,
  ): Promise<string | undefined>;
  /** Makes the smart alarm follow the current person. */
  updateAlarmDefaultPerson(deviceType: DeviceType, serialNumber: SerialNumber): Promise<void>;
}

export interface SmartLightsApi {
  /** The endpoint id of the wake-up light. Undefined while the device hasn't registered it. */
  getEndpointId(serialNumber: SerialNumber): Promise<string | undefined>;
  /** Lights the device for a few seconds. The brightness is in percent. */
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
