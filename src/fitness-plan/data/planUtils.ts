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
import { doesUserHaveActivePlan } from '#fitness-plan/enrolment';
import { OutcomeGoalTypeEnum, PlanDurationEnum, PlanStatusEnum } from '#fitness-plan/service';

// What the screens ask of the plan's slice. Nothing here loads.

const DAYS_IN_WEEK = 7;

const isBeforeBeta2 = () => isCachedPfpVersionBefore('BETA 2');

/** Not while nobody knows whether there is one. */
export const isWithoutPlan = (state: PFPDomainState = getPfpDomain()): boolean =>
  (state.latestPlan !== undefined || state.fitnessProgram !== undefined) &&
  !doesUserHaveActivePlan(state);

/** The latest plan has run to its last day: what came of it shows until the next one begins. */
export const hasFinishedPlan = ({ fitnessProgram }: PFPDomainState = getPfpDomain()): boolean =>
  fitnessProgram?.status.endState === PlanStatusEnum.COMPLETED;

/** Whether the service has never had a plan of theirs. No, while it isn't known. */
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

/** Of the latest, whether it runs or has ended. */
export const getPlanId = (state: PFPDomainState = getPfpDomain()): string | undefined =>
  isBeforeBeta2() ? state.latestPlan?.id : state.fitnessProgram?.programId;

export const getIdOfRunningPlan = (state: PFPDomainState = getPfpDomain()): string | undefined =>
  doesUserHaveActivePlan(state) ? getPlanId(state) : undefined;

/** 1 in the first week, and before it. */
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

/** In minutes. */
export function getExerciseDurationRangeFrom(state: PFPDomainState): number | undefined {
  return isBeforeBeta2()
    ? state.goalsAndPreferences?.workoutDuration?.range.from
    : state.fitnessProgram?.adherenceGoal.exerciseLengthMinutes?.rangeFrom;
}

/** In minutes. From 999 on there's no upper bound. */
export function getExerciseDurationRangeTo(state: PFPDomainState): number | undefined {
  return isBeforeBeta2()
    ? state.goalsAndPreferences?.workoutDuration?.range.to
    : state.fitnessProgram?.adherenceGoal.exerciseLengthMinutes?.rangeTo;
}

type Adherence = readonly PfpAdherenceRecord[];

export const adherenceCountThisWeek = (adherence: Adherence): number =>
  getAdherenceRecordsForCurrentWeek(adherence).length;

/** Undefined, while it isn't known. */
export const countWorkoutsCompletedThisWeek = ({ adherence }: PFPDomainState): number | undefined =>
  adherence && adherenceCountThisWeek(adherence);

export const alreadyCompletedAnyWorkoutToday = ({ adherence = [] }: PFPDomainState): boolean =>
  adherence.some(({ day }) => isDateToday(day));

/** For a workout that is told of later, "today" is the day on which it was done. */
export const alreadyCompletedThisWorkoutToday = (
  contentId: string,
  adherence: Adherence,
  today = getCurrentLocalDateStr(),
) => adherence.some(({ day, content }) => content?.contentId === contentId && day === today);

const contentsOf = (weeklyPlan: PfpWeeklyPlan | undefined): PfpContent[] | undefined =>
  weeklyPlan?.recommendations.map(({ primaryContent }) => primaryContent);

/** Undefined, while it isn't known. */
export function getRecommendedWorkoutsThisWeek(
  state: PFPDomainState,
): readonly PfpContent[] | undefined {
  if (isBeforeBeta2()) return state.fitnessRecommendations?.recommendedContentIds;
  const week = getCurrentWeekOfPlan(state);
  return week === undefined ? undefined : contentsOf(state.weeklyPlans.get(week));
}

/** Undefined, while it isn't known. */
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
