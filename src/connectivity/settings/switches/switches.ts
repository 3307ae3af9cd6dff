/*
 * Defines the band's on/off switches by telling createBandSwitch which feature and field each one
 * uses and which text to show when a write fails. The shared code does the rest, so the
 * definitions differ only in these values.
 */
import { SettingFeatureV1 } from '#native/band-settings';

import { createBandSwitch } from './createBandSwitch';

/**
 * The handler initializer is left out here, as useHapticsSetting follows this setting directly.
 */
export const { isEnabled: isHapticsSettingEnabled, toggle: toggleHapticsSetting } =
  createBandSwitch({
    feature: SettingFeatureV1.HAPTICS_V1,
    read: (data) => data.touchFeedbackEnabled,
    write: (touchFeedbackEnabled) => ({ touchFeedbackEnabled }),
    failureText: 'settings_device_touch_feedback_update_failure',
  });

export const {
  isEnabled: isPhoneCallsSettingEnabled,
  toggle: togglePhoneCallsSetting,
  initializeHandler: initializePhoneCallsSettingHandler,
} = createBandSwitch({
  feature: SettingFeatureV1.PHONE_CALLS_V1,
  // The result is compared with BOOLEAN_TRUE, so an absent field counts as off and the next toggle
  // turns it on.
  read: (data) => data.phoneCallsEnabled,
  write: (phoneCallsEnabled) => ({ phoneCallsEnabled }),
  failureText: 'settings_device_phone_calls_update_failure',
});

export const {
  isEnabled: isTextMessagesSettingEnabled,
  toggle: toggleTextMessagesSetting,
  initializeHandler: initializeTextMessagesSettingHandler,
} = createBandSwitch({
  feature: SettingFeatureV1.TEXT_MESSAGES_V1,
  read: (data) => data.textMessagesEnabled,
  // The data is built from the new position alone, so nothing from the current setting is carried
  // over.
  write: (textMessagesEnabled) => ({ textMessagesEnabled }),
  failureText: 'settings_device_text_messages_update_failure',
});

export const {
  isEnabled: isMediaControlsSettingEnabled,
  toggle: toggleMediaControlsSetting,
  initializeHandler: initializeMediaControlsSettingHandler,
} = createBandSwitch({
  feature: SettingFeatureV1.MUSIC_CONTROLS_V1,
  read: (data) => data.musicControlsEnabled,
  write: (musicControlsEnabled) => ({ musicControlsEnabled }),
  failureText: 'settings_device_media_controls_update_failure',
});
