import { getPfpDomain, pfpActionCreators } from '#fitness-plan';
import {
  commonActions,
  keepPlanWorkout,
  sendWaitingPlanWorkouts,
  strikeOffPlanWorkout,
} from '#fitness-plan/actions';
import {
  dispatchPFPAction,
  fitRecMetrics,
  pfpAnalyticsEventLogger,
  PfpLog,
} from '#fitness-plan/base';
import {
  countWorkoutsCompletedThisWeek,
  getIdOfRunningPlan,
  getWorkoutAdherenceGoal,
  type WorkoutCardData,
} from '#fitness-plan/data';
import { syncAndScheduleStateBasedNotifications } from '#fitness-plan/reminders';
import { showPfpInfoToast } from '#fitness-plan/strings';
import { rememberPerson } from '#platform/authentication';
import { launchDetailsPage } from '#programs';

/** How long to wait until a finished workout's session is stored. */
const WAIT_FOR_DETAILS_MS = 15_000;

const setAreRecommendationsLoading = (areLoading: boolean) =>
  dispatchPFPAction(pfpActionCreators.setAreRecommendationsLoading(areLoading));

const count = (event: 'userEnteredIntoWorkout' | 'userCompletedWorkout' | 'userCanceledWorkout') =>
  fitRecMetrics.recordCounter(event, 'Count', 1);

const tellNotCounted = () =>
  showPfpInfoToast('error_toast_workout_complete_failed_to_update_adherence');

const isPlanRunning = (planId: string | undefined) =>
  planId !== undefined && planId === getIdOfRunningPlan();

/**
 * Says that a workout hasn't counted yet. If it's kept, it will count as soon as the services can
 * be reached, unless the plan has ended.
 */
function tellNotYetCounted(planId: string | undefined, isKept: boolean): void {
  if (!isKept || !isPlanRunning(planId)) return tellNotCounted();
  void sendWaitingPlanWorkouts();
  showPfpInfoToast('toast_workout_counts_later');
}

interface PlanWorkout {
  recommendationId: string;
  planId: string | undefined;
  activitySessionId: string;
  contentId: string;
  contentType: string;
}

async function countForPlan(workout: PlanWorkout, isKept: boolean): Promise<void> {
  const { recommendationId, planId, activitySessionId, contentId, contentType } = workout;
  if (!isPlanRunning(planId)) {
    // Another plan may have begun since. A workout that is kept is still sent for its own plan.
    setAreRecommendationsLoading(false);
    return tellNotCounted();
  }
  const plan = getPfpDomain();
  const before = countWorkoutsCompletedThisWeek(plan);
  pfpAnalyticsEventLogger.logAdherenceEvent(
    before === undefined ? undefined : before + 1,
    getWorkoutAdherenceGoal(plan),
  );

  const isSamePerson = rememberPerson();
  const adherence = await commonActions.putAdherenceAndUpdateStatum(
    recommendationId,
    activitySessionId,
    contentId,
    contentType,
  );
  if (!isSamePerson()) return;
  if (!adherence) return tellNotYetCounted(planId, isKept);
  void syncAndScheduleStateBasedNotifications();
  await strikeOffPlanWorkout(activitySessionId);
}

/**
 * Returns the callbacks for a press on a workout of the plan: its page opens, and the plan learns
 * how it ends. The identifier is that of the recommendation set, and from "BETA 2" on that of the
 * recommendation.
 */
export const onPressLabsWorkoutCardCallbacks =
  (cardData: WorkoutCardData, recommendationId: string) => (): void => {
    const { title, contentId, revisionId, contentType } = cardData;
    const planId = getIdOfRunningPlan();
    const toWorkout = (activitySessionId: string): PlanWorkout => ({
      recommendationId,
      planId,
      activitySessionId,
      contentId,
      contentType,
    });
    const isSamePerson = rememberPerson();
    let isCompleted = false;
    let hasDetails = false;
    let isKept = false;

    function stopWaiting() {
      // With details, `countForPlan` takes care of the rest.
      if (hasDetails || !isSamePerson()) return;
      PfpLog.warn('WorkoutComplete called without onWorkoutDetailsAvailable!');
      tellNotYetCounted(planId, isKept);
      setAreRecommendationsLoading(false);
    }

    function onWorkoutCancel() {
      count('userCanceledWorkout');
      PfpLog.info(`User canceled workout: ${title}`);
    }

    function onWorkoutComplete(activitySessionId?: string, adhered?: boolean) {
      count('userCompletedWorkout');
      PfpLog.info(`User completed workout: ${title}`);
      if (!isSamePerson()) return;
      setAreRecommendationsLoading(true);
      isCompleted = true;
      if (activitySessionId && adhered && planId !== undefined) {
        const workout = { ...toWorkout(activitySessionId), planId };
        void keepPlanWorkout(workout).then((isWritten) => (isKept = isWritten));
      }
      setTimeout(stopWaiting, WAIT_FOR_DETAILS_MS);
    }

    function onWorkoutDetailsAvailable(activitySessionId: string, adhered: boolean) {
      if (hasDetails || !isCompleted) {
        PfpLog.warn(
          hasDetails
            ? 'onWorkoutDetailsAvailable called multiple times'
            : 'onWorkoutDetailsAvailable called without "onWorkoutComplete"',
        );
        return;
      }
      hasDetails = true;
      PfpLog.info(
        `Details available about workout: Title = ${title}, ContentID = ${contentId}, Activity session ID = ${activitySessionId}, Adhered = ${adhered}. Workout received from recommendationSetId = ${recommendationId} `,
      );
      // The person has changed, so the workout isn't for this plan.
      if (!isSamePerson()) return;
      if (!adhered) return setAreRecommendationsLoading(false);
      void countForPlan(toWorkout(activitySessionId), isKept);
    }

    PfpLog.info(`User opened workout details page for ${title}`);
    count('userEnteredIntoWorkout');
    launchDetailsPage({ contentId, revisionId, contentType }, '', {
      onWorkoutCancel,
      onWorkoutComplete,
      onWorkoutDetailsAvailable,
    });
  };
