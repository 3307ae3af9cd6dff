// Both functions change the tracker in place, and the caller has to store it.

import { DateTime } from 'luxon';

import { Notifications } from '#platform/notifications';

import { log } from '../telemetry';
import {
  isScheduled,
  type FeatureDiscoveryTracker,
  type NotificationName,
} from '../tracker/FeatureDiscoveryTracker';
import { featureDiscoveryNotificationConstants } from './definitions';
import { getCurrentDateTimeUtc, getNotificationDisplayTime } from './displayTime';

/**
 * Scheduling and deletion both build their content here, so the two calls describe a notice in the
 * same way.
 */
function contentOf(name: NotificationName) {
  const { title, description, deepLink } = featureDiscoveryNotificationConstants[name];
  return { title, body: description, notificationInfo: deepLink };
}

function analyticsOf(name: NotificationName) {
  return {
    notificationDomain: 'NOTIFICATIONS',
    notificationCategory: 'FEATURE_DISCOVERY',
    notificationContentId: name,
  };
}

/**
 * For a rule with jitter, each call draws a new random time. Whoever needs the same moment twice
 * has to keep the result, as `scheduleLocalNotification` does.
 */
export function displayTimeOf(tracker: FeatureDiscoveryTracker, name: NotificationName) {
  const { displayTime } = featureDiscoveryNotificationConstants[name];
  return getNotificationDisplayTime(tracker.oobeCompleteTime, displayTime);
}

/**
 * It can be called for any name: without a pending notice it logs and leaves the tracker as it is.
 * A withdrawn notice keeps an entry, marked 'CANCELED', with its id and display time cleared.
 */
export function deleteLocalNotification(
  tracker: FeatureDiscoveryTracker,
  name: NotificationName,
): void {
  const entry = tracker[name];
  if (!entry) {
    log.debug(
      `deleteNotification: scheduledNotification for ${name} not available in local storage, returning.`,
    );
    return;
  }

  const id = entry.notificationId;
  const scheduledDateTime = DateTime.fromISO(entry.notificationDisplayTime ?? '');
  // The platform call below needs both the id and the time, so a scheduled status alone isn't
  // enough.
  if (!isScheduled(tracker, name) || id === null || !scheduledDateTime.isValid) {
    log.debug('trying to delete a notification that is not scheduled, skip deleting notification');
    return;
  }

  // The time comes from the tracker's entry and isn't worked out again, as jitter would give a
  // different one. This has to happen before the entry is overwritten, which drops the id.
  Notifications.deleteScheduledNotification(
    { ...contentOf(name), id },
    { scheduledDateTime },
    analyticsOf(name),
  );
  tracker[name] = {
    notificationId: null,
    notificationStatus: 'CANCELED',
    notificationDisplayTime: null,
    notificationProcessedTime: getCurrentDateTimeUtc(),
  };
}

/**
 * Schedules a notice. It replaces a pending one of the same name, whose id would otherwise be lost.
 */
export async function scheduleLocalNotification(
  tracker: FeatureDiscoveryTracker,
  name: NotificationName,
): Promise<void> {
  // The old notice goes before the new one is checked. If the checks below then refuse, nothing is
  // pending any more and the entry stays 'CANCELED'.
  if (isScheduled(tracker, name)) deleteLocalNotification(tracker, name);

  const time = displayTimeOf(tracker, name);
  if (!time) {
    log.debug('scheduleLocalNotification: No notificationDisplayTime. Skipping.');
    return;
  }
  // The check gets the very moment that is scheduled and stored below, so all three agree even
  // with jitter.
  if (!(await featureDiscoveryNotificationConstants[name].shouldShowNotification(tracker, time))) {
    log.debug(`scheduleLocalNotification: ${name} not eligible to be scheduled. Skipping.`);
    return;
  }

  // Nothing is awaited between this call and the change of the tracker, so the id, which a later
  // withdrawal needs, is recorded at once.
  const notificationId = Notifications.scheduleNotification(
    contentOf(name),
    { scheduledDateTime: time },
    analyticsOf(name),
  );
  log.debug(`scheduleLocalNotification: notificationId for ${name}: ${notificationId}`);
  tracker[name] = {
    notificationId,
    notificationStatus: 'SCHEDULED',
    notificationDisplayTime: time.toISO(),
    notificationProcessedTime: getCurrentDateTimeUtc(),
  };
}
