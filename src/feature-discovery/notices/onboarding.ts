import { DateTime } from 'luxon';

import { isAndroid } from '#native';
import { NativeNotifications } from '#platform/notifications';

import { startPushPreferencesUpdate } from '../push/checkAndUpdatePushPreferences';
import { log, metrics } from '../telemetry';
import {
  isScheduled,
  oobeNotifications,
  type FeatureDiscoveryTracker,
  type NotificationName,
} from '../tracker/FeatureDiscoveryTracker';
import { recordNotificationAuthorizationChange } from '../tracker/recordNotificationAuthorizationChange';
import {
  changeTracker,
  saveFeatureDiscoveryTrackerToAsyncStorage,
} from '../tracker/trackerStorage';
import { getCurrentDateTimeUtc } from './displayTime';
import { isFeatureDiscoveryNotificationsEnabled } from './eligibility';
import { displayTimeOf, scheduleLocalNotification } from './localNotification';

/**
 * Schedules notices and stores their ids. This is also done after a failure, as a notice without
 * its id can't be withdrawn.
 */
async function scheduleAndStore(
  tracker: FeatureDiscoveryTracker,
  names: readonly NotificationName[],
): Promise<FeatureDiscoveryTracker> {
  try {
    for (const name of names) await scheduleLocalNotification(tracker, name);
  } finally {
    await saveFeatureDiscoveryTrackerToAsyncStorage(tracker);
  }
  return tracker;
}

let hasJustCompleted = false;

/** Whether the main experience that begins now follows onboarding. */
export function leadsFromOnboarding(): boolean {
  const answer = hasJustCompleted;
  hasJustCompleted = false;
  return answer;
}

/** Stores that onboarding begins or has ended, and returns the tracker. */
export function storeOobeUpdateInFeatureDiscoveryTracker(
  type: 'start' | 'complete',
): Promise<FeatureDiscoveryTracker> {
  hasJustCompleted = type === 'complete';
  return changeTracker(async (tracker) => {
    log.debug(`storeOobeUpdateInFeatureDiscoveryTracker type: ${type}`);
    const now = getCurrentDateTimeUtc();

    if (type === 'complete') {
      metrics.recordCounter('OobeComplete', 'Count');
      // The permission is recorded here, as onboarding asks for it.
      return recordNotificationAuthorizationChange({ ...tracker, oobeCompleteTime: now });
    }

    const authorizationStatus = await NativeNotifications.getNotificationAuthorizationStatus();
    const started = { ...tracker, oobeStartTime: now, authorizationStatus };
    await saveFeatureDiscoveryTrackerToAsyncStorage(started);
    return started;
  });
}

/**
 * Schedules the notices, if they are allowed. This also informs the push service, without waiting
 * for it.
 */
export function processNotificationsOnOobeComplete(
  completed: FeatureDiscoveryTracker,
): Promise<FeatureDiscoveryTracker> {
  const completionTime = DateTime.fromISO(completed.oobeCompleteTime ?? '');
  startPushPreferencesUpdate(
    'afterOobe',
    null,
    completionTime.isValid ? completionTime : undefined,
  );

  return changeTracker(async (tracker) => {
    log.debug('processNotificationsOnOobeComplete: scheduling notifications after oobe complete');
    const isEnabled = await isFeatureDiscoveryNotificationsEnabled();
    await scheduleAndStore(tracker, isEnabled ? oobeNotifications : []);
    metrics.recordCounter('NotificationsScheduledOnOobeComplete', 'Count');
    return tracker;
  }, completed);
}

/** Schedules notices again that aren't due yet, as Android may forget an application's alarms. */
export async function rescheduleOobeNotificationsOnMainExperience(
  known: FeatureDiscoveryTracker,
): Promise<FeatureDiscoveryTracker> {
  if (!isAndroid()) {
    log.debug('Re-scheduling of notifications only needed for Android. Skipping.');
    return known;
  }

  return changeTracker((tracker) => {
    const now = DateTime.now();
    const pending = oobeNotifications.filter((name) => {
      const time = displayTimeOf(tracker, name);
      return isScheduled(tracker, name) && time !== undefined && now <= time;
    });
    return scheduleAndStore(tracker, pending);
  }, known);
}
