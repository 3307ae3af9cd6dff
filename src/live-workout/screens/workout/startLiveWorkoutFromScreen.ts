import { appLocalization } from '#activity/strings';
import { ActivitySessionOrigin } from '#biometrics/requests';
import { getOngoingLiveWorkoutType, singletonLiveWorkoutApiManager } from '#live-workout/engine';
import { SessionSubtype } from '#platform/health-data';
import { toastApi } from '#ui/toasts';

const TOAST_ID = 'live_workout_start_failure_error_toast';

/**
 * Without a type, of the one that storage holds. Resolves to whether the workout has begun: the page
 * follows it by itself.
 */
export async function startLiveWorkoutFromScreen(activityType?: SessionSubtype): Promise<boolean> {
  const type = activityType ?? (await getOngoingLiveWorkoutType().catch(() => null));
  const result = singletonLiveWorkoutApiManager.startLiveWorkout(
    type ?? SessionSubtype.Other,
    ActivitySessionOrigin.ActivityDomain,
  );
  if (result.type !== 'Failure') return true;

  toastApi.showToast(
    {
      toastCategory: 'activity',
      toastID: TOAST_ID,
      toastType: 'error',
      text: appLocalization.getString('live_workout_start_failure_error_toast_text'),
    },
    {
      notificationCategory: 'activity',
      notificationContentId: TOAST_ID,
      notificationDomain: 'Activity',
    },
  );
  return false;
}
