import * as v from 'valibot';

const LightConfiguration = v.object({
  /** In percent: where the wake-up light ends, and the sunset light starts. */
  brightness: v.number(),
  /** In minutes. */
  duration: v.number(),
});
export type LightConfiguration = v.InferOutput<typeof LightConfiguration>;

const isUnread = v.optional(v.literal(true));

/** What a device gives its new alarms, and its lights. */
export const DeviceSettings = v.object({
  alarmPreferences: v.object({
    /** New alarms are smart. */
    smartAlarmToggle: v.boolean(),
    /** In percent. */
    alarmVolume: v.number(),
    /** New alarms have the light. */
    wakeLightToggle: v.boolean(),
    /** An IANA zone. "local" while it isn't known. */
    timeZoneId: v.string(),
  }),
  wakeLightConfiguration: LightConfiguration,
  sunsetLightConfiguration: LightConfiguration,
  /**
   * Nobody knows these. They show their defaults, and must not be changed: that would overwrite the
   * real values.
   */
  unread: v.object({
    smartAlarmToggle: isUnread,
    alarmVolume: isUnread,
    wakeLightConfiguration: isUnread,
    sunsetLightConfiguration: isUnread,
    timeZoneId: isUnread,
  }),
});
export type DeviceSettings = v.InferOutput<typeof DeviceSettings>;
export type AlarmPreferences = DeviceSettings['alarmPreferences'];
export type SunsetLightSettings = Pick<DeviceSettings, 'sunsetLightConfiguration'>;
export type WakeLightSettings = Pick<DeviceSettings, 'wakeLightConfiguration'> &
  Pick<AlarmPreferences, 'wakeLightToggle'>;

/** Parts that couldn't be read. */
export type DeviceSettingsFailures = DeviceSettings['unread'];
/** What is read from a service in one piece. The wake-up light's toggle comes with its configuration. */
export type DeviceSettingsPart = keyof DeviceSettingsFailures;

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
