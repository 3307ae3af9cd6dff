/*
 * Stores which notices the phone shows. The creators share one payload, `{ enabled }`, and differ
 * in the action's type, so `setToggle` can make their handlers from no more than a field name.
 */
import type { CommonHandlers } from './CommonHandlers';
import type { CommonInitState, NotificationSettingsFields } from './CommonInitState';

export function lowBatteryNotificationChanged(enabled: boolean) {
  return { type: 'LOW_BATTERY_NOTIFICATION', payload: { enabled } } as const;
}

export function batteryChargedNotificationChanged(enabled: boolean) {
  return { type: 'BATTERY_CHARGED_NOTIFICATION', payload: { enabled } } as const;
}

export function featureDiscoveryNotificationChanged(enabled: boolean) {
  return { type: 'FEATURE_DISCOVERY_NOTIFICATION', payload: { enabled } } as const;
}

export function completedActivitySessionNotificationChanged(enabled: boolean) {
  return { type: 'COMPLETED_ACTIVITY_SESSION_NOTIFICATION', payload: { enabled } } as const;
}

export function sedentaryTimeRemainingLowNotificationChanged(enabled: boolean) {
  return { type: 'SEDENTARY_TIME_REMAINING_LOW_NOTIFICATION', payload: { enabled } } as const;
}

export const notificationSettingsActionCreators = {
  lowBatteryNotificationChanged,
  batteryChargedNotificationChanged,
  featureDiscoveryNotificationChanged,
  completedActivitySessionNotificationChanged,
  sedentaryTimeRemainingLowNotificationChanged,
};

/**
 * Returns a handler instead of handling an action itself. The field is fixed when the table is
 * built, as the payload doesn't name it: `setToggle('batteryLow')` with `enabled: true` turns that
 * toggle on and leaves the other four.
 */
function setToggle(toggle: keyof NotificationSettingsFields) {
  return (state: CommonInitState, { payload }: { payload: { enabled: boolean } }) =>
    state.update('notificationSettingsState', (toggles) => toggles.set(toggle, payload.enabled));
}

/**
 * This table alone ties an action to its field. The compiler finds a missing row, but not a row
 * with the wrong field, as `setToggle` accepts any toggle.
 */
export const notificationSettingsReducer: CommonHandlers<
  typeof notificationSettingsActionCreators
> = {
  LOW_BATTERY_NOTIFICATION: setToggle('batteryLow'),
  BATTERY_CHARGED_NOTIFICATION: setToggle('batteryCharged'),
  FEATURE_DISCOVERY_NOTIFICATION: setToggle('featureDiscovery'),
  COMPLETED_ACTIVITY_SESSION_NOTIFICATION: setToggle('completedActivitySession'),
  SEDENTARY_TIME_REMAINING_LOW_NOTIFICATION: setToggle('sedentaryTimeRemainingLow'),
};
