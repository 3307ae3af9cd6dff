import { Notifications } from '#platform/notifications';

import {
  getScheduledNotificationsStore,
  updateScheduledNotificationsStore,
} from './reminderStorage';

/** Those that remind of the correctives. */
export async function deleteAllScheduledNotifications(): Promise<void> {
  const reminders = await getScheduledNotificationsStore();
  if (reminders.size === 0) return;
  for (const { scheduledDateTime, ...notice } of reminders.values()) {
    Notifications.deleteScheduledNotification(notice, { scheduledDateTime });
  }
  await updateScheduledNotificationsStore(new Map());
}
