/*
 * Stores which notices are passed on to the band. One action serves the different settings and
 * names the setting in its payload, so the name is checked when the action is handled.
 */
import type { CommonHandlers } from './CommonHandlers';
import type { BandNotificationSetting } from './CommonInitState';

export function updateBandNotificationSetting(key: BandNotificationSetting, value: boolean) {
  return { type: 'UPDATE_BAND_NOTIFICATION_SETTING', payload: { key, value } } as const;
}

export const bandNotificationsActionCreators = { updateBandNotificationSetting };

export const bandNotificationSettingsReducer: CommonHandlers<
  typeof bandNotificationsActionCreators
> = {
  // The type of `key` doesn't bind an action that was built by hand, so an unknown one throws
  // before anything is set.
  UPDATE_BAND_NOTIFICATION_SETTING(state, { payload: { key, value } }) {
    const toggles = state.bandNotificationSettingsState;
    // This is checked, as a record would silently drop an unknown key.
    if (!Object.hasOwn(toggles.toObject(), key))
      throw new Error(`The band has no notification setting "${key}".`);
    return state.set('bandNotificationSettingsState', toggles.set(key, value));
  },
};
