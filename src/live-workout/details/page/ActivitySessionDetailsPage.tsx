/*
 * Feeds the page's parameters to ActivitySessionDetailsPageFc and, while the phone holds a workout
 * that isn't stored yet, adds an error banner and a pull that sends it.
 */
import { useLocalWorkout } from '#activity/data';
import { usePageParams } from '#core/navigation';
import { sendWaitingWorkouts } from '#live-workout/engine';
import { liveWorkoutLocalization } from '#live-workout/strings';

import { ActivitySessionDetailsPageFc } from './ActivitySessionDetailsPageFc';

const { getString } = liveWorkoutLocalization;

/** The phone has the workout, and a pull sends it. */
const WAITING = {
  errorBannerContent: {
    header: getString('activity_detail_page_error_banner_update_failure_header'),
    body: getString('activity_detail_page_error_banner_update_failure_body'),
  },
  onRefresh: sendWaitingWorkouts,
};

export default function ActivitySessionDetailsPage() {
  const params = usePageParams<'ActivitySessionDetailsPage'>();
  const local = useLocalWorkout(params.sessionId);
  const isWaiting = !!local && !local.isStored;

  // WAITING comes last, so its banner and onRefresh win over parameters of the same name.
  // Spreading false adds nothing.
  return <ActivitySessionDetailsPageFc {...params} {...(isWaiting && WAITING)} />;
}
