import { attempt, metrics } from '../telemetry';
import { isScheduled } from '../tracker/FeatureDiscoveryTracker';
import {
  changeTracker,
  saveFeatureDiscoveryTrackerToAsyncStorage,
} from '../tracker/trackerStorage';
import { isFeatureDiscoveryNotificationsEnabled } from './eligibility';
import { deleteLocalNotification, scheduleLocalNotification } from './localNotification';

const NAME = 'newYearNewYouNotification';

/** For somebody who hasn't tried the weekly menus. It does nothing outside the season. */
export function scheduleNewYearNewYouNotification(): Promise<void> {
  return changeTracker(async (tracker) => {
    // Planned anew on its own day, it would come a year later.
    if (isScheduled(tracker, NAME) || !(await isFeatureDiscoveryNotificationsEnabled())) return;

    await scheduleLocalNotification(tracker, NAME);
    await saveFeatureDiscoveryTrackerToAsyncStorage(tracker);
    if (isScheduled(tracker, NAME)) {
      metrics.recordCounter('NewYearNewYouNotificationScheduleComplete', 'Count');
    }
  });
}

/** For the end of the menus' introduction. Never rejects. */
export async function deleteNewYearNewYouNotificationOnFtueCompletion(): Promise<void> {
  await attempt('FtueCompletionProcessing', 'Error withdrawing the new-year notification:', () =>
    changeTracker(async (tracker) => {
      deleteLocalNotification(tracker, NAME);
      await saveFeatureDiscoveryTrackerToAsyncStorage(tracker);
    }),
  );
}
