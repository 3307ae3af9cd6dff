export { scheduleLinkCheckNotification, scheduleNotificationsForGoal } from './developer';
export {
  cancelAllNotifications,
  debugLogNotificationsSummary,
  offerReminders,
  syncAndScheduleStateBasedNotifications,
} from './reminders';
