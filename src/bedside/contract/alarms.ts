/** One of the known texts, or one that the service has added since. */
type OpenText<Known extends string> = Known | (string & NonNullable<unknown>);

export const Frequency = { DAILY: 'DAILY', WEEKLY: 'WEEKLY' } as const;

export const Weekday = {
  MONDAY: 'MO',
  TUESDAY: 'TU',
  WEDNESDAY: 'WE',
  THURSDAY: 'TH',
  FRIDAY: 'FR',
} as const;
export type Weekday = (typeof Weekday)[keyof typeof Weekday];

export const WeekendDay = { SATURDAY: 'SA', SUNDAY: 'SU' } as const;
export type WeekendDay = (typeof WeekendDay)[keyof typeof WeekendDay];

export type DayCode = Weekday | WeekendDay;

/** The extensions: the smart alarm, and the wake-up light. Lists keep this order. */
export const ExtensionName = {
  SLEEP_TRACKING: 'SLEEP_TRACKING',
  WAKE_UP_LIGHTS: 'WAKE_UP_LIGHTS',
} as const;
export type ExtensionName = keyof typeof ExtensionName;

export const ExtensionEnablement = { ENABLED: 'ENABLED', DISABLED: 'DISABLED' } as const;
export type ExtensionEnablement = keyof typeof ExtensionEnablement;

/** The type of an asset that is a tone. All others are music. */
export const TONE_ASSET_TYPE = 'TONE';
export const NO_TONE_ASSET_ID = 'no_tone';

/** An alarm's sound. A service may send further fields, which are returned as they came. */
export interface AlarmAsset {
  assetId: string;
  type: OpenText<typeof TONE_ASSET_TYPE>;
  displayName: string;
  /** The address of a short sample. */
  sampleUrl?: string;
}

export interface AlarmExtension {
  name: OpenText<ExtensionName>;
  enablement: OpenText<ExtensionEnablement>;
}

export interface AlarmRecurrence {
  freq: OpenText<keyof typeof Frequency>;
  /** The days of a "WEEKLY" alarm. */
  byDay?: readonly OpenText<DayCode>[];
  /**
   * The number of weeks between ringings. The application sends 1. An alarm of every other week has
   * 2.
   */
  interval?: number;
}

/** The data that creates or changes an alarm. */
export interface AlarmConfiguration {
  /** The sounds. Empty for an alarm that only lights up. */
  assets: readonly AlarmAsset[];
  extensions: readonly AlarmExtension[];
  trigger: {
    /** The next ringing on the device's clock, such as "2026-03-29T07:00:00". */
    scheduledTime: string;
    /** The days on which the alarm repeats. Undefined if it rings once. */
    recurrence?: AlarmRecurrence;
  };
}

export type AlarmStatus = 'ON' | 'OFF';

/** An alarm as the service answers it. */
export interface AlarmRecord {
  alarmToken: string;
  status: OpenText<AlarmStatus>;
  /** The time in ISO 8601, with its offset. */
  createdTime: string;
  endpointIds: readonly string[];
  assets: readonly AlarmAsset[];
  extensions: readonly AlarmExtension[];
  trigger: {
    scheduledTime: string;
    /** The day of the ringing, such as "2026-03-29". */
    date: string;
    /** The time of the ringing, such as "07:00:00". For a repeating alarm, only this counts. */
    timeOfDay: string;
    /** The device's time zone. */
    timeZoneId: string;
    recurrence?: AlarmRecurrence;
  };
}

export interface AlarmTone {
  id: string;
  displayName: string;
  /** The address of a short sample. */
  sampleUrl?: string;
}

/** The `errorMessageCode` of the alarm service's refusals. */
export const alarmErrorCodes = [
  'TRIGGER_SCHEDULED_TIME_IN_PAST',
  'TRIGGER_SCHEDULED_TIME_OUT_OF_RANGE',
  'TRIGGER_SCHEDULED_TIME_CONFLICT',
  'MAX_ALERTS_EXCEEDED',
  'NOT_FOUND',
  'DEVICE_NOT_REACHABLE',
  'MISSING_TIME_ZONE',
  'INTERNAL_SERVER_ERROR',
  'INVALID_TRIGGER_SCHEDULED_TIME_FORMAT',
  'INVALID_TRIGGER_RECURRENCE',
  'INVALID_ENDPOINT_ID_FORMAT',
  'INVALID_ASSET_TYPE',
  'INVALID_ASSET_ID',
  'INVALID_ALARM_STATUS',
  'UNSUPPORTED_TRIGGER_RECURRENCE',
  'UNAUTHORIZED',
] as const;
export type AlarmErrorCode = (typeof alarmErrorCodes)[number];
