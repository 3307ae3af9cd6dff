export { NativeNotifications } from '#native';

export type { NotificationContent, NotificationInfo } from './NotificationContent';
export { restoreNotificationIds } from './notificationIds';
export { Notifications } from './Notifications';
export { subscribeToNotificationLinks } from './subscribeToNotificationLinks';
