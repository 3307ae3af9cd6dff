import type { DomainAction } from '#core/manifest';
import {
  batteryChargedNotificationChanged,
  featureDiscoveryNotificationChanged,
  lowBatteryNotificationChanged,
  sedentaryTimeRemainingLowNotificationChanged,
} from '#core/store';

/** The names of the settings, which are also their keys in the key-value store. */
export const SETTING_NAMES = [
  'lowBatteryNotificationEnabled',
  'batteryChargedNotificationEnabled',
  'featureDiscoveryNotificationEnabled',
  'sedentaryTimeRemainingLowNotificationEnabled',
] as const;

export type SettingName = (typeof SETTING_NAMES)[number];

interface Setting {
  /** The setting's field in the store's `notificationSettingsState`. */
  field: string;
  /** Whether the setting is on until the person has chosen. */
  isOnAtFirst: boolean;
  changed: (isOn: boolean) => DomainAction;
}

export const settingTable = {
  lowBatteryNotificationEnabled: {
    field: 'batteryLow',
    isOnAtFirst: false,
    changed: lowBatteryNotificationChanged,
  },
  batteryChargedNotificationEnabled: {
    field: 'batteryCharged',
    isOnAtFirst: false,
    changed: batteryChargedNotificationChanged,
  },
  featureDiscoveryNotificationEnabled: {
    field: 'featureDiscovery',
    isOnAtFirst: true,
    changed: featureDiscoveryNotificationChanged,
  },
  sedentaryTimeRemainingLowNotificationEnabled: {
    field: 'sedentaryTimeRemainingLow',
    isOnAtFirst: false,
    changed: sedentaryTimeRemainingLowNotificationChanged,
  },
} as const satisfies Record<SettingName, Setting>;
