import * as v from 'valibot';

import { nativeEvent } from '../nativeEvent';
import { nativeModule } from '../nativeModule';

/**
 * Whether notices are allowed. Phones may have other statuses, but only "Authorized" means yes. It's
 * "NotDetermined" until the application has asked. Only Android before version 13 allows them unasked.
 */
export type NotificationAuthorizationStatus = 'Authorized' | 'NotDetermined' | 'Denied';

export interface NativeNotification {
  /** The notice's id. A notice replaces an earlier one with the same id. */
  id: string;
  title: string;
  body: string;
  /** Data that the application gets when the notice is opened. */
  notificationInfo: object | null;
}

export interface NotificationTrigger {
  /** The time in epoch milliseconds, as a decimal number in a text. */
  scheduledDateTimeEpochMs: string;
}

/**
 * Notices that the phone shows for the application, even while it's closed. iOS refuses one that is
 * planned before they are allowed, so the shell keeps it until then.
 */
export interface NotificationsModule {
  sendInstantNotification(notification: NativeNotification): void;
  scheduleNotification(notification: NativeNotification, trigger: NotificationTrigger): void;
  deleteScheduledNotification(notification: NativeNotification, trigger: NotificationTrigger): void;
  /**
   * Returns the `notificationInfo` of the notice that was opened last, but only once, and otherwise
   * null. It's kept during a start. Push notices have one too: `{ type: 'deeplinking', payload: {
   * uri } }` with a link opens that page. How the push itself contains the link is up to the shell
   * and the sender. On phones without this, a notice opens the application, but no particular page.
   */
  takeOpenedNotificationInfo?(): Promise<unknown>;

  getNotificationAuthorizationStatus(): Promise<NotificationAuthorizationStatus>;
  /** Returns whether notices are allowed. The phone only asks the person the first time. */
  triggerFirstTimeNotificationPermissionPrompt(): Promise<boolean>;
  /** Opens the application's page in the phone's settings. */
  goToOSNotificationSettings(): void;
}

export interface NotificationsEvents {
  /** Sent when a notice was tapped. Its data can be read with `takeOpenedNotificationInfo`. */
  NotificationOpened: null;
}

export const NativeNotifications = nativeModule<NotificationsModule>('NotificationsModule');

export const onNotificationOpened = nativeEvent(
  'NotificationsModule',
  'NotificationOpened',
  v.unknown(),
);
