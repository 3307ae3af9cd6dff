import { DateTime } from 'luxon';
import { beforeEach, expect, test, vi } from 'vitest';

import { MealType } from '#nutrition/base';
import { AnswerDroppedError, Authentication } from '#platform/authentication';
import { ONE_SECOND_MS } from '#platform/utilities';
import { simulatedCloud, simulatedMealPlan } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { unpromised } from '#simulator/promises';
import { launch, roomsLoadedBy } from '#simulator/testing';

import {
  DeserializationError,
  MapTokenError,
  MealPlannerClientNetworkError,
  mealPlannerClient,
  TimeoutError,
  UnhandledBadRequest,
  UnhandledClientError,
  UnhandledServiceError,
} from '..';
import { MAYA, startNutrition, THEO } from '../../nutrition.fixtures';

const service = simulatedCloud.service('mealPlan');
const today = DateTime.now();
const saladId = 'recipe-greek-salad';

const load = () => mealPlannerClient.getMealPlanSummary(today, today);
const planSalad = (mealType: MealType = MealType.LUNCH) =>
  mealPlannerClient.addConsumableToPlan(today, mealType, 1, simulatedMealPlan.describe(saladId));

const plannedMeals = () => simulatedMealPlan.mealsOf(MAYA).map(({ mealType }) => mealType);

const counted = () =>
  simulatedPhone.metrics
    .list()
    .filter(({ methodName }) => methodName === 'getMealPlanSummary')
    .map(({ metric }) => metric)
    .filter((metric) => /Request|Attempts|Overall/.test(metric));

beforeEach(async () => {
  await startNutrition();
  vi.useFakeTimers({
    toFake: ['setTimeout', 'clearTimeout'],
    shouldAdvanceTime: true,
    advanceTimeDelta: 200,
  });
});

test.each([
  { status: 302, Failure: UnhandledClientError, attempts: 1 },
  { status: 400, Failure: UnhandledBadRequest, attempts: 1 },
  { status: 499, Failure: UnhandledBadRequest, attempts: 1 },
  { status: 500, Failure: UnhandledServiceError, attempts: 3 },
])(
  'a service that answers $status is asked $attempts times',
  async ({ status, Failure, attempts }) => {
    service.refuse(status);
    await expect(load()).rejects.toBeInstanceOf(Failure);
    expect(service.requests()).toHaveLength(attempts);
  },
);

test('attempts, repeats and answers are counted', async () => {
  service.refuse(503, 1);
  await load();
  expect(counted()).toEqual([
    'ClientAttempts.1',
    'Request.ResponseCode.503',
    'Request.ServiceError',
    'Request.ClientRetry',
    'ClientAttempts.2',
    'Request.ResponseCode.200',
    'Request.Success',
  ]);
});

test.each([
  ['no network', () => simulatedPhone.network.goOffline(), MealPlannerClientNetworkError],
  ['a connection that breaks', () => service.breakOff(), MealPlannerClientNetworkError],
  ['an answer that can’t be read', () => service.answerNonsense(), DeserializationError],
  ['no token', () => simulatedPhone.steps.refuse('Authentication.getAccessToken'), MapTokenError],
] as const)('with %s it says so', async (_, cause, Failure) => {
  cause();
  await expect(load()).rejects.toBeInstanceOf(Failure);
});

test('a slow service gets through, and after half a minute without an answer it says so', async () => {
  service.delay(9 * ONE_SECOND_MS);
  const planned = planSalad();
  await vi.advanceTimersByTimeAsync(10 * ONE_SECOND_MS);
  await planned;
  expect(service.requests()).toHaveLength(1);
  expect(plannedMeals()).toEqual(['LUNCH']);

  service.silence();
  const failure = load().catch((error: unknown) => error);
  await vi.advanceTimersByTimeAsync(30 * ONE_SECOND_MS);
  expect(await failure).toBeInstanceOf(TimeoutError);
});

