// The notification settings need this function.
export { storeNocturoSettings } from '#bedside/contributions';
export { nocturoNotificationSettingsCountBehaviorSubject } from '#bedside/device';
