import { beforeEach, expect, test, vi } from 'vitest';

import { getPfpDomain, pfpActionCreators } from '#fitness-plan';
import { dispatchPFPAction, PFP_FEATURE, setStoredFgsOverride } from '#fitness-plan/base';
import {
  countWorkoutsCompletedThisWeek,
  fetchAllPfpData,
  fetchPFPDataIfOutdated,
} from '#fitness-plan/data';
import { askForPlan } from '#fitness-plan/enrolment';
import type { CreatePlanV2Request } from '#fitness-plan/service';
import { Authentication } from '#platform/authentication';
import { ONE_DAY_MS, ONE_HOUR_MS } from '#platform/utilities';
import { simulatedCloud, simulatedRecommendations } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { MAYA, startPlanStore, THEO } from '../plan.fixtures';
import {
  commonActions,
  initializeIsIntakeInProgress,
  readLatestIntakeStep,
  updateIsIntakeInProgress,
  updateLatestIntakeStep,
} from './index';

const service = simulatedCloud.service('recommendations');
const { createAndStoreFitnessProgram, createAndStorePlan, cancelPlan } = commonActions;

/** Delays the service's answer to a request that it has already carried out. */
const holdAnswer = (path: string) =>
  simulatedPhone.steps.stopAfter(`recommendations.simulated.test/${path}/map`);

const countAtService = () => simulatedRecommendations.plansOf(MAYA)[0]?.counted.length;
const isLoading = () => getPfpDomain().miscFlags.areRecommendationsLoading;

const request = (workouts = 3): CreatePlanV2Request => ({
  ...simulatedRecommendations.usualChoices(),
  adherenceGoal: {
    adherenceGoalRange: { rangeFrom: workouts, rangeTo: workouts },
    exerciseLengthMinutes: { rangeFrom: 0, rangeTo: 35 },
  },
});

/** Does one of this week's workouts. */
function workOut(place: number, session = `session-${place}`) {
  const recommendation = getPfpDomain().weeklyPlans.get(1)?.recommendations[place];
  if (!recommendation) throw new Error(`The week has no workout ${place}.`);
  const { contentId, contentType } = recommendation.primaryContent;
  return commonActions.putAdherenceAndUpdateStatum(
    recommendation.recommendationId,
    session,
    contentId,
    contentType,
  );
}

beforeEach(async () => {
  await startPlanStore();
  // It's a Wednesday, so the check-in can wait.
  simulatedPhone.clock.set('2025-06-11T10:00');
});

test('workouts count, each once a day, and the last of the week brings the next week', async () => {
  simulatedRecommendations.start(MAYA);
  await fetchAllPfpData();
  const [first] = getPfpDomain().weeklyPlans.get(1)?.recommendations ?? [];
  const counting = workOut(0);
  expect(isLoading()).toBe(true);
  expect(await counting).toHaveLength(1);
  expect(isLoading()).toBe(false);
  expect(getPfpDomain().weeklyPlans.get(1)?.recommendations).not.toContainEqual(first);

  const { contentId = '', contentType = '' } = first?.primaryContent ?? {};
  const requestCount = service.requests().length;
  const again = [first?.recommendationId ?? '', 'another', contentId, contentType] as const;
  expect(await commonActions.putAdherenceAndUpdateStatum(...again)).toHaveLength(1);
  expect(service.requests()).toHaveLength(requestCount);

  await workOut(0, 'second');
  expect([...getPfpDomain().weeklyPlans.keys()]).toEqual([1]);
  await workOut(0, 'third');
  await vi.waitFor(() => expect([...getPfpDomain().weeklyPlans.keys()]).toEqual([1, 2]));
});

test('a workout that the service has taken counts, though nothing can be loaded after it', async () => {
  simulatedRecommendations.start(MAYA);
  await fetchAllPfpData();
  const answer = holdAnswer('adherence/v2/auto');
  const counting = workOut(0);
  await answer.reached;
  service.refuse(503);
  answer.goOn();
  expect(await counting).toMatchObject([{ day: '2025-06-11', activitySessionId: 'session-0' }]);
  expect(getPfpDomain().adherence).toHaveLength(1);

  expect(await workOut(1), 'one that it refuses').toBeUndefined();
  expect(countAtService()).toBe(1);
  expect(isLoading()).toBe(false);
});

