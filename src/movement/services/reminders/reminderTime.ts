import { storedReminderTime } from '../../base/storedValues';

const DEFAULT_NOTIFICATION_TIME = { notificationMinutes: 0, notificationHour: 9, isSet: false };

/**
 * When the person wants to be reminded of their correctives: at nine, unless they have chosen a time.
 * Nothing here asks: no reminder is planned.
 */
export const getNotificationsOverview = async () =>
  (await storedReminderTime.read()) ?? DEFAULT_NOTIFICATION_TIME;

export const updateNotificationsOverview = (hour: number, minutes: number, isSet: boolean) =>
  storedReminderTime.write({ notificationMinutes: minutes, notificationHour: hour, isSet });
