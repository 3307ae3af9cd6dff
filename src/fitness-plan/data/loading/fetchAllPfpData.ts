import { getPfpDomain, getWeekOfPlan, pfpActionCreators } from '#fitness-plan';
import {
  dispatchPFPAction,
  fgsClient,
  getCurrentLocalDateStr,
  isPfpEnabled,
  isPfpVersionBefore,
  PfpLog,
} from '#fitness-plan/base';
import {
  ask,
  createLoader,
  fetchAndStoreFitnessProgram,
  fetchAndStoreLatestPlan,
  fetchAndStorePlan,
  forgetMissing,
  isSomethingMissing,
} from '#fitness-plan/enrolment';
import { PlanStatusEnum } from '#fitness-plan/service';
import { createPersonMemory } from '#platform/authentication';
import { isKnownToBeOffline, ONE_MINUTE_MS, sleep } from '#platform/utilities';

import { getIdOfRunningPlan } from '../planUtils';
import { fetchAndStoreBenchmarksRecommendations, fetchAndStoreGoalsAndPreferences } from './goals';
import {
  fetchAndStoreAdherence,
  fetchAndStoreFitnessRecommendations,
  fetchAndStoreWeeklyPlan,
  fetchNextWeekIfGoalIsMet,
} from './workouts';

/** The service works the dates out after it has been asked for the plan. */
const WAIT_FOR_BENCHMARKS_MS = 5000;

/** Later, another phone may have begun a plan, or ended it. */
const PLAN_IS_SURE_FOR_MS = 5 * ONE_MINUTE_MS;

async function fetchPlan(): Promise<void> {
  await fetchAndStoreLatestPlan();
  if (!getPfpDomain().latestPlan) {
    PfpLog.debug('User has no plan, no need to fetch recommendations/adherence/goals');
    return;
  }
  await Promise.all([
    fetchAndStoreFitnessRecommendations(),
    fetchAndStoreAdherence(),
    fetchAndStoreGoalsAndPreferences(),
  ]);
}

async function fetchBenchmarksLater(): Promise<void> {
  await ask(() => sleep(WAIT_FOR_BENCHMARKS_MS));
  await fetchAndStoreBenchmarksRecommendations();
}

async function fetchAllInitialDataBeforeBeta2(): Promise<void> {
  await Promise.all([fetchPlan(), fetchBenchmarksLater()]);
}

/** Nobody can be asked whether it has ended: its last day tells. */
function endKnownProgramInTime(): void {
  const { fitnessProgram: program } = getPfpDomain();
  if (!program?.status.isActive) return;
  const { startDate, plannedDurationWeeks = Infinity } = program;
  if (getWeekOfPlan(startDate) <= plannedDurationWeeks) return;
  const status = { isActive: false, endState: PlanStatusEnum.COMPLETED };
  dispatchPFPAction(pfpActionCreators.saveFitnessProgram({ ...program, status }));
}

async function fetchAllInitialDataFromBeta2(): Promise<void> {
  const answer = await fetchAndStoreFitnessProgram();
  if (answer === undefined) endKnownProgramInTime();
  // When that has failed, it's the last one that is known.
  if (!getPfpDomain().fitnessProgram?.status.isActive) {
    PfpLog.debug(
      "User has no active fitness program, won't fetch adherence/weekly plans/benchmarks",
    );
    return;
  }
  await Promise.all([
    fetchAndStoreWeeklyPlan(),
    fetchAndStoreAdherence(),
    fetchAndStoreBenchmarksRecommendations(),
  ]);
  fetchNextWeekIfGoalIsMet();
}

const lastRefreshedDate = createPersonMemory<string | undefined>(() => undefined);
const planAskedAt = createPersonMemory(() => 0);

/** All that the plan's pages show. Nothing, when the plan is off. */
export const fetchAllPfpData = createLoader('fetchAllPfpData', async () => {
  forgetMissing();
  if ((await ask(fgsClient.getMajorPfpVersion)) === 'DISABLED') return;

  const today = getCurrentLocalDateStr();
  const now = Date.now();
  PfpLog.info('Fetching data to initialize PFP statum state with network calls...');
  await ((await isPfpVersionBefore('BETA 2'))
    ? fetchAllInitialDataBeforeBeta2()
    : fetchAllInitialDataFromBeta2());
  // Not before: whoever comes meanwhile waits for this load.
  lastRefreshedDate.set(today);
  planAskedAt.set(now);
  PfpLog.info('Initialized PFP statum state.');
  debugLogStatumDataSummary();
});

/** Asks for the plan alone. If another phone has begun it, all is loaded: answers whether it was. */
export async function fetchPlanOfAnotherPhone(): Promise<boolean> {
  const isOn = await isPfpEnabled().catch(() => false);
  if (!isOn || (await isKnownToBeOffline())) return false;
  const known = getIdOfRunningPlan();
  const now = Date.now();
  const wasMissing = isSomethingMissing();
  if ((await fetchAndStorePlan()) === undefined) {
    // What is known is no older than before.
    if (!wasMissing) forgetMissing();
    return false;
  }
  planAskedAt.set(now);
  const running = getIdOfRunningPlan();
  if (running === undefined || running === known) return false;
  await fetchAllPfpData();
  return true;
}

/**
 * Loads all again if it was loaded on an earlier day, or only in part, or if there's another plan by
 * now. Answers whether it has.
 */
export async function fetchPFPDataIfOutdated(): Promise<boolean> {
  const date = lastRefreshedDate.get();
  const isOfEarlierDay = date !== undefined && date !== getCurrentLocalDateStr();
  if (!isOfEarlierDay && !isSomethingMissing()) {
    const isPlanSure = Date.now() - planAskedAt.get() < PLAN_IS_SURE_FOR_MS;
    return date !== undefined && !isPlanSure && fetchPlanOfAnotherPhone();
  }
  PfpLog.debug(`Refreshing pfp statum - last refreshed date - ${date}`);
  await fetchAllPfpData();
  return true;
}

/** The next page that shows the plan loads all of it. */
export const forgetLastLoad = (): void => lastRefreshedDate.clear();

/** For a page: it rejects if something couldn't be loaded. What an earlier run knew is loaded again. */
export async function loadTodaysPfpData(): Promise<void> {
  await (lastRefreshedDate.get() === undefined ? fetchAllPfpData() : fetchPFPDataIfOutdated());
  if (isSomethingMissing()) throw new Error("Something of the fitness plan couldn't be loaded.");
}

/** For the log: what the phone knows of the plan now. */
export function debugLogStatumDataSummary(): void {
  const { latestPlan, fitnessProgram, adherence, weeklyPlans, ...others } = getPfpDomain();
  const summary = {
    latestPlan,
    fitnessProgram,
    adherenceCount: adherence?.length,
    weeks: [...weeklyPlans.keys()],
    benchmarks: others.benchmarksRecommendations,
  };
  PfpLog.debug(`The plan's state: ${JSON.stringify(summary)}`);
}
