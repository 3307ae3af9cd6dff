export {
  nocturoNotificationSettingsCountBehaviorSubject,
  storeNocturoSettings,
} from './notificationSettings';
