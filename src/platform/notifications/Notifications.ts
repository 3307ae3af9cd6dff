import type { DateTime } from 'luxon';

import { type NativeNotification, NativeNotifications, type NotificationTrigger } from '#native';
import {
  type NotificationAnalyticsProps,
  type NotificationLogEvent,
  sendNotificationLogEvent,
} from '#platform/analytics';
import { createMetrics, successRateSyncFunction } from '#platform/metrics';

import { log } from './log';
import type { NotificationContent } from './NotificationContent';
import {
  drawNotificationId,
  hasPassedOnId,
  holdNotificationId,
  releaseNotificationId,
} from './notificationIds';

const metrics = createMetrics({
  serviceName: 'Notification',
  metrics: { legacyNotificationSignature: ['Count'] },
});

interface Schedule {
  scheduledDateTime: DateTime;
}

type IdentifiedContent = NotificationContent & { id: string };

function toNativeInfo(
  info: NotificationContent['notificationInfo'],
  metadata: NotificationLogEvent,
): object | null {
  if (info === null) return null;
  if (typeof info !== 'string') return { ...info, metadata };

  log.warn(
    'Stop passing string to notificationInfo! The string will be dropped, pass an object of type NotificationInfo instead',
  );
  metrics.recordCounter('legacyNotificationSignature', 'Count');
  return null;
}

function toTrigger({ scheduledDateTime }: Schedule): NotificationTrigger {
  if (!scheduledDateTime.isValid) throw new RangeError("A notice's time is not a valid time.");
  return { scheduledDateTimeEpochMs: scheduledDateTime.toMillis().toFixed(0) };
}

/** Sends a notification to the phone with its analytics metadata, then logs that as an event. */
function forward(
  notificationAction: 'INSTANT_SENT' | 'SCHEDULED' | 'DELETED',
  { id, title, body, notificationInfo }: IdentifiedContent,
  analytics: NotificationAnalyticsProps | undefined,
  callPhone: (notification: NativeNotification) => void,
) {
  const metadata: NotificationLogEvent = {
    notificationType: 'SYSTEM',
    notificationAction,
    notificationDomain: analytics?.notificationDomain,
    notificationCategory: analytics?.notificationCategory,
    notificationContentId: analytics?.notificationContentId,
  };
  callPhone({ id, title, body, notificationInfo: toNativeInfo(notificationInfo, metadata) });
  sendNotificationLogEvent(metadata);
}

function sendInstantNotificationNoMetrics(
  content: NotificationContent,
  analytics?: NotificationAnalyticsProps,
): void {
  forward('INSTANT_SENT', { ...content, id: drawNotificationId() }, analytics, (notification) =>
    NativeNotifications.sendInstantNotification(notification),
  );
}

/** Schedules a notification with an id. It replaces a pending one with the same id. */
export function scheduleIdentified(
  content: IdentifiedContent,
  schedule: Schedule,
  analytics?: NotificationAnalyticsProps,
): void {
  forward('SCHEDULED', content, analytics, (notification) =>
    NativeNotifications.scheduleNotification(notification, toTrigger(schedule)),
  );
  holdNotificationId(content.id, schedule.scheduledDateTime.toMillis());
}

/** Schedules a notification, and answers its id, which is needed to delete it. */
function scheduleNotification(
  content: NotificationContent,
  schedule: Schedule,
  analytics?: NotificationAnalyticsProps,
): string {
  const id = drawNotificationId();
  scheduleIdentified({ ...content, id }, schedule, analytics);
  return id;
}

/**
 * Deletes a pending notification. One that has already been shown stays, and so does a newer one
 * that has its id by now.
 */
function deleteScheduledNotification(
  scheduled: IdentifiedContent,
  schedule: Schedule,
  analytics?: NotificationAnalyticsProps,
): void {
  if (hasPassedOnId(scheduled.id, schedule.scheduledDateTime.toMillis())) return;

  forward('DELETED', scheduled, analytics, (notification) =>
    NativeNotifications.deleteScheduledNotification(notification, toTrigger(schedule)),
  );
  releaseNotificationId(scheduled.id);
}

/** The phone's local notifications. Each function returns as soon as the phone has been told. */
export const Notifications = {
  sendInstantNotification: successRateSyncFunction(
    'Notifications',
    'sendInstantNotification',
  )(sendInstantNotificationNoMetrics),
  sendInstantNotificationNoMetrics,
  scheduleNotification,
  deleteScheduledNotification,
  NativeNotifications,
};
