import { logEvent } from './createEventLogger';

/** Attributes of a notification, toast or banner: the feature that shows it, and its subject. */
export interface NotificationAnalyticsProps {
  notificationDomain?: string;
  notificationCategory?: string;
  notificationContentId?: string;
}

export interface NotificationLogEvent extends NotificationAnalyticsProps {
  notificationType: 'SYSTEM' | 'TOAST' | 'BANNER';
  /** What happened, such as "INSTANT_SENT", "SCHEDULED", "DELETED", "SUBMITTED" or "PRESSED". */
  notificationAction: string;
}

export function sendNotificationLogEvent(event: NotificationLogEvent): void {
  // Each field is named here, because the record may have more, and a notification's text must not
  // be sent.
  void logEvent('notification', {
    notificationType: event.notificationType,
    notificationAction: event.notificationAction,
    notificationDomain: event.notificationDomain,
    notificationCategory: event.notificationCategory,
    notificationContentId: event.notificationContentId,
  });
}

interface SyncToastLogEvent {
  toastType: string;
  toastAction: string;
}

export function sendSyncToastLogEvent({ toastType, toastAction }: SyncToastLogEvent): void {
  void logEvent('sync_toast', { toastType, toastAction });
}