test('a meal that was given up isn’t planned later', async () => {
  service.delay(16 * ONE_SECOND_MS);
  service.refuse(503, 1);
  const failure = planSalad().catch((error: unknown) => error);
  await vi.advanceTimersByTimeAsync(30 * ONE_SECOND_MS);
  expect(await failure).toBeInstanceOf(TimeoutError);
  await vi.advanceTimersByTimeAsync(30 * ONE_SECOND_MS);
  expect(plannedMeals()).toEqual([]);
});

test('a request that has failed isn’t repeated for the next person', async () => {
  service.refuse(503);
  const loading = load().catch((error: unknown) => error);
  await vi.waitFor(() => expect(service.requests()).toHaveLength(1));
  await Authentication.setCurrentPersonId(THEO);
  expect(await loading).toBeInstanceOf(AnswerDroppedError);
  expect(service.requests().map(({ headers }) => headers['content-type'])).toEqual([undefined]);
});

test('a meal whose answer was lost is planned once, however often it’s pressed', async () => {
  service.loseAnswer();
  await expect(planSalad()).rejects.toBeInstanceOf(MealPlannerClientNetworkError);
  service.recover();
  await Promise.all([planSalad(), planSalad(MealType.DINNER)]);
  expect(plannedMeals().sort()).toEqual(['DINNER', 'LUNCH']);

  await planSalad();
  expect(plannedMeals()).toHaveLength(3);
});

test('a meal whose answer was lost before a restart is planned once', async () => {
  service.loseAnswer(3);
  await planSalad().catch(() => {});
  const next = await launch(() => import('..'));
  await next.mealPlannerClient.addConsumableToPlan(today, MealType.LUNCH, 1, { id: saladId });
  expect(plannedMeals()).toEqual(['LUNCH']);
});

test('a phone that can’t store anything plans meals all the same', async () => {
  simulatedPhone.steps.refuse('KeyValueStore.setItem');
  await planSalad();
  expect(plannedMeals()).toEqual(['LUNCH']);
});

test('what was deleted after a lost answer can be planned again', async () => {
  service.loseAnswer();
  await expect(planSalad()).rejects.toBeDefined();
  service.recover();
  const [summary] = (await load()).mealPlanSummaries ?? [];
  await mealPlannerClient.deleteConsumableFromPlan(
    summary?.mealComponentViews?.[0]?.mealComponentId ?? '',
  );
  expect(plannedMeals()).toEqual([]);

  await planSalad();
  expect(plannedMeals()).toEqual(['LUNCH']);
});

test('a tick is there after the next load, and a meal without an id leaves the others standing', async () => {
  await planSalad();
  const [meal] = simulatedMealPlan.mealsOf(MAYA);
  await mealPlannerClient.logMealAdherence(meal?.id ?? '', true);
  simulatedMealPlan.sendOddMeal();

  expect((await load()).mealPlanSummaries?.[0]?.mealComponentViews).toMatchObject([
    {
      canonicalDate: today.toISODate(),
      consumable: { id: saladId, ingredients: expect.any(Array) },
      adherenceMetadata: { markedAsEaten: true },
    },
  ]);
});

test('what was done counts as done, whatever comes with the answer', async () => {
  unpromised.set('left out');
  await planSalad();
  const [meal] = simulatedMealPlan.mealsOf(MAYA);
  const answers = vi.spyOn(simulatedCloud, 'handle');
  answers.mockImplementation(async () => Response.json({ status: 'OK' }));
  await mealPlannerClient.logMealAdherence(meal?.id ?? '', true);
  await mealPlannerClient.deleteConsumableFromPlan(meal?.id ?? '');
  expect(answers).toHaveBeenCalledTimes(2);
  answers.mockRestore();
});

test('the clients come without a component', () => {
  const drawing =
    /^#(ui\/(?!strings|tokens)|home|programs\/(?!schemas)|nutrition\/(?!base|strings))/;
  expect(roomsLoadedBy('#nutrition/client').filter((room) => drawing.test(room))).toEqual([]);
});
