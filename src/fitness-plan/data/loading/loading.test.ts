import { beforeEach, expect, test, vi } from 'vitest';

import { getPfpDomain } from '#fitness-plan';
import {
  askForPlan,
  dropLoadsUnderWay,
  fetchAndStoreFitnessProgram,
  isPfpUser,
} from '#fitness-plan/enrolment';
import { healthRecClientInvoker } from '#fitness-plan/service';
import { Authentication } from '#platform/authentication';
import { ONE_MINUTE_MS } from '#platform/utilities';
import { getLabDomain } from '#programs/base';
import { simulatedCloud, simulatedRecommendations } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import {
  countWorkoutsCompletedThisWeek,
  fetchAllPfpData,
  fetchAndStoreAdherence,
  fetchAndStoreWeeklyPlan,
  fetchPFPDataIfOutdated,
  getCardsDataFromLabs,
  getCurrentWeekOfPlan,
  getRecommendedWorkoutsThisWeek,
} from '..';
import { MAYA, startPlanStore, THEO } from '../../plan.fixtures';

const service = simulatedCloud.service('recommendations');

/** The requests that the service got since, by the last words of their paths. */
const asked = () => service.requests().map(({ url }) => new URL(url).pathname);

/** Does this week's workouts until so many have counted. */
async function workOut(count: number): Promise<void> {
  const { fitnessProgram, weeklyPlans } = getPfpDomain();
  const recommendations = weeklyPlans.get(1)?.recommendations ?? [];
  for (const { recommendationId, primaryContent } of recommendations.slice(0, count)) {
    const { contentId, contentType } = primaryContent;
    const id = fitnessProgram?.programId ?? '';
    await healthRecClientInvoker.putAutomaticAdherenceV2(
      recommendationId,
      `session-${contentId}`,
      id,
      contentId,
      contentType,
    );
  }
}

/** Waits until this week's workouts have cards, as no load waits for them. */
async function seeCards(): Promise<void> {
  const contents = getRecommendedWorkoutsThisWeek(getPfpDomain()) ?? [];
  // The programs' code is loaded first, which takes a while.
  await vi.waitFor(() =>
    expect(getCardsDataFromLabs(getLabDomain(), contents)).toHaveLength(contents.length),
  );
}

beforeEach(async () => {
  await startPlanStore();
  // It's a Wednesday, so the check-in can wait.
  simulatedPhone.clock.set('2025-06-11T10:00');
});

test('a running program brings its week, its workouts and the next measurements', async () => {
  simulatedRecommendations.start(MAYA);
  await Promise.all([fetchAllPfpData(), fetchAllPfpData(), fetchAndStoreFitnessProgram()]);

  const plan = getPfpDomain();
  expect(await askForPlan()).toBe('active');
  expect(plan.adherence).toEqual([]);
  expect(plan.benchmarksRecommendations.nextBodyScanDate).toBeDefined();
  const week = plan.weeklyPlans.get(1)?.recommendations ?? [];
  // The day of rest and the workout that lacks a field are left out.
  expect(week.map(({ planDayType }) => planDayType)).toEqual(['WORKOUT', 'WORKOUT', 'CHECK_IN']);
  await seeCards();
  expect(asked(), 'each question went out once').toHaveLength(new Set(asked()).size);
});

test('who has never had a plan isn’t asked for more, and who has ended one neither', async () => {
  await fetchAllPfpData();
  expect(getPfpDomain().fitnessProgram).toBeNull();
  expect(await askForPlan()).toBe('none');
  expect(asked()).toHaveLength(1);

  simulatedRecommendations.start(MAYA);
  simulatedRecommendations.cancel(MAYA);
  await fetchAllPfpData();
  expect(getPfpDomain().fitnessProgram?.status.endState).toBe('CANCELED');
  expect(await askForPlan()).toBe('none');
  expect(asked()).toHaveLength(2);
});

test('a plan that can’t be asked for is neither there nor missing, until it can', async () => {
  simulatedRecommendations.start(MAYA);
  service.refuse(503);
  await fetchAllPfpData();
  expect(getPfpDomain().fitnessProgram).toBeUndefined();
  expect(await askForPlan()).toBe('failed');

  const before = asked().length;
  expect(await isPfpUser()).toBe(false);
  expect(asked(), 'it was asked already').toHaveLength(before);

  service.recover();
  expect(await fetchPFPDataIfOutdated()).toBe(true);
  expect(await isPfpUser()).toBe(true);
  expect(getPfpDomain().weeklyPlans.size).toBe(1);

  service.refuse(503);
  await fetchAllPfpData();
  expect(await askForPlan(), 'what was known stays').toBe('active');
});

test('what has counted is stored though the catalog fails, whose part comes later', async () => {
  simulatedRecommendations.start(MAYA);
  await fetchAllPfpData();
  await seeCards();
  await workOut(1);

  simulatedCloud.service('programCatalog').refuse(500);
  expect(await fetchAndStoreAdherence()).toHaveLength(1);
  expect(getPfpDomain().adherence).toHaveLength(1);

  simulatedCloud.service('programCatalog').recover();
  expect(await fetchPFPDataIfOutdated()).toBe(true);
  expect(await fetchPFPDataIfOutdated()).toBe(false);
});

