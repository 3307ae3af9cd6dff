/*
 * Checks the recommendations service through the application's own client, so that requests,
 * routes and stored plans are tested together. The simulator's controls do what the client can't:
 * shift a plan in time, set the clock, or act from outside the application. Each test starts from
 * a fresh simulated phone with a person signed in.
 */
import { beforeEach, expect, test } from 'vitest';

import { healthRecClientInvoker as client } from '#fitness-plan/service';
import { Authentication } from '#platform/authentication';
import { simulatedHealthData, simulatedRecommendations } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

/**
 * The controls take this id. It has to be the person whom the reset signs in, or they would act on
 * other plans than the client does.
 */
const MAYA = 'person-maya';

/**
 * Four weeks are 28 days, so the last day is the start plus 27. The first test relies on this.
 */
const choices = {
  ...simulatedRecommendations.usualChoices(),
  durationWeeks: 4,
  adherenceGoal: {
    adherenceGoalRange: { rangeTo: 3, rangeFrom: 3 },
    exerciseLengthMinutes: { rangeTo: 35, rangeFrom: 0 },
  },
};

const statusOf = async () => (await client.getLatestPlanMetadataV2()).data.status?.endState;

beforeEach(async () => {
  // Tests that set no clock expect dates around 2025-06-13, so they depend on the time that the
  // reset leaves.
  simulatedPhone.reset({ signedIn: true });
  // A token cached during one test must not serve the next.
  await Authentication.invalidateTokenCache();
});

test('a person has one active plan, of whatever generation', async () => {
  await client.createPlanV2(choices);
  await expect(client.createPlanV2(choices)).rejects.toMatchObject({ status: 409 });
  await expect(client.createPlan()).rejects.toMatchObject({ status: 409 });

  simulatedRecommendations.cancel(MAYA);
  expect(await statusOf()).toBe('CANCELED');
  // The second request repeats the first, as after a lost answer.
  await client.cancelPlanV2();
  await client.createPlanV2(choices);
  // The plan now began 27 days ago and today is its last day, which still counts as active. One
  // more day back and it is over.
  simulatedRecommendations.moveBack(MAYA, 27);
  expect(await statusOf()).toBe('ACTIVE');
  simulatedRecommendations.moveBack(MAYA, 1);
  expect(await statusOf()).toBe('COMPLETED');
  // Succeeds only because a completed plan no longer blocks a new one.
  await client.createPlan();
});

test('a plan that is made in the evening begins tomorrow', async () => {
  // Four hours are added before the date is taken: 19:59 becomes 23:59 on the same day, 20:01
  // becomes 00:01 on the next.
  simulatedPhone.clock.set('2025-06-13T19:59');
  expect((await client.createPlanV2(choices)).startDate).toBe('2025-06-13');
  // Without this the second plan would be refused with 409.
  simulatedRecommendations.cancel(MAYA);
  simulatedPhone.clock.set('2025-06-13T20:01');
  expect((await client.createPlanV2(choices)).startDate).toBe('2025-06-14');
});

test('a week begins on the weekday of the start, and what is done leaves it once', async () => {
  const { programId = '' } = await client.createPlanV2(choices);
  const week = async (number: number) => (await client.getWeeklyPlan(programId, number)).plan;
  const before = await week(1);
  expect(before?.planWeekStartDate).toBe('2025-06-13');
  expect((await week(2))?.planWeekStartDate).toBe('2025-06-20');
  const days = before?.recommendations.map(({ planDayType }) => planDayType);
  // Three workouts a week give two workouts and a check-in. The day of rest and an extra workout
  // without alternatives follow.
  expect(days).toEqual(['WORKOUT', 'WORKOUT', 'CHECK_IN', 'REST', 'WORKOUT']);

  const [first, second] = before?.recommendations ?? [];
  const { contentId = '', contentType = '' } = first?.primaryContent ?? {};
  const finish = (id = '', session = 'session-1') =>
    client.putAutomaticAdherenceV2(id, session, programId, contentId, contentType);
  // All three calls use the same session, which counts once. So only the first recommendation
  // leaves the week, and the second stays although it was sent too.
  for (const one of [first, first, second]) await finish(one?.recommendationId);
  expect((await week(1))?.recommendations).toEqual(before?.recommendations.slice(1));
  await expect(finish('another')).rejects.toMatchObject({ status: 404 });

  simulatedRecommendations.cancel(MAYA);
  // A new session, so that the refusal is due to the cancelled plan and not to a repeat.
  await expect(finish(second?.recommendationId, 'session-2')).rejects.toMatchObject({
    status: 409,
  });
});

test('an assessment is due two weeks after the start or the latest one', async () => {
  const datesFor = async (goal?: 'GAIN_MUSCLE' | 'MOVE_BETTER') => {
    const { recommendedContent } = await client.getBenchmarksRecommendationsV2(goal);
    return recommendedContent.slice(0, 2).map(({ date }) => date);
  };
  simulatedRecommendations.start(MAYA);
  // The start is now 2025-05-29, and two weeks later is 2025-06-12. The date is given even though
  // it has passed.
  simulatedRecommendations.moveBack(MAYA, 15);
  expect(await datesFor()).toEqual(['2025-06-12', '2025-06-12']);
  simulatedHealthData.addBodyScans(MAYA, 1, '2025-06-13T08:00:00Z');
  expect(await datesFor()).toEqual(['2025-06-27', '2025-06-12']);
  const { recommendedContent } = await client.getBenchmarksRecommendationsV2();
  const heartRate = recommendedContent.find(
    ({ assessmentType }) => assessmentType === 'RestingHeartRate',
  );
  expect(heartRate?.date, 'the band is worn').toBe('2025-06-27');
  // This goal needs only one measurement, and nothing has measured the movements yet.
  expect(await datesFor('GAIN_MUSCLE')).toEqual(['2025-06-27']);
  // The running plan has another goal and doesn't count, so the date is today and not 2025-06-12.
  expect(await datesFor('MOVE_BETTER')).toEqual(['2025-06-13']);
});
