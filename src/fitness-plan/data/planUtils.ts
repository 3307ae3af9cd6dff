import {
  getAdherenceRecordsForCurrentWeek,
  getPfpDomain,
  getWeekOfPlan,
  type PfpAdherenceRecord,
  type PfpContent,
  type PFPDomainState,
  type PfpPlanRecommendation,
  type PfpWeeklyPlan,
} from '#fitness-plan';
import { getCurrentLocalDateStr, isCachedPfpVersionBefore, isDateToday } from '#fitness-plan/base';
import { doesUserHaveActivePlan, readAnswer } from '#fitness-plan/enrolment';
import { OutcomeGoalTypeEnum, PlanDurationEnum, PlanStatusEnum } from '#fitness-plan/service';

// These functions read the plan's slice for the screens. None of them load.

const DAYS_IN_WEEK = 7;

const isBeforeBeta2 = () => isCachedPfpVersionBefore('BETA 2');

/** Whether the person has no plan. False as long as nobody knows. */
export const isWithoutPlan = (state: PFPDomainState = getPfpDomain()): boolean =>
  readAnswer(state) === 'none';

/** Whether the latest plan has run to its last day. Its result shows until the next plan begins. */
export const hasFinishedPlan = ({ fitnessProgram }: PFPDomainState = getPfpDomain()): boolean =>
  fitnessProgram?.status.endState === PlanStatusEnum.COMPLETED;

/** Whether the person has never had a plan. False as long as it isn't known. */
export function isUserFTUInPFP(): boolean {
  const { latestPlan, fitnessProgram } = getPfpDomain();
  return isBeforeBeta2() ? latestPlan === null : fitnessProgram === null;
}

export function getPlanGoal(state: PFPDomainState): OutcomeGoalTypeEnum | undefined {
  return isBeforeBeta2()
    ? state.goalsAndPreferences?.outcomeGoal.type
    : state.fitnessProgram?.goal.type;
}

const WEEKS: Readonly<Record<PlanDurationEnum, number>> = {
  DAY: 1 / DAYS_IN_WEEK,
  WEEK: 1,
  MONTH: 52 / 12,
  YEAR: 52,
};

export function getPlanLengthInWeeks(state: PFPDomainState): number | undefined {
  if (!isBeforeBeta2()) return state.fitnessProgram?.plannedDurationWeeks;
  const duration = state.latestPlan?.duration;
  return duration && Math.round(duration.amount * WEEKS[duration.unit]);
}

export function getPlanStartDateStr(state: PFPDomainState): string | undefined {
  return (isBeforeBeta2() ? state.latestPlan : state.fitnessProgram)?.startDate;
}

export const getStartOfRunningPlan = (state: PFPDomainState): string | undefined =>
  doesUserHaveActivePlan(state) ? getPlanStartDateStr(state) : undefined;

/** The id of the latest plan, whether it runs or has ended. */
export const getPlanId = (state: PFPDomainState = getPfpDomain()): string | undefined =>
  isBeforeBeta2() ? state.latestPlan?.id : state.fitnessProgram?.programId;

export const getIdOfRunningPlan = (state: PFPDomainState = getPfpDomain()): string | undefined =>
  doesUserHaveActivePlan(state) ? getPlanId(state) : undefined;

/** The number of the plan's present week. It's 1 in the first week, and before it. */
export function getCurrentWeekOfPlan(state: PFPDomainState): number | undefined {
  const startDate = getPlanStartDateStr(state);
  return startDate === undefined ? undefined : getWeekOfPlan(startDate);
}

/** How many workouts meet a week's goal. */
export function getWorkoutAdherenceGoal(state: PFPDomainState): number | undefined {
  return isBeforeBeta2()
    ? state.goalsAndPreferences?.adherenceGoal.inApp.range.from
    : state.fitnessProgram?.adherenceGoal.adherenceGoalRange?.rangeFrom;
}

/** The shortest workout that the person wants, in minutes. */
export function getExerciseDurationRangeFrom(state: PFPDomainState): number | undefined {
  return isBeforeBeta2()
    ? state.goalsAndPreferences?.workoutDuration?.range.from
    : state.fitnessProgram?.adherenceGoal.exerciseLengthMinutes?.rangeFrom;
}

/** The longest workout that the person wants, in minutes. From 999 on there's no upper bound. */
export function getExerciseDurationRangeTo(state: PFPDomainState): number | undefined {
  return isBeforeBeta2()
    ? state.goalsAndPreferences?.workoutDuration?.range.to
    : state.fitnessProgram?.adherenceGoal.exerciseLengthMinutes?.rangeTo;
}

type Adherence = readonly PfpAdherenceRecord[];

export const adherenceCountThisWeek = (adherence: Adherence): number =>
  getAdherenceRecordsForCurrentWeek(adherence).length;

/** How many of the plan's workouts were done this week. Undefined while it isn't known. */
export const countWorkoutsCompletedThisWeek = ({ adherence }: PFPDomainState): number | undefined =>
  adherence && adherenceCountThisWeek(adherence);

export const alreadyCompletedAnyWorkoutToday = ({ adherence = [] }: PFPDomainState): boolean =>
  adherence.some(({ day }) => isDateToday(day));

/**
 * Whether this workout was already done today. If the workout is reported later, "today" is the day
 * on which it was done.
 */
export const alreadyCompletedThisWorkoutToday = (
  contentId: string,
  adherence: Adherence,
  today = getCurrentLocalDateStr(),
) => adherence.some(({ day, content }) => content?.contentId === contentId && day === today);

const contentsOf = (weeklyPlan: PfpWeeklyPlan | undefined): PfpContent[] | undefined =>
  weeklyPlan?.recommendations.map(({ primaryContent }) => primaryContent);

/** This week's recommended workouts. Undefined while they aren't known. */
export function getRecommendedWorkoutsThisWeek(
  state: PFPDomainState,
): readonly PfpContent[] | undefined {
  if (isBeforeBeta2()) return state.fitnessRecommendations?.recommendedContentIds;
  const week = getCurrentWeekOfPlan(state);
  return week === undefined ? undefined : contentsOf(state.weeklyPlans.get(week));
}

/** Next week's recommended workouts. Undefined while they aren't known. */
export function getRecommendedWorkoutsNextWeek(
  state: PFPDomainState,
): readonly PfpContent[] | undefined {
  if (isBeforeBeta2()) return state.fitnessRecommendations?.recommendedContentIds;
  const week = getCurrentWeekOfPlan(state);
  return week === undefined ? undefined : contentsOf(state.weeklyPlans.get(week + 1));
}

export function putCheckInWorkoutFirst(
  recommendations: readonly PfpPlanRecommendation[],
): readonly PfpPlanRecommendation[] {
  const isCheckIn = ({ planDayType }: PfpPlanRecommendation) => planDayType === 'CHECK_IN';
  return [
    ...recommendations.filter(isCheckIn),
    ...recommendations.filter((other) => !isCheckIn(other)),
  ];
}
