// For the notification settings.
export { storeNocturoSettings } from '#bedside/contributions';
export { nocturoNotificationSettingsCountBehaviorSubject } from '#bedside/device';