test('a workout that is sent twice at once counts once, whichever answer comes last', async () => {
  simulatedRecommendations.start(MAYA);
  await fetchAllPfpData();
  const answer = holdAnswer('adherence/v2');
  const first = workOut(0);
  await answer.reached;
  await workOut(0);
  answer.goOn();
  await first;
  expect(getPfpDomain().adherence).toHaveLength(1);
});

test("an evening's workout far west of home counts at once, for that evening", async () => {
  simulatedRecommendations.start(MAYA);
  simulatedRecommendations.moveBack(MAYA, 6);
  await fetchAllPfpData();
  simulatedPhone.clock.setTimeZone('America/Los_Angeles');
  // It's the last evening of the plan's first week. In the person's home time zone it's the next
  // morning.
  simulatedPhone.clock.set('2025-06-11T20:00');
  expect(await workOut(0)).toMatchObject([{ day: '2025-06-11' }]);
  expect(countWorkoutsCompletedThisWeek(getPfpDomain())).toBe(1);
});

test('without a running program nothing counts, and nobody is asked', async () => {
  expect(
    await commonActions.putAdherenceAndUpdateStatum('id', 'session', 'content', 'WORKOUT'),
  ).toBeUndefined();
  expect(service.requests()).toEqual([]);
});

test.each([
  ['answered', () => {}],
  ['made, though the answer was lost', () => service.loseAnswer(1)],
  ['there already, from a try before', () => void simulatedRecommendations.start(MAYA)],
])('a new program is %s', async (_, prepare) => {
  prepare();
  const program = await createAndStoreFitnessProgram(request());
  const plans = simulatedRecommendations.plansOf(MAYA);
  expect(plans.map(({ id }) => id)).toEqual([program?.programId]);
  expect(getPfpDomain().fitnessProgram).toEqual(program);
});

test('a program that wasn’t made is none, also when one has ended before', async () => {
  simulatedRecommendations.start(MAYA);
  simulatedRecommendations.cancel(MAYA);
  service.refuse(500, 1);
  expect(await createAndStoreFitnessProgram(request())).toBeUndefined();
  expect(getPfpDomain().fitnessProgram?.status.isActive).toBe(false);
});

test('a program that is made for one person doesn’t show for the next', async () => {
  const answer = holdAnswer('plan/v2');
  const creation = createAndStoreFitnessProgram(request());
  await answer.reached;
  await Authentication.setCurrentPersonId(THEO);
  answer.goOn();
  expect(await creation).toBeUndefined();
  expect(getPfpDomain().fitnessProgram).toBeUndefined();
});

test('more workouts a week are those of the same program', async () => {
  simulatedRecommendations.start(MAYA);
  await fetchAllPfpData();
  const before = getPfpDomain().fitnessProgram;
  const { adherenceGoal } = request(4);
  const program = await commonActions.editAndStoreFitnessProgram({ adherenceGoal });
  expect(program).toEqual({ ...before, adherenceGoal });
  await vi.waitFor(() =>
    expect(getPfpDomain().weeklyPlans.get(1)?.recommendations).toHaveLength(4),
  );

  service.refuse(500);
  expect(await commonActions.editAndStoreFitnessProgram({ difficulty: 'HARD' })).toBeUndefined();
  expect(getPfpDomain().fitnessProgram).toEqual(program);
});

test('a workout for a plan that was ended on another phone tells this one of its end', async () => {
  simulatedRecommendations.start(MAYA);
  await fetchAllPfpData();
  simulatedRecommendations.cancel(MAYA);
  expect(await workOut(0)).toBeUndefined();
  expect(getPfpDomain().fitnessProgram?.status.isActive).toBe(false);
});

test('a plan has ended also if the service’s answer is lost', async () => {
  simulatedRecommendations.start(MAYA);
  await fetchAllPfpData();
  service.loseAnswer(1);
  expect(await cancelPlan(true)).toBe(true);
  expect(getPfpDomain().fitnessProgram?.status.isActive).toBe(false);
});

