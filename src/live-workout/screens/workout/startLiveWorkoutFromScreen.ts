import { appLocalization } from '#activity/strings';
import { ActivitySessionOrigin } from '#biometrics/requests';
import { getOngoingLiveWorkoutType, singletonLiveWorkoutApiManager } from '#live-workout/engine';
import { SessionSubtype } from '#platform/health-data';

import { showErrorToast } from './showErrorToast';

/**
 * Without a type, it takes the stored one. Resolves to whether the workout has begun: the page
 * follows it by itself.
 */
export async function startLiveWorkoutFromScreen(activityType?: SessionSubtype): Promise<boolean> {
  const type = activityType ?? (await getOngoingLiveWorkoutType().catch(() => null));
  const result = singletonLiveWorkoutApiManager.startLiveWorkout(
    type ?? SessionSubtype.Other,
    ActivitySessionOrigin.ActivityDomain,
  );
  if (result.type !== 'Failure') return true;

  showErrorToast(
    'live_workout_start_failure_error_toast',
    appLocalization.getString('live_workout_start_failure_error_toast_text'),
    'Activity',
  );
  return false;
}
