export {
  batteryChargedSettingChangeCallback,
  featureDiscoverySettingChangeCallback,
  lowBatterySettingChangeCallback,
  sedentaryTimeRemainingLowSettingChangeCallback,
} from './changeCallbacks';
export { SETTING_NAMES } from './settingTable';
export {
  deleteStoredSettings,
  initializeSettings,
  readSetting,
  storeSettings,
} from './storedSettings';
