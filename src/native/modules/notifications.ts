import * as v from 'valibot';

import { nativeEvent } from '../nativeEvent';
import { nativeModule } from '../nativeModule';

/** A phone may answer with a further status of its own: only "Authorized" means yes. */
export type NotificationAuthorizationStatus = 'Authorized' | 'NotDetermined' | 'Denied';

export interface NativeNotification {
  /** A notice replaces an earlier one with the same id. */
  id: string;
  title: string;
  body: string;
  /** Comes back to the application when the notice is opened. */
  notificationInfo: object | null;
}

export interface NotificationTrigger {
  /** In decimal digits. */
  scheduledDateTimeEpochMs: string;
}

/** The notices that the phone shows for the application, also while that is closed. */
export interface NotificationsModule {
  sendInstantNotification(notification: NativeNotification): void;
  scheduleNotification(notification: NativeNotification, trigger: NotificationTrigger): void;
  deleteScheduledNotification(notification: NativeNotification, trigger: NotificationTrigger): void;
  /**
   * The `notificationInfo` of the notice that was opened last, once; else null. It waits through a start.
   * A push notice that was opened has one, too: `{ type: 'deeplinking', payload: { uri } }` with a link
   * opens that page. How the push itself carries the link is open, between the shell and who sends it.
   * Without this, a notice opens the application, and no page of it.
   */
  takeOpenedNotificationInfo?(): Promise<unknown>;

  getNotificationAuthorizationStatus(): Promise<NotificationAuthorizationStatus>;
  /** Answers whether notices are allowed. The phone asks the person only the first time. */
  triggerFirstTimeNotificationPermissionPrompt(): Promise<boolean>;
  /** Leaves the application for its page in the phone's settings. */
  goToOSNotificationSettings(): void;
}

export interface NotificationsEvents {
  /** A notice was tapped, and its info waits to be taken. */
  NotificationOpened: null;
}

export const NativeNotifications = nativeModule<NotificationsModule>('NotificationsModule');

export const onNotificationOpened = nativeEvent(
  'NotificationsModule',
  'NotificationOpened',
  v.unknown(),
);
