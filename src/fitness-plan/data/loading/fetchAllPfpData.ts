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

/** The service works out the next measurements' dates only after it has been asked for the plan. */
const WAIT_FOR_BENCHMARKS_MS = 5000;

/** After this time the plan is asked for again, as another phone may have begun or ended one. */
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

/** Ends a program after its last day when the service can't be asked. */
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
  // If loading has failed, this is the program that was known last.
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

/** Loads all that the plan's pages show, or nothing if the plan is off. */
export const fetchAllPfpData = createLoader('fetchAllPfpData', async () => {
  forgetMissing();
  if ((await ask(fgsClient.getMajorPfpVersion)) === 'DISABLED') return;

  const today = getCurrentLocalDateStr();
  const now = Date.now();
  PfpLog.info('Fetching data to initialize PFP statum state with network calls...');
  await ((await isPfpVersionBefore('BETA 2'))
    ? fetchAllInitialDataBeforeBeta2()
    : fetchAllInitialDataFromBeta2());
  // This is only set at the end, so that calls that come meanwhile wait for this load.
  lastRefreshedDate.set(today);
  planAskedAt.set(now);
  PfpLog.info('Initialized PFP statum state.');
  debugLogStatumDataSummary();
});

/** What decides the running plan's workouts. Undefined without such a plan. */
function describeRunningPlan(): string | undefined {
  const { difficulty, adherenceGoal } = getPfpDomain().fitnessProgram ?? {};
  const id = getIdOfRunningPlan();
  return id && JSON.stringify([id, difficulty, adherenceGoal]);
}

/**
 * Asks only for the plan. If another phone has begun or changed one, it loads everything. Answers
 * whether it did.
 */
export async function fetchPlanOfAnotherPhone(): Promise<boolean> {
  const isOn = await isPfpEnabled().catch(() => false);
  if (!isOn || (await isKnownToBeOffline())) return false;
  const known = describeRunningPlan();
  const now = Date.now();
  const wasMissing = isSomethingMissing();
  if ((await fetchAndStorePlan()) === undefined) {
    // The known data are no older than before.
    if (!wasMissing) forgetMissing();
    return false;
  }
  planAskedAt.set(now);
  const running = describeRunningPlan();
  if (running === undefined || running === known) return false;
  await fetchAllPfpData();
  return true;
}

/**
 * Loads everything again if that was last done on an earlier day, or only in part, or if there's
 * another plan by now. Answers whether it did.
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

/** Makes the next page that shows the plan load all of it. */
export const forgetLastLoad = (): void => lastRefreshedDate.clear();

/**
 * Loads the plan's data for a page, unless that was done today. Data from an earlier run are loaded
 * again. Rejects if something couldn't be loaded.
 */
export async function loadTodaysPfpData(): Promise<void> {
  await (lastRefreshedDate.get() === undefined ? fetchAllPfpData() : fetchPFPDataIfOutdated());
  if (isSomethingMissing()) throw new Error("Something of the fitness plan couldn't be loaded.");
}

/** Logs what the phone knows of the plan now. */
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
