export {
  DeviceLocationV1,
  GenderV1,
  OptionalBoolean,
  SettingFeatureV1,
  type IUserProfileV1,
} from '#native/band-settings';

// Functions for any setting of any band.
export {
  createSettingMetadata,
  UserProfileSetting,
  type HapticsSetting,
  type MusicControlsSetting,
  type PhoneCallsSetting,
  type TextMessagesSetting,
} from './records/AccessorySetting';
export { retrieveAccessorySetting, updateAccessorySetting } from './service/accessorySettings';

// Switches of the paired band.
export { HapticFeedbackListItem } from './HapticFeedbackListItem';
export {
  initializeMediaControlsSettingHandler,
  initializePhoneCallsSettingHandler,
  initializeTextMessagesSettingHandler,
  isHapticsSettingEnabled,
  isMediaControlsSettingEnabled,
  isPhoneCallsSettingEnabled,
  isTextMessagesSettingEnabled,
  toggleHapticsSetting,
  toggleMediaControlsSetting,
  togglePhoneCallsSetting,
  toggleTextMessagesSetting,
} from './switches/switches';
export { useHapticsSetting } from './switches/useHapticsSetting';

// Functions for the manifest.
export { addAppDeviceSettingsUpdateEventHandler } from './service/updateEvents';
export { initializeAccessorySettingHandlers } from './switches/initializeAccessorySettingHandlers';