test.each([
  ['all goes well', () => {}],
  ['the phone can’t store anything', () => simulatedPhone.steps.refuse('KeyValueStore.setItem')],
  ['the service is gone after it', () => service.refuse(503)],
])('a cancelled program has ended when %s', async (_, trouble) => {
  simulatedRecommendations.start(MAYA);
  await fetchAllPfpData();
  await updateLatestIntakeStep('PLAN_INFO');
  const answer = holdAnswer('plan/v2/cancel');
  const cancellation = cancelPlan(false);
  await answer.reached;
  trouble();
  answer.goOn();

  expect(await cancellation).toBe(true);
  const { fitnessProgram, adherence, weeklyPlans } = getPfpDomain();
  expect(fitnessProgram?.status).toEqual({ isActive: false, endState: 'CANCELED' });
  expect([adherence, weeklyPlans.size]).toEqual([undefined, 0]);
});

test('a new intake begins afresh after a cancelled program, but not when that runs on', async () => {
  simulatedRecommendations.start(MAYA);
  await fetchAllPfpData();
  await updateLatestIntakeStep('PLAN_INFO');
  const before = getPfpDomain();

  service.refuse(503, 1);
  expect(await cancelPlan(true)).toBeUndefined();
  expect(getPfpDomain()).toEqual(before);
  expect(await readLatestIntakeStep()).toBe('PLAN_INFO');

  expect(await cancelPlan(true)).toBe(true);
  expect(await readLatestIntakeStep()).toBeNull();
});

test('an ended plan leaves no intake to go on with, even if the last run was killed at its end', async () => {
  await updateIsIntakeInProgress(true);
  // This run hasn't read it yet.
  dispatchPFPAction(pfpActionCreators.initialize());
  simulatedRecommendations.start(MAYA);
  await fetchAllPfpData();
  await cancelPlan(true);
  await initializeIsIntakeInProgress();
  expect(getPfpDomain().miscFlags.isIntakeInProgress).toBe(false);
});

test.each([
  ['before', 'BETA 3', 1, () => createAndStoreFitnessProgram(request())],
  ['after', 'BETA 1', 2, createAndStorePlan],
] as const)(
  'a plan from %s the phase %s no longer shows, and makes way for a new one',
  async (_, phase, generation, create) => {
    simulatedRecommendations.start(MAYA, {}, generation);
    await commonActions[
      generation === 1 ? 'fetchAndStoreLatestPlan' : 'fetchAndStoreFitnessProgram'
    ]();
    await setStoredFgsOverride(PFP_FEATURE, phase);
    simulatedPhone.clock.jump(ONE_DAY_MS);
    await fetchAllPfpData();
    expect(await askForPlan()).toBe('none');

    expect(await create()).toBeDefined();
    expect(await askForPlan()).toBe('active');
  },
);

test("a plan's week is known again after its phase was rolled back for a day", async () => {
  simulatedRecommendations.start(MAYA, {}, 1);
  simulatedRecommendations.cancel(MAYA);
  simulatedRecommendations.start(MAYA);
  await fetchAllPfpData();
  await workOut(0);
  for (const phase of ['BETA 1', 'BETA 3']) {
    await setStoredFgsOverride(PFP_FEATURE, phase);
    // The phase is asked for after the day's first load.
    simulatedPhone.clock.jump(ONE_DAY_MS - ONE_HOUR_MS);
    await fetchPFPDataIfOutdated();
    simulatedPhone.clock.jump(2 * ONE_HOUR_MS);
    await fetchPFPDataIfOutdated();
  }
  expect(countWorkoutsCompletedThisWeek(getPfpDomain())).toBe(1);
});

test('a plan of the first generation is made, counts workouts, and ends', async () => {
  await startPlanStore('BETA 1');
  service.loseAnswer(1);
  const plan = await createAndStorePlan();
  expect(plan).toMatchObject({ status: 'ACTIVE' });
  expect(getPfpDomain().latestPlan).toEqual(plan);

  await commonActions.fetchAndStoreFitnessRecommendations();
  const { recommendationsSetId = '', recommendedContentIds: [workout] = [] } =
    getPfpDomain().fitnessRecommendations ?? {};
  const { contentId = '', contentType = '' } = workout ?? {};
  const done = [recommendationsSetId, 'session', contentId, contentType] as const;
  expect(await commonActions.putAdherenceAndUpdateStatum(...done)).toHaveLength(1);

  expect(await cancelPlan(false)).toBe(true);
  expect(getPfpDomain().latestPlan).toEqual({ ...plan, status: 'CANCELED' });
  expect(getPfpDomain().fitnessRecommendations).toBeUndefined();
});
