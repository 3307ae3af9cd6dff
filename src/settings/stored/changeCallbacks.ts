import type { SettingName } from './settingTable';
import { storeSettings } from './storedSettings';

/** It rejects when the setting couldn't be stored: the switch then has to move back. */
function changeCallbackFor(name: SettingName) {
  return (isOn: boolean): Promise<void> => storeSettings({ [name]: isOn });
}

export const lowBatterySettingChangeCallback = changeCallbackFor('lowBatteryNotificationEnabled');

export const batteryChargedSettingChangeCallback = changeCallbackFor(
  'batteryChargedNotificationEnabled',
);

export const featureDiscoverySettingChangeCallback = changeCallbackFor(
  'featureDiscoveryNotificationEnabled',
);

export const sedentaryTimeRemainingLowSettingChangeCallback = changeCallbackFor(
  'sedentaryTimeRemainingLowNotificationEnabled',
);