test('what is done on the evening before the first day counts for the first week', async () => {
  simulatedPhone.clock.set('2025-06-15T21:00');
  simulatedRecommendations.start(MAYA);
  await fetchAllPfpData();
  expect(getPfpDomain().fitnessProgram?.startDate).toBe('2025-06-16');
  await workOut(1);
  await fetchAllPfpData();
  expect(countWorkoutsCompletedThisWeek(getPfpDomain())).toBe(1);

  simulatedPhone.clock.set('2025-06-16T08:00');
  await fetchPFPDataIfOutdated();
  expect(getCurrentWeekOfPlan(getPfpDomain())).toBe(1);
  expect(countWorkoutsCompletedThisWeek(getPfpDomain())).toBe(1);
});

test.each([
  [2, [1]],
  [3, [1, 2]],
  [4, [1]],
])('with %i of 3 workouts done, the weeks %j are known', async (done, weeks) => {
  simulatedRecommendations.start(MAYA);
  await fetchAllPfpData();
  await workOut(done);
  await fetchAllPfpData();
  await vi.waitFor(() => expect([...getPfpDomain().weeklyPlans.keys()]).toEqual(weeks));
});

test('all is loaded anew on the first day after', async () => {
  simulatedRecommendations.start(MAYA);
  expect(await fetchPFPDataIfOutdated(), 'nobody has looked at the plan').toBe(false);
  await fetchAllPfpData();
  expect(await fetchPFPDataIfOutdated()).toBe(false);

  simulatedPhone.clock.set('2025-06-18T00:00:01');
  expect(await fetchPFPDataIfOutdated()).toBe(true);
  expect([...getPfpDomain().weeklyPlans.keys()], 'a week has passed').toEqual([1, 2]);
  expect(await fetchPFPDataIfOutdated()).toBe(false);
});

test('what another phone has changed in the plan changes the week here', async () => {
  simulatedRecommendations.start(MAYA);
  await fetchAllPfpData();
  await healthRecClientInvoker.editPlanV2({
    adherenceGoal: {
      adherenceGoalRange: { rangeFrom: 5, rangeTo: 5 },
      exerciseLengthMinutes: { rangeFrom: 0, rangeTo: 35 },
    },
  });
  simulatedPhone.clock.jump(6 * ONE_MINUTE_MS);
  expect(await fetchPFPDataIfOutdated()).toBe(true);
  expect(getRecommendedWorkoutsThisWeek(getPfpDomain())).toHaveLength(5);
});

test('an answer for the person before, or from before a change of the plan, isn’t stored', async () => {
  simulatedRecommendations.start(MAYA);
  const forMaya = fetchAndStoreFitnessProgram();
  await Authentication.setCurrentPersonId(THEO);
  expect(await forMaya).toBeUndefined();
  expect(await fetchAndStoreFitnessProgram()).toBeNull();
  expect(getPfpDomain().fitnessProgram).toBeNull();

  await Authentication.setCurrentPersonId(MAYA);
  const answer = simulatedPhone.steps.stopAfter(
    'recommendations.simulated.test/plan/v2/latest/map',
  );
  const old = fetchAndStoreFitnessProgram();
  await answer.reached;
  simulatedRecommendations.cancel(MAYA);
  dropLoadsUnderWay();
  expect((await fetchAndStoreFitnessProgram())?.status.isActive).toBe(false);
  answer.goOn();
  expect(await old).toBeUndefined();
  expect(getPfpDomain().fitnessProgram?.status.isActive).toBe(false);
});

test('another program brings nothing of the one before', async () => {
  simulatedRecommendations.start(MAYA);
  await fetchAllPfpData();
  await workOut(1);
  await fetchAndStoreAdherence();

  simulatedRecommendations.cancel(MAYA);
  simulatedRecommendations.start(MAYA);
  await fetchAndStoreFitnessProgram();
  expect(getPfpDomain().adherence).toBeUndefined();
  expect(getPfpDomain().weeklyPlans.size).toBe(0);
  expect((await fetchAndStoreWeeklyPlan(0))?.planWeek).toBe(1);
});

test('a plan of the first generation brings its workouts, its goals, and later its dates', async () => {
  await startPlanStore('BETA 1');
  vi.useFakeTimers({ toFake: ['Date', 'setTimeout', 'clearTimeout'], shouldAdvanceTime: true });
  simulatedRecommendations.start(MAYA, {}, 1);
  const load = fetchAllPfpData();
  await vi.waitFor(() => expect(getPfpDomain().goalsAndPreferences).toBeDefined());
  expect(getPfpDomain().benchmarksRecommendations.nextBodyScanDate).toBeUndefined();

  await vi.advanceTimersByTimeAsync(5000);
  await load;
  const plan = getPfpDomain();
  expect(plan.latestPlan).toMatchObject({ status: 'ACTIVE', startDate: '2025-06-13' });
  expect(plan.fitnessRecommendations?.recommendedContentIds).toHaveLength(3);
  expect(plan.benchmarksRecommendations.nextBodyScanDate).toBeDefined();
  expect(await askForPlan()).toBe('active');
});

test('while the plan is off, nobody is asked', async () => {
  await startPlanStore('DISABLED');
  await fetchAllPfpData();
  expect(await askForPlan()).toBe('none');
  expect(asked()).toEqual([]);
});

test('before "BETA 2" the dates of measurements stay, though the plan itself comes later', async () => {
  await startPlanStore('BETA 1');
  simulatedRecommendations.start(MAYA, {}, 1);
  const plan = simulatedPhone.steps.stopAfter('recommendations.simulated.test/plan/v1/latest/map');
  const loaded = fetchAllPfpData();
  const nextScan = () => getPfpDomain().benchmarksRecommendations.nextBodyScanDate;
  await vi.waitFor(() => expect(nextScan()).toBeDefined());
  plan.goOn();
  await loaded;
  expect(nextScan()).toBeDefined();
});
