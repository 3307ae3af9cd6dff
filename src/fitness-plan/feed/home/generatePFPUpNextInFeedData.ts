import { getPfpDomain } from '#fitness-plan';
import { isCachedPfpVersionBefore, PfpLog } from '#fitness-plan/base';
import {
  fetchAndStoreAdherence,
  fetchAndStoreFitnessRecommendations,
  fetchAndStoreGoalsAndPreferences,
  fetchAndStoreWeeklyPlan,
  getCurrentWeekOfPlan,
} from '#fitness-plan/data';
import { doesUserHaveActivePlan } from '#fitness-plan/enrolment';

/** Whether the card can be shown: an empty record means yes. */
type UpNextInFeedData = Record<string, never> | null;

function stop(reason: string): null {
  PfpLog.debug(`Stop generating PFP up next in feed data, user doesn't have ${reason}`);
  return null;
}

function finish(): UpNextInFeedData {
  PfpLog.debug('Done generating PFP up next in feed data');
  return {};
}

async function generateBeforeBeta2(): Promise<UpNextInFeedData> {
  if (!doesUserHaveActivePlan()) return stop('active plan');
  await fetchAndStoreFitnessRecommendations();
  await fetchAndStoreGoalsAndPreferences();
  await fetchAndStoreAdherence();

  const { fitnessRecommendations, adherence, goalsAndPreferences } = getPfpDomain();
  const isComplete = fitnessRecommendations && adherence && goalsAndPreferences;
  return isComplete ? finish() : stop('all statum props required');
}

async function generateFromBeta2(): Promise<UpNextInFeedData> {
  if (!doesUserHaveActivePlan()) return stop('active fitness program');
  await fetchAndStoreWeeklyPlan();
  await fetchAndStoreAdherence();

  const plan = getPfpDomain();
  const week = getCurrentWeekOfPlan(plan);
  if (week === undefined || !plan.adherence) {
    return stop('all statum props required (fitnessProgram, adherence)');
  }
  if (!plan.weeklyPlans.has(week)) {
    return stop(`all statum props required (weekly plan for week ${week})`);
  }
  return finish();
}

/** Reloads the card's data. The phase is known by then. */
export function generatePFPUpNextInFeedData(): Promise<UpNextInFeedData> {
  PfpLog.debug('Generating PFP up next in feed data...');
  return isCachedPfpVersionBefore('BETA 2') ? generateBeforeBeta2() : generateFromBeta2();
}
