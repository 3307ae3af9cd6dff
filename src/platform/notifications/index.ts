export { NativeNotifications } from '#native';

export { createPlannedNotices, type PlannedNotice } from './createPlannedNotices';
export type { NotificationInfo } from './NotificationContent';
export { restoreNotificationIds } from './notificationIds';
export { Notifications } from './Notifications';
export {
  checkPhonePermission,
  useArePhoneNotificationsForbidden,
} from './permission/phonePermission';
export { useNotificationPermission } from './permission/useNotificationPermission';
export { subscribeToNotificationLinks } from './subscribeToNotificationLinks';
