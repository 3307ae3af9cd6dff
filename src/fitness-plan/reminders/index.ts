export { scheduleLinkCheckNotification, scheduleNotificationsForGoal } from './developer';
export {
  cancelAllNotifications,
  debugLogNotificationsSummary,
  syncAndScheduleStateBasedNotifications,
} from './reminders';
