import { ActivitySessionOrigin } from '#biometrics/requests';
import { getOngoingLiveWorkoutType, singletonLiveWorkoutApiManager } from '#live-workout/engine';
import { liveWorkoutLocalization } from '#live-workout/strings';
import { SessionSubtype } from '#platform/health-data';
import { toastApi } from '#ui/toasts';

/**
 * Starts a workout, by default of the stored type. Resolves to whether it has begun. The page
 * follows it by itself.
 */
export async function startLiveWorkoutFromScreen(activityType?: SessionSubtype): Promise<boolean> {
  const type = activityType ?? (await getOngoingLiveWorkoutType().catch(() => null));
  const result = singletonLiveWorkoutApiManager.startLiveWorkout(
    type ?? SessionSubtype.Other,
    ActivitySessionOrigin.ActivityDomain,
  );
  if (result.type !== 'Failure') return true;

  const toastID = 'live_workout_start_failure_error_toast';
  const text = liveWorkoutLocalization.getString('live_workout_start_failure_error_toast_text');
  toastApi.showToast(
    { toastCategory: 'activity', toastID, toastType: 'error', text },
    {
      notificationCategory: 'activity',
      notificationContentId: toastID,
      notificationDomain: 'Activity',
    },
  );
  return false;
}
