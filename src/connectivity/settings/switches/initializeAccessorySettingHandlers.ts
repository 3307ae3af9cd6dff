/*
 * Copies three settings of the paired band into the store as notification switches. A setting that
 * the band lacks arrives as undefined and is dispatched as off, and so is each of them when the
 * band is removed.
 */
import { dispatch, updateBandNotificationSetting } from '#core/store';
import { SettingFeatureV1 } from '#native/band-settings';

import { followSetting } from '../service/followSetting';
import {
  isMediaControlsSettingEnabled,
  isPhoneCallsSettingEnabled,
  isTextMessagesSettingEnabled,
} from './switches';

/**
 * Kept outside the function so that the next call can end these followers. Otherwise each change
 * would be dispatched twice.
 */
let stops: (() => void)[] = [];

/**
 * Keeps the store's switches for notifications up to date with the band. A second call replaces the
 * first.
 */
export async function initializeAccessorySettingHandlers(): Promise<void> {
  for (const stop of stops) stop();
  stops = [
    followSetting(SettingFeatureV1.PHONE_CALLS_V1, (setting) =>
      dispatch(updateBandNotificationSetting('phoneCalls', isPhoneCallsSettingEnabled(setting))),
    ),
    followSetting(SettingFeatureV1.TEXT_MESSAGES_V1, (setting) =>
      dispatch(
        updateBandNotificationSetting(
          'textMessageForwarding',
          isTextMessagesSettingEnabled(setting),
        ),
      ),
    ),
    followSetting(SettingFeatureV1.MUSIC_CONTROLS_V1, (setting) =>
      dispatch(
        updateBandNotificationSetting('mediaControls', isMediaControlsSettingEnabled(setting)),
      ),
    ),
  ];
}
