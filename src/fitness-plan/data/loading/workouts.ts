import {
  getAdherenceRecordsForCurrentWeek,
  getPfpDomain,
  getWeekOfPlan,
  pfpActionCreators,
  type PfpContent,
  type PfpFitnessProgram,
  type PfpPlanRecommendation,
  type PfpWeeklyPlan,
} from '#fitness-plan';
import {
  dispatchPFPAction,
  getCurrentLocalDateStr,
  momentFromDate,
  momentNow,
  momentToLocalDate,
  isPfpVersionBefore,
  PfpLog,
  recordUnexpectedError,
  shouldPrioritizeCheckInWorkout,
} from '#fitness-plan/base';
import { ask, createLoader, watchMissing } from '#fitness-plan/enrolment';
import { healthRecClientInvoker } from '#fitness-plan/service';
import { describeError, filterMap } from '#platform/utilities';

import { adherenceCountThisWeek, putCheckInWorkoutFirst } from '../planUtils';
import { loadContentInLabs } from '../workoutCards';

type Optional<Value> = { [Field in keyof Value]?: Value[Field] };

function toContent(content: Optional<PfpContent> | undefined): PfpContent | undefined {
  const { contentId, contentType } = content ?? {};
  return contentId && contentType ? { contentId, contentType } : undefined;
}

const toContents = (contents: readonly Optional<PfpContent>[]): PfpContent[] =>
  filterMap(contents, toContent);

/** Loads the workouts' cards. If the catalog fails, the plan's own data are still valid. */
async function loadCards(contents: readonly PfpContent[]): Promise<void> {
  const noteMissing = watchMissing();
  try {
    await loadContentInLabs(contents);
  } catch (error) {
    PfpLog.warn(
      `The catalog's part of ${contents.length} workouts is missing: ${describeError(error)}`,
    );
    noteMissing();
  }
}

function requireActiveProgram(asker: string): PfpFitnessProgram | undefined {
  const { fitnessProgram } = getPfpDomain();
  if (fitnessProgram?.status.isActive) return fitnessProgram;
  recordUnexpectedError(`inactiveFitnessProgram-${asker}`);
  return undefined;
}

interface AskedPlan {
  id: string;
  startDate: string;
  userLocalTimeOffsetMinutes?: number;
}

async function findPlan(): Promise<AskedPlan | undefined> {
  if (!(await isPfpVersionBefore('BETA 2'))) {
    const program = requireActiveProgram('fetchAndStoreAdherence');
    return program && { id: program.programId, ...program };
  }
  const { latestPlan } = getPfpDomain();
  if (!latestPlan) recordUnexpectedError('undefinedLatestPlan-fetchAndStoreAdherence');
  return latestPlan ?? undefined;
}

/**
 * The day before the plan's start. A plan that is made in the evening begins tomorrow, but its
 * workouts can be done at once.
 */
const dayBefore = (startDate: string) =>
  momentToLocalDate(momentFromDate(startDate).minus({ days: 1 }));

/**
 * The latest day by the clock of the place where the plan was made. The service counts by it, and
 * far west of there it's tomorrow already.
 */
function getLatestDay({ userLocalTimeOffsetMinutes: minutes }: AskedPlan, today: string): string {
  if (minutes === undefined) return today;
  const there = momentToLocalDate(momentNow().toUTC(minutes));
  return there > today ? there : today;
}

/** Loads all workouts that have counted for the plan. */
export const fetchAndStoreAdherence = createLoader('fetchAndStoreAdherence', async () => {
  const plan = await findPlan();
  if (!plan) return undefined;

  const from = dayBefore(plan.startDate);
  const today = getCurrentLocalDateStr();
  const to = getLatestDay(plan, today);
  PfpLog.debug(`Fetching adherence for ${from}--${to}`);
  const answer = await ask(() => healthRecClientInvoker.getAdherenceV2(from, to, plan.id));
  const records = filterMap(answer.adherence, ({ day, activitySessionId, content }) =>
    // Far west of the plan's place, the service may date a workout tomorrow, but it was done today
    // at the latest.
    day ? { day: day > today ? today : day, activitySessionId, content: toContent(content) } : null,
  );
  dispatchPFPAction(pfpActionCreators.saveAdherence(records));
  PfpLog.debug(`Done with fetchAndStoreAdherence, stored ${records.length} records`);

  await loadCards(filterMap(getAdherenceRecordsForCurrentWeek(records), ({ content }) => content));
  return records;
});

