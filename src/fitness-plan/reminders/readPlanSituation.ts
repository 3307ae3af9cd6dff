import { fetchMostRecentScans, isTooYoungForScans } from '#body-scan';
import { getPfpDomain, type PFPDomainState } from '#fitness-plan';
import {
  getDayOfPlan,
  isCachedPfpVersionBefore,
  momentNow,
  PfpLog,
  recordUnexpectedError,
} from '#fitness-plan/base';
import {
  countWorkoutsCompletedThisWeek,
  fetchAndStoreAdherence,
  fetchAndStoreGoalsAndPreferences,
  getLatestAssessmentDate,
  getLatestBodyScanDate,
  getPlanGoal,
  getPlanLengthInWeeks,
  getPlanStartDateStr,
  getWorkoutAdherenceGoal,
  isFirstVBCInPFP,
} from '#fitness-plan/data';
import { doesUserHaveActivePlan } from '#fitness-plan/enrolment';
import { loadSessionDataResults } from '#movement';
import { Persons } from '#platform/persons';
import { describeError } from '#platform/utilities';

import { isReminderGoal, type PlanSituation } from './rules/PlanSituation';

/** After this day, nobody is reminded of a measurement. */
const LAST_MEASUREMENT_DAY = 28;

/** Loads the measurements that belong to the goal, unless the phone knows some. */
async function loadMeasurements(plan: PFPDomainState): Promise<void> {
  const startDate = getPlanStartDateStr(plan);
  if (startDate === undefined || getDayOfPlan(startDate) > LAST_MEASUREMENT_DAY) return;
  const goal = getPlanGoal(plan);
  try {
    if (goal === 'MOVE_BETTER') {
      if (!getLatestAssessmentDate()) await loadSessionDataResults({ fastCache: true });
    } else if (goal !== 'CARDIO_OVERALL' && !getLatestBodyScanDate()) {
      await fetchMostRecentScans();
    }
  } catch (error) {
    PfpLog.warn(`Reminders go by the measurements that are known: ${describeError(error)}`);
  }
}

/**
 * Loads the data on which the reminders depend, unless they are known. It never rejects because of
 * a failure.
 */
export async function loadPlanSituation(): Promise<void> {
  const plan = getPfpDomain();
  const lacksGoals = isCachedPfpVersionBefore('BETA 2') && !plan.goalsAndPreferences;
  await Promise.all([
    plan.adherence ?? fetchAndStoreAdherence(),
    lacksGoals && fetchAndStoreGoalsAndPreferences(),
    loadMeasurements(plan),
  ]);

  const { adherence, goalsAndPreferences } = getPfpDomain();
  if (!adherence) recordUnexpectedError('undefinedAdherence-getAdherence');
  if (lacksGoals && !goalsAndPreferences) {
    recordUnexpectedError('undefinedGoalsAndPreferences-getGoalsCount');
  }
}

const findLatestWorkoutDay = ({ adherence }: PFPDomainState): string | null | undefined =>
  adherence &&
  (adherence
    .map(({ day }) => day)
    .toSorted()
    .at(-1) ??
    null);

/**
 * Reads what the reminders depend on. Undefined when no plan runs, or its goal has no reminders.
 */
export async function readPlanSituation(): Promise<PlanSituation | undefined> {
  const [userName, isTooYoung] = await Promise.all([
    Persons.getCurrentPersonName(),
    isTooYoungForScans(),
  ]);
  const plan = getPfpDomain();
  const startDate = getPlanStartDateStr(plan);
  if (!doesUserHaveActivePlan(plan) || startDate === undefined) return undefined;

  const goal = getPlanGoal(plan);
  if (!isReminderGoal(goal)) {
    recordUnexpectedError(`unsupportedGoal-${goal}-getGoalType`);
    return undefined;
  }
  const weeks = getPlanLengthInWeeks(plan);
  return {
    now: momentNow(),
    goal,
    dayInPlan: getDayOfPlan(startDate),
    lengthInDays: weeks && weeks * 7,
    userName: userName ?? '',
    workoutsThisWeek: countWorkoutsCompletedThisWeek(plan),
    weeklyGoal: getWorkoutAdherenceGoal(plan),
    latestWorkoutDay: findLatestWorkoutDay(plan),
    latestScanDay: getLatestBodyScanDate(),
    latestAssessmentDay: getLatestAssessmentDate(),
    hasScanSinceStart: !isFirstVBCInPFP(),
    isTooYoungForScans: isTooYoung,
  };
}
