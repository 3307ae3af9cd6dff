/*
 * Runs the invoker, and in the last test the API itself, against a simulated recommendation
 * service, with a person signed in before each test. The simulation keeps plans between requests,
 * so the tests go through whole sequences in which later steps use IDs and dates from earlier
 * answers. Besides the results they check what was sent, what was logged, and how refusals, lost
 * or slow answers and a change of person end.
 */
import { beforeEach, expect, test, vi } from 'vitest';

import { Authentication, PersonChangedError } from '#platform/authentication';
import { ANSWER_LIMIT_MS } from '#platform/utilities';
import { readToken, simulatedCloud, simulatedRecommendations } from '#simulator/cloud';
import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';

import { healthRecApi } from './healthRecApi';
import { healthRecClientInvoker as invoker } from './healthRecClientInvoker';
import { MAYA, projections, signIn } from './service.fixtures';

const service = simulatedCloud.service('recommendations');
const threeAWeek = simulatedRecommendations.usualChoices();
/**
 * Reads the log at each call, so it includes what was logged just before.
 */
const errors = () => simulatedPhone.log.messages({ tag: 'PfpPlatform', level: 'error' });

beforeEach(signIn);

test('a person without a plan gets 204, and afterwards the plan', async () => {
  expect(await invoker.getLatestPlanMetadataV2()).toEqual({ data: {}, statusCode: 204 });
  const created = await invoker.createPlanV2({ ...threeAWeek, projections });
  expect(created).toMatchObject({
    startDate: '2025-06-13',
    status: { isActive: true },
    projections,
  });
  expect(await invoker.getLatestPlanMetadataV2()).toEqual({ data: created, statusCode: 200 });

  const edited = await invoker.editPlanV2({ difficulty: 'HARD' });
  // The edit sends just the changed field, but the answer holds the whole program.
  expect(edited).toEqual({ ...created, difficulty: 'HARD' });
  expect(service.requests().at(-1)?.body).toBe('{"difficulty":"HARD"}');
});

test('a refused plan has its status, and is sent once', async () => {
  await invoker.createPlan();
  await expect(invoker.createPlan()).rejects.toMatchObject({ status: 409 });
  expect(errors()).toEqual(['Error in CreatePlan operation. Status code: 409']);
  service.loseAnswer(1);
  await expect(invoker.cancelPlan()).rejects.toThrow('CancelPlan');
  // Two creations and one cancellation: neither the refusal nor the lost answer led to another
  // attempt.
  expect(service.requests()).toHaveLength(3);
});

test('what the service has done is done, whatever it says of it', async () => {
  await invoker.createPlan();
  service.answerNonsense();
  // Cancelling has no schema for its answer, so nonsense doesn't make it fail. Reading the plan
  // does need the answer, and causes the one logged error.
  await invoker.cancelPlan();
  await expect(invoker.getLatestPlanMetadata()).rejects.toThrow('RESPONSE_UNREADABLE');
  expect(errors()).toHaveLength(1);
});

test('a slow service makes a plan, and a request without an answer fails in the end', async () => {
  vi.useFakeTimers();
  service.delay(ANSWER_LIMIT_MS - 1000);
  // The request is begun but not awaited, since its answer only comes once the fake clock moves
  // on. It arrives a second before the limit.
  const plan = invoker.createPlanV2(threeAWeek);
  await vi.advanceTimersByTimeAsync(ANSWER_LIMIT_MS);
  expect((await plan).status?.isActive).toBe(true);

  service.silence();
  // The rejection happens while the clock is advanced, before the outcome is awaited. Without a
  // handler attached right here, it would count as unhandled.
  const outcome = invoker.getFitnessGoalsAndPreferences().catch((error: unknown) => error);
  await vi.advanceTimersByTimeAsync(ANSWER_LIMIT_MS);
  expect(await outcome).toMatchObject({ message: 'UNKNOWN_ERROR:GetGoals:fitnessPlan' });
});