/** Loads the recommended workouts of a plan of the first generation, up to "BETA 1". */
export const fetchAndStoreFitnessRecommendations = createLoader(
  'fetchAndStoreFitnessRecommendations',
  async () => {
    const id = getPfpDomain().latestPlan?.id;
    if (id === undefined) {
      recordUnexpectedError('undefinedPlanId-fetchAndStoreFitnessRecommendations');
      return undefined;
    }

    const answer = await ask(() => healthRecClientInvoker.getFitnessRecommendationsV2(id));
    const { recommendationsSetId } = answer;
    if (!recommendationsSetId) throw new Error('The set of recommendations has no id.');
    const recommendedContentIds = toContents(answer.recommendedContentIds);
    PfpLog.debug(
      `getFitnessRecommendationsV2 returned set ID ${recommendationsSetId}, and list of content IDs: ${recommendedContentIds.map(({ contentId }) => contentId).join(',')}`,
    );
    dispatchPFPAction(
      pfpActionCreators.saveFitnessRecommendations({ recommendationsSetId, recommendedContentIds }),
    );
    await loadCards(recommendedContentIds);
    return recommendationsSetId;
  },
);

type WeeklyPlanAnswer = Awaited<ReturnType<typeof healthRecClientInvoker.getWeeklyPlan>>;
type Recommendation = NonNullable<WeeklyPlanAnswer['plan']>['recommendations'][number];

/**
 * Turns the service's record into one for the store. Days of rest and incomplete records are left
 * out.
 */
function toRecommendation(given: Recommendation): PfpPlanRecommendation | null {
  const { recommendationId, adherenceCriteria } = given;
  if (!recommendationId) return null;

  if (given.planDayType === 'CHECK_IN') {
    const primaryContent = toContent(given.primaryCheckInContent);
    if (!primaryContent || !given.backupCheckInContent) return null;
    const alternativeContent = toContents(given.backupCheckInContent);
    return { planDayType: 'CHECK_IN', recommendationId, primaryContent, alternativeContent };
  }

  const primaryContent = toContent(given.primaryContent);
  if (given.planDayType !== 'WORKOUT' || !primaryContent) return null;
  if (!given.alternativeContent || !adherenceCriteria) return null;
  const { fitnessImpacts, workoutDuration } = adherenceCriteria;
  const { lowerBound, upperBound } = workoutDuration ?? {};
  return {
    planDayType: 'WORKOUT',
    recommendationId,
    primaryContent,
    alternativeContent: toContents(given.alternativeContent),
    adherenceCriteria: {
      fitnessImpacts,
      workoutDuration:
        lowerBound === undefined || upperBound === undefined
          ? undefined
          : { lowerBound, upperBound },
    },
  };
}

/** Loads the workouts of a week, from "BETA 2" on. Without a week, or for week 0, it's this one. */
export const fetchAndStoreWeeklyPlan = createLoader(
  'fetchAndStoreWeeklyPlan',
  async (planWeek?: number): Promise<PfpWeeklyPlan | undefined> => {
    const program = requireActiveProgram('fetchAndStoreWeeklyPlan');
    if (!program) return undefined;

    const week = planWeek || getWeekOfPlan(program.startDate);
    const { plan } = await ask(() => healthRecClientInvoker.getWeeklyPlan(program.programId, week));
    if (!plan) throw new Error(`There is no plan for week ${week}.`);
    PfpLog.debug(
      `getWeeklyPlan returned weeklyPlanId ${plan.planId}, for planWeek ${week} with ${plan.recommendations.length} recommendations`,
    );

    const kept = filterMap(plan.recommendations, toRecommendation);
    const recommendations = shouldPrioritizeCheckInWorkout(program.startDate)
      ? putCheckInWorkoutFirst(kept)
      : kept;
    const { planDifficultyLevel, planWeekStartDate, planId } = plan;
    const weeklyPlan = {
      planDifficultyLevel,
      planWeekStartDate,
      planId,
      planWeek: plan.planWeek ?? week,
      recommendations,
    };
    dispatchPFPAction(pfpActionCreators.setWeeklyPlans(weeklyPlan.planWeek, weeklyPlan));

    void loadCards(
      recommendations.flatMap(({ primaryContent, alternativeContent }) => [
        primaryContent,
        ...alternativeContent,
      ]),
    );
    return weeklyPlan;
  },
);

/**
 * Loads next week's workouts as soon as the week's goal is met. The plan's last week has none after
 * it. Nobody waits for this.
 */
export function fetchNextWeekIfGoalIsMet(): void {
  const { fitnessProgram, adherence } = getPfpDomain();
  if (!fitnessProgram || !adherence) return;
  const { adherenceGoal, plannedDurationWeeks = Infinity, startDate } = fitnessProgram;
  if (adherenceCountThisWeek(adherence) !== adherenceGoal.adherenceGoalRange?.rangeFrom) return;

  const nextWeek = getWeekOfPlan(startDate) + 1;
  if (nextWeek > plannedDurationWeeks) return;
  PfpLog.debug(`Adherence goal met for this week, fetch weekly plan for next week - ${nextWeek}`);
  void fetchAndStoreWeeklyPlan(nextWeek);
}
