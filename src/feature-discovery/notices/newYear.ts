import { attempt, metrics } from '../telemetry';
import { isScheduled } from '../tracker/FeatureDiscoveryTracker';
import {
  changeTracker,
  saveFeatureDiscoveryTrackerToAsyncStorage,
} from '../tracker/trackerStorage';
import { isFeatureDiscoveryNotificationsEnabled } from './eligibility';
import { deleteLocalNotification, scheduleLocalNotification } from './localNotification';

const NAME = 'newYearNewYouNotification';

/**
 * Schedules the notice for people who haven't tried the weekly menus. It does nothing outside the
 * season.
 */
export function scheduleNewYearNewYouNotification(): Promise<void> {
  return changeTracker(async (tracker) => {
    // If it's scheduled already, it stays. On its own day, it would otherwise move to the next
    // year.
    if (isScheduled(tracker, NAME) || !(await isFeatureDiscoveryNotificationsEnabled())) return;

    await scheduleLocalNotification(tracker, NAME);
    await saveFeatureDiscoveryTrackerToAsyncStorage(tracker);
    if (isScheduled(tracker, NAME)) {
      metrics.recordCounter('NewYearNewYouNotificationScheduleComplete', 'Count');
    }
  });
}

/** Withdraws the notice when the introduction of the menus is completed. Never rejects. */
export async function deleteNewYearNewYouNotificationOnFtueCompletion(): Promise<void> {
  await attempt('FtueCompletionProcessing', 'Error withdrawing the new-year notification:', () =>
    changeTracker(async (tracker) => {
      deleteLocalNotification(tracker, NAME);
      await saveFeatureDiscoveryTrackerToAsyncStorage(tracker);
    }),
  );
}