test('each request is for whom it was begun, and is lost with them', async () => {
  addPerson('maya', { id: 'person-theo', name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
  await invoker.createPlanV2(threeAWeek);
  // Left pending on purpose, so that the person changes while the request is under way.
  const asMaya = invoker.getLatestPlanMetadataV2().catch((error: unknown) => error);
  await Authentication.setCurrentPersonId('person-theo');
  expect((await invoker.getLatestPlanMetadataV2()).statusCode).toBe(204);
  expect(await asMaya).toBeInstanceOf(PersonChangedError);
  const persons = service.requests().map(({ headers: { map = '' } }) => readToken(map)?.personId);
  // Two requests, not three: the creation and the second person's question arrived, but the
  // question begun before the change was never sent.
  expect(persons).toEqual([MAYA, 'person-theo']);
});

test('a workout counts for its day, and is found between two dates', async () => {
  const { programId = '', startDate = '' } = await invoker.createPlanV2(threeAWeek);
  const { plan } = await invoker.getWeeklyPlan(programId, 1);
  const [first] = plan?.recommendations ?? [];
  const { contentId = '', contentType = '' } = first?.primaryContent ?? {};
  await invoker.putAutomaticAdherenceV2(
    first?.recommendationId ?? '',
    'session-1',
    programId,
    contentId,
    contentType,
  );
  const counted = { day: startDate, activitySessionId: 'session-1' };
  // Both ends of the range count, so asking from a day to the same day finds its workout.
  expect(await invoker.getAdherenceV2(startDate, startDate, programId)).toEqual({
    adherence: [{ ...counted, content: { contentId, contentType } }],
  });

  const sent = service.requests().length;
  await expect(invoker.getAdherenceV2(startDate, '2025-06-12', programId)).rejects.toThrow(
    'getAdherenceV2 received bad input - start date: 2025-06-13, end date: 2025-06-12',
  );
  // Reversed dates are refused before anything is sent, so the count stays as it was.
  expect(service.requests()).toHaveLength(sent);
});

test('a plan of the first generation has its workouts, its dates and its goal', async () => {
  simulatedRecommendations.setGoal(MAYA, 'MOVE_BETTER');
  const { id = '' } = await invoker.createPlan();
  const set = await invoker.getFitnessRecommendationsV2(id);
  const [{ contentId = '', contentType = '' } = {}] = set.recommendedContentIds;
  const { recommendationsSetId = '' } = set;
  await invoker.putAutomaticAdherence(recommendationsSetId, 'session-1', contentId, contentType);
  await invoker.updateRecommendations(recommendationsSetId, id);
  expect(await invoker.getFitnessRecommendationsV2(id)).not.toEqual(set);
  // The empty object stands for a second entry that must exist, whatever it holds.
  expect(await invoker.getBenchmarksRecommendations(id)).toMatchObject({
    recommendedContent: [{ date: '2025-06-27', contentType: 'BODY_SCAN' }, {}],
  });

  expect(await invoker.getFitnessGoalsAndPreferences()).toMatchObject({
    outcomeGoal: { type: 'MOVE_BETTER', metrics: ['BODY_FAT'] },
    equipment: ['NO_EQUIPMENT'],
  });
  // The service sends both parts as one value, `fitness-plan-intake#3`, which the invoker splits
  // at the `#`.
  expect(await invoker.getIntakeQuestionnaireID()).toEqual({
    questionnaireID: 'fitness-plan-intake',
    questionnaireVersion: '3',
  });
  expect(service.requests().at(-1)?.url).toMatch(/\/questionnaire\/id\/map$/);

  await invoker.deleteUserData();
  expect(simulatedRecommendations.plansOf(MAYA)).toEqual([]);
});

test('other services ask for a person by name, with signed requests', async () => {
  const week = { planWeek: 1, programId: '' };
  const set = { treatmentID: 'C', planID: '', userTimezone: 'Europe/Berlin' };
  const { programId = '' } = await healthRecApi.planV2IamPost(MAYA, threeAWeek);
  expect((await healthRecApi.planV2LatestIamGet(MAYA))?.programId).toBe(programId);
  const asked = { ...week, programId };
  // The same program and week must give the same answer, whether the person is named by alias or
  // signed in.
  expect(await healthRecApi.computeRecommendationsV1IamPost(MAYA, asked)).toEqual(
    await healthRecApi.computeRecommendationsV1MapPost(asked),
  );
  await healthRecApi.planV2CompleteMapPost();

  const { id = '' } = await healthRecApi.planV1IamPost(MAYA);
  expect((await healthRecApi.planV1LatestIamGet(MAYA))?.id).toBe(id);
  await healthRecApi.recommendationsV2IamPost(MAYA, { ...set, planID: id });
  expect(await healthRecApi.goalsV1IamGet(MAYA)).toEqual(await healthRecApi.goalsV1MapGet());
  expect(await healthRecApi.goalsV1QuestionnaireIdIamGet('a pool')).toHaveProperty('value');
  expect(service.requests().at(-1)?.url).toMatch(/\?pool=a%20pool$/);
});
