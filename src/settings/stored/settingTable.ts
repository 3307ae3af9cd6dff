import type { DomainAction } from '#core/manifest';
import {
  batteryChargedNotificationChanged,
  featureDiscoveryNotificationChanged,
  lowBatteryNotificationChanged,
  sedentaryTimeRemainingLowNotificationChanged,
} from '#core/store';

/** Also the keys in the key-value store. */
export const SETTING_NAMES = [
  'lowBatteryNotificationEnabled',
  'batteryChargedNotificationEnabled',
  'featureDiscoveryNotificationEnabled',
  'sedentaryTimeRemainingLowNotificationEnabled',
] as const;

export type SettingName = (typeof SETTING_NAMES)[number];

interface Setting {
  /** Until the person has chosen. */
  isOnAtFirst: boolean;
  changed: (isOn: boolean) => DomainAction;
}

export const settingTable: Record<SettingName, Setting> = {
  lowBatteryNotificationEnabled: { isOnAtFirst: false, changed: lowBatteryNotificationChanged },
  batteryChargedNotificationEnabled: {
    isOnAtFirst: false,
    changed: batteryChargedNotificationChanged,
  },
  featureDiscoveryNotificationEnabled: {
    isOnAtFirst: true,
    changed: featureDiscoveryNotificationChanged,
  },
  sedentaryTimeRemainingLowNotificationEnabled: {
    isOnAtFirst: false,
    changed: sedentaryTimeRemainingLowNotificationChanged,
  },
};
