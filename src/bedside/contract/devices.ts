import type { ExtensionEnablement } from './alarms';

/** The device's settings, with the values that the application writes. */
export interface DeviceSettingValues {
  'Accessibility.Captions.SayraCaptions.enablement': 'ENABLED' | 'DISABLED';
  /** The time zone, with its IANA name. */
  'System.timeZone': string;
  /** The brightness, from 0 to 100. */
  'Sayra.Display.Brightness.brightness': number;
  'Sayra.Display.Brightness.Adaptive.adaptiveBrightness': 'ON' | 'OFF';
  'Sayra.Health.Sleep.Tracker.Placement.deviceSideOfBed': 'DEFAULT' | 'LEFT' | 'RIGHT';
  'Sayra.Display.Power.displayPower': 'ON' | 'OFF';
  'Sayra.DataFormat.Time.timeFormat': '24_HOURS' | '12_HOURS';
  /** The volume in percent. */
  'Alerts.volume': number;
  'Alerts.Alarms.SleepTracking.defaultEnablement': ExtensionEnablement;
}
export type DeviceSettingName = keyof DeviceSettingValues;

/** The `responseErrorType` of the device settings service's refusals. */
export const deviceSettingsErrorTypes = [
  'DEVICE_UNREACHABLE',
  'BAD_REQUEST',
  'INTERNAL_SERVER_ERROR',
  'UNKNOWN_ERROR',
] as const;
export type DeviceSettingsErrorType = (typeof deviceSettingsErrorTypes)[number];

/** The kinds of light: the wake-up light, and the sunset light. */
export type LightingWorkflowType = 'WAKE_UP_ALARM' | 'SLEEP_TIMER';

export interface LightingEndpoint {
  type: 'CHR_ENTITY_ID_V2';
  /** The light's id, which has four parts with a full stop between them. */
  id: string;
}

export interface LightingPreferences {
  workflowType: LightingWorkflowType;
  defaultEnablement: ExtensionEnablement;
  /** The duration in ISO 8601, such as "PT20M". */
  duration: string;
  /**
   * The first brightness, in percent and as text. The sunset light starts with this value. The
   * wake-up light ends with the other one.
   */
  startBrightness: string | null;
  endBrightness: string | null;
  endpoints?: readonly LightingEndpoint[];
}

/** The `responseErrorType` of the lighting service's refusals. */
export const lightingErrorTypes = [
  'DEVICE_NOT_FOUND',
  'REQUEST_TIMEOUT',
  'INTERNAL_SERVER_ERROR',
  'INVALID_RAMP_TYPE',
  'INVALID_START_BRIGHTNESS',
  'INVALID_END_BRIGHTNESS',
  'INVALID_DURATION',
  'INVALID_ENDPOINTS',
  'INVALID_BRIGHTNESS_DIFFERENCE',
  'UNKNOWN_ERROR',
  /** This reason means that the device is away. */
  'BAD_REQUEST',
] as const;
export type LightingErrorType = (typeof lightingErrorTypes)[number];

/** A device of the voice assistant's account. */
export interface SayraDevice {
  serialNumber: string;
  deviceType: string;
  /** The family of the device. "VOX" is the assistant's app on a phone. */
  deviceFamily: string;
  /** The device's capabilities. "MULTI_WAKEWORDS_SUPPORTED" marks a smart speaker. */
  capabilities: readonly string[];
}
