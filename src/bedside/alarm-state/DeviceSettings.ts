import * as v from 'valibot';

const LightConfiguration = v.object({
  /**
   * The brightness in percent, at the end of the wake-up light and the start of the sunset light.
   */
  brightness: v.number(),
  /** The duration in minutes. */
  duration: v.number(),
});
export type LightConfiguration = v.InferOutput<typeof LightConfiguration>;

const isUnread = v.optional(v.literal(true));

/** The settings for a device's new alarms, and its lights. */
export const DeviceSettings = v.object({
  alarmPreferences: v.object({
    /** Whether new alarms are smart. */
    smartAlarmToggle: v.boolean(),
    /** The volume in percent. */
    alarmVolume: v.number(),
    /** Whether new alarms have the light. */
    wakeLightToggle: v.boolean(),
    /** An IANA zone, or "local" while it isn't known. */
    timeZoneId: v.string(),
  }),
  wakeLightConfiguration: LightConfiguration,
  sunsetLightConfiguration: LightConfiguration,
  /**
   * The settings that couldn't be read. They show their defaults, and must not be changed, because
   * that would overwrite the real values.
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

/** Marks for the parts that couldn't be read. */
export type DeviceSettingsFailures = DeviceSettings['unread'];
/**
 * Parts of the settings that are read as a whole. The wake-up light's toggle comes with its
 * configuration.
 */
export type DeviceSettingsPart = keyof DeviceSettingsFailures;

/** The values that pages show while a device's settings are missing. */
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

/** The default settings. Every load starts with this object, so never change it in place. */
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

/** The settings before any load. */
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
