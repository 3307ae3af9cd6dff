import { SETTING_KEY_MAP, type SettingValues } from '#bedside/device';
import { bedsideLocalization } from '#bedside/strings';

const { getString } = bedsideLocalization;

/** The settings that people can change on the device's pages. */
export const changeableSettings = {
  [SETTING_KEY_MAP.DISPLAY_POWER]: {
    metric: 'SetDisplayBrightness',
    logName: 'clock display',
    title: getString('settings_page_clock_text'),
  },
  [SETTING_KEY_MAP.CLOCK_TIME_FORMAT]: {
    metric: 'SetClock24HourFormat',
    logName: 'clock 24-hour format',
    title: getString('settings_page_clock_text'),
  },
  [SETTING_KEY_MAP.ADAPTIVE_BRIGHTNESS]: {
    metric: 'SetAdaptiveBrightness',
    logName: 'adaptive brightness',
    title: getString('settings_page_clock_text'),
  },
  [SETTING_KEY_MAP.ADJUST_BRIGHTNESS]: {
    metric: 'UpdateClockBrightness',
    logName: 'clock brightness',
    title: getString('settings_page_clock_text'),
  },
  [SETTING_KEY_MAP.DEVICE_SIDE_OF_BED]: {
    metric: 'SideOfBedSetting',
    logName: 'side of bed',
    title: getString('settings_page_side_of_bed_text'),
  },
  [SETTING_KEY_MAP.AUDIO_ACCESSIBILITY_TOGGLE]: {
    metric: 'AudioAccessibility',
    logName: 'captions',
    title: getString('settings_accessibility_page_captions_title'),
  },
  [SETTING_KEY_MAP.DEVICE_TIMEZONE]: {
    metric: 'TimeZoneSetting',
    logName: 'time zone',
    title: getString('settings_time_zone_title_text'),
  },
} as const satisfies Partial<Record<keyof SettingValues, object>>;

export type ChangeableSetting = keyof typeof changeableSettings;
