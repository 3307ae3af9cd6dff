import { logEvent } from './createEventLogger';

/** Whose notice, toast or banner it is, and what about. */
export interface NotificationAnalyticsProps {
  notificationDomain?: string;
  notificationCategory?: string;
  notificationContentId?: string;
}

export interface NotificationLogEvent extends NotificationAnalyticsProps {
  notificationType: 'SYSTEM' | 'TOAST' | 'BANNER';
  /** Such as "INSTANT_SENT", "SCHEDULED", "DELETED", "SUBMITTED" or "PRESSED". */
  notificationAction: string;
}

export function sendNotificationLogEvent(event: NotificationLogEvent): void {
  // Field by field: the record may be a larger one, and what a notice says must not go along.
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
