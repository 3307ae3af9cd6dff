export { SETTING_NAMES, settingTable, type SettingName } from './settingTable';
export {
  deleteStoredSettings,
  initializeSettings,
  readSetting,
  storeSettings,
} from './storedSettings';
