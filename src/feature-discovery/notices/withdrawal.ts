import { DateTime } from 'luxon';

import { isYoungerThan, ONE_HOUR_MS } from '#platform/utilities';

import { startPushPreferencesUpdate } from '../push/checkAndUpdatePushPreferences';
import { attempt, log, metrics } from '../telemetry';
import {
  currentActiveNotifications,
  isScheduled,
  type FeatureDiscoveryTracker,
} from '../tracker/FeatureDiscoveryTracker';
import {
  changeTracker,
  clearFeatureDiscoveryTrackerFromAsyncStorage,
  getFeatureDiscoveryTrackerFromAsyncStorage,
  saveFeatureDiscoveryTrackerToAsyncStorage,
} from '../tracker/trackerStorage';
import { FIRST_DAY } from './definitions';
import { deleteLocalNotification } from './localNotification';

/** Use of the application within this time after onboarding still counts as the first visit. */
const MINIMUM_ENGAGEMENT_DELAY_MS = ONE_HOUR_MS;

/** Withdraws every notice, and removes the tracker. */
export function deleteFeatureDiscoveryNotifications(): Promise<void> {
  return changeTracker(async (tracker) => {
    log.debug(`Deleting all notifications: ${JSON.stringify(tracker)}`);
    for (const name of currentActiveNotifications) {
      const rate = isScheduled(tracker, name) ? 1 : 0;
      deleteLocalNotification(tracker, name);
      metrics.recordCounter(`DeletedFeatureDiscoveryNotification-${name}`, 'Rate', rate);
    }
    await clearFeatureDiscoveryTrackerFromAsyncStorage();
  });
}

async function deleteAllAndLog(successLine: string): Promise<void> {
  await deleteFeatureDiscoveryNotifications();
  log.debug(successLine);
}

/**
 * Withdraws notices that aren't needed any more, when the main experience begins. Never rejects.
 */
export async function processFeatureDiscoveryOnMainExperience(): Promise<void> {
  startPushPreferencesUpdate('onMainExperience', null);
  await attempt(
    'OnMainExperienceProcessing',
    'Error during processFeatureDiscoveryOnMainExperienceflow:',
    () => deleteAllAndLog('Completed processFeatureDiscoveryOnMainExperience'),
  );
}

/**
 * Does the same at a return to the foreground, as people may not restart the application in their
 * first days.
 */
export async function processFeatureDiscoveryOnReturn(): Promise<void> {
  const { oobeCompleteTime } = await getFeatureDiscoveryTrackerFromAsyncStorage();
  if (!oobeCompleteTime) return;

  const isFirstVisit = isYoungerThan(Date.parse(oobeCompleteTime), MINIMUM_ENGAGEMENT_DELAY_MS);
  if (!isFirstVisit) await processFeatureDiscoveryOnMainExperience();
}

/** Withdraws all notices after the switch has changed, in either direction. Never rejects. */
export async function processNotificationsOnDailyNotificationToggle(
  source: string,
  isOn: boolean,
): Promise<void> {
  await attempt(
    'DailyNotificationToggledProcessing',
    'Error processing notifications on toggling daily notifications:',
    () => deleteAllAndLog(`Completed DailyNotificationToggle ${source} / settingEnabled: ${isOn}`),
  );
}

/**
 * Withdraws all notices after the switch has changed, in either direction, and informs the push
 * service. Never rejects.
 */
export async function processNotificationsOnFeatureDiscoveryToggle(isOn: boolean): Promise<void> {
  startPushPreferencesUpdate('onFeatureDiscoverToggle', isOn);
  await attempt(
    'SettingsToggledProcessing',
    'Error attempting to process notifications on toggle of featureDiscovery setting:',
    () => deleteAllAndLog(`Completed FeatureDiscoveryToggle / settingEnabled: ${isOn}`),
  );
}

/** Withdraws the welcome notice if the person returns on the first day. */
export function deleteNotificationWhenUserEngaged(known: FeatureDiscoveryTracker): Promise<void> {
  return changeTracker(async (tracker) => {
    if (!tracker.oobeCompleteTime) {
      log.debug(
        'should never reach this point, notification is only deleted when user engage with app, instead of going through oobe',
      );
      return;
    }

    const elapsedMs = Date.now() - DateTime.fromISO(tracker.oobeCompleteTime).toMillis();
    if (elapsedMs > MINIMUM_ENGAGEMENT_DELAY_MS && elapsedMs < FIRST_DAY.toMillis()) {
      deleteLocalNotification(tracker, 'firstDayNotification');
      await saveFeatureDiscoveryTrackerToAsyncStorage(tracker);
    }
  }, known);
}

async function markScanAsDone(tracker: FeatureDiscoveryTracker): Promise<void> {
  if (!tracker.oobeCompleteTime) {
    log.debug(
      'Existing user without oobeCompleteTime, skipping processing of feature discovery notifications.',
    );
    return;
  }
  deleteLocalNotification(tracker, 'vbcNotification');
  await saveFeatureDiscoveryTrackerToAsyncStorage({ ...tracker, vbcScanCompleted: true });
}

/** Withdraws the reminder of the first body scan after a scan or a press on it. Never rejects. */
export async function deleteNotificationOnVbcScanOrReminder(): Promise<void> {
  await attempt(
    'VbcScanOrReminderProcessing',
    'error when attempting to delete notification after VBC scan:',
    () => changeTracker(markScanAsDone),
  );
}
