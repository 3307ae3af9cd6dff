import * as v from 'valibot';

import type { DeviceSettingName, DeviceSettingValues } from '#bedside/contract';

/** The device's settings as the service names them. */
export const SETTING_KEY_MAP = {
  AUDIO_ACCESSIBILITY_TOGGLE: 'Accessibility.Captions.SayraCaptions.enablement',
  DEVICE_TIMEZONE: 'System.timeZone',
  ADJUST_BRIGHTNESS: 'Sayra.Display.Brightness.brightness',
  ADAPTIVE_BRIGHTNESS: 'Sayra.Display.Brightness.Adaptive.adaptiveBrightness',
  DEVICE_SIDE_OF_BED: 'Sayra.Health.Sleep.Tracker.Placement.deviceSideOfBed',
  DISPLAY_POWER: 'Sayra.Display.Power.displayPower',
  CLOCK_TIME_FORMAT: 'Sayra.DataFormat.Time.timeFormat',
  ALARM_VOLUME: 'Alerts.volume',
} as const satisfies Record<string, DeviceSettingName>;

export type InternalSettingKey = keyof typeof SETTING_KEY_MAP;
export type SettingName = (typeof SETTING_KEY_MAP)[InternalSettingKey];
export type SettingValues = Pick<DeviceSettingValues, SettingName>;

export const SIDE_OF_BED = { DEFAULT: 'DEFAULT', LEFT: 'LEFT', RIGHT: 'RIGHT' } as const;
export type SideOfBed = keyof typeof SIDE_OF_BED;

const OnOrOff = v.picklist(['ON', 'OFF']);
const Percent = v.pipe(v.number(), v.minValue(0), v.maxValue(100));

/** The schema of each setting's values. */
export const valueSchemas: {
  [Name in SettingName]: v.GenericSchema<unknown, SettingValues[Name]>;
} = {
  'Accessibility.Captions.SayraCaptions.enablement': v.picklist(['ENABLED', 'DISABLED']),
  'System.timeZone': v.string(),
  'Sayra.Display.Brightness.brightness': Percent,
  'Sayra.Display.Brightness.Adaptive.adaptiveBrightness': OnOrOff,
  'Sayra.Health.Sleep.Tracker.Placement.deviceSideOfBed': v.enum(SIDE_OF_BED),
  'Sayra.Display.Power.displayPower': OnOrOff,
  'Sayra.DataFormat.Time.timeFormat': v.picklist(['24_HOURS', '12_HOURS']),
  'Alerts.volume': Percent,
};
