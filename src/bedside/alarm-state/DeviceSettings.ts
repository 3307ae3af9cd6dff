export interface LightConfiguration {
  /** In percent: where the wake-up light ends, and the sunset light starts. */
  brightness: number;
  /** In minutes. */
  duration: number;
}

export interface WakeLightSettings {
  /** New alarms have the light. */
  wakeLightToggle: boolean;
  wakeLightConfiguration: LightConfiguration;
}

export interface SunsetLightSettings {
  sunsetLightConfiguration: LightConfiguration;
}

export interface AlarmPreferences {
  /** New alarms are smart. */
  smartAlarmToggle: boolean;
  /** In percent. */
  alarmVolume: number;
  wakeLightToggle: boolean;
  /** An IANA zone. "local" while it isn't known. */
  timeZoneId: string;
}

/** What is read from a service in one piece. The wake-up light's toggle comes with its configuration. */
export type DeviceSettingsPart =
  | 'smartAlarmToggle'
  | 'alarmVolume'
  | 'wakeLightConfiguration'
  | 'sunsetLightConfiguration'
  | 'timeZoneId';

/** Parts that couldn't be read. */
export type DeviceSettingsFailures = Partial<Record<DeviceSettingsPart, true>>;

/** What a device gives its new alarms, and its lights. */
export interface DeviceSettings extends SunsetLightSettings {
  alarmPreferences: AlarmPreferences;
  wakeLightConfiguration: LightConfiguration;
  /**
   * Nobody knows these. They show their defaults, and must not be changed: that would overwrite the
   * real values.
   */
  unread: DeviceSettingsFailures;
}

/** What the pages show while a device's settings are missing. */
export const defaultAlarmsSettingsConfiguration = {
  volume: 100,
  smartAlarmToggle: false,
  wakeLightToggle: true,
  wakeUpLightDuration: 20,
  wakeUpLightBrightness: 100,
  sunsetLightDuration: 30,
  sunsetLightBrightness: 100,
  timeZoneId: 'local',
} as const;

/** Never changed in place: every load starts from it. */
export const defaultDeviceSettings: DeviceSettings = {
  alarmPreferences: {
    smartAlarmToggle: defaultAlarmsSettingsConfiguration.smartAlarmToggle,
    alarmVolume: defaultAlarmsSettingsConfiguration.volume,
    wakeLightToggle: defaultAlarmsSettingsConfiguration.wakeLightToggle,
    timeZoneId: defaultAlarmsSettingsConfiguration.timeZoneId,
  },
  wakeLightConfiguration: {
    brightness: defaultAlarmsSettingsConfiguration.wakeUpLightBrightness,
    duration: defaultAlarmsSettingsConfiguration.wakeUpLightDuration,
  },
  sunsetLightConfiguration: {
    brightness: defaultAlarmsSettingsConfiguration.sunsetLightBrightness,
    duration: defaultAlarmsSettingsConfiguration.sunsetLightDuration,
  },
  unread: {},
};

/** Before any load. */
export const unreadDeviceSettings: DeviceSettings = {
  ...defaultDeviceSettings,
  unread: {
    smartAlarmToggle: true,
    alarmVolume: true,
    wakeLightConfiguration: true,
    sunsetLightConfiguration: true,
    timeZoneId: true,
  },
};
