import { storedReminderTime } from '../../base/storedValues';

const DEFAULT_NOTIFICATION_TIME = { notificationMinutes: 0, notificationHour: 9, isSet: false };

/**
 * Gives when the person wants to be reminded of their correctives. The default is nine o'clock. No
 * reminder is planned at present.
 */
export const getNotificationsOverview = async () =>
  (await storedReminderTime.read()) ?? DEFAULT_NOTIFICATION_TIME;

export const updateNotificationsOverview = (hour: number, minutes: number, isSet: boolean) =>
  storedReminderTime.write({ notificationMinutes: minutes, notificationHour: hour, isSet });
