import { beforeEach, expect, test, vi } from 'vitest';

import { keepWorkout } from '#activity';
import { dispatch } from '#core/store';
import { getPfpDomain, pfpActionCreators, type PfpPhase } from '#fitness-plan';
import { PFP_FEATURE, setStoredFgsOverride } from '#fitness-plan/base';
import { fetchAllPfpData } from '#fitness-plan/data';
import { Authentication } from '#platform/authentication';
import { initializeMeshLineClient } from '#platform/health-data';
import {
  Log,
  ONE_DAY_MS,
  ONE_MINUTE_MS,
  ONE_SECOND_MS,
  persistentDebounce,
} from '#platform/utilities';
import { simulatedCloud, simulatedHealthData, simulatedRecommendations } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { doneWorkout, MAYA, startPlanStore, THEO } from '../plan.fixtures';
import { deleteWaitingPlanWorkouts, keepPlanWorkout, sendWaitingPlanWorkouts } from './index';
import { putAdherenceAndUpdateStatum } from './putAdherence';

const service = simulatedCloud.service('recommendations');
const { id: activitySessionId } = doneWorkout;

const listCounted = () =>
  simulatedRecommendations.plansOf(MAYA)[0]?.counted.map((one) => [one.day, one.activitySessionId]);

const storeSession = () => simulatedHealthData.putSession(MAYA, doneWorkout);

/** Restarts the application in another phase. */
async function restart(phase: PfpPhase) {
  dispatch(pfpActionCreators.initialize());
  await setStoredFgsOverride(PFP_FEATURE, phase);
  await Authentication.setCurrentPersonId(THEO);
  await Authentication.setCurrentPersonId(MAYA);
}

beforeEach(async () => {
  await startPlanStore();
  await initializeMeshLineClient(Authentication, Log, true, persistentDebounce);
  simulatedPhone.clock.set('2025-06-11T10:00');
  simulatedRecommendations.start(MAYA);
  await fetchAllPfpData();
  const [workout] = getPfpDomain().weeklyPlans.get(1)?.recommendations ?? [];
  if (!workout) throw new Error('The week is empty.');
  const { recommendationId, primaryContent } = workout;
  const planId = getPfpDomain().fitnessProgram?.programId ?? '';
  await keepPlanWorkout({ recommendationId, planId, activitySessionId, ...primaryContent });
});

test('a workout that the service refuses counts once after weeks, for its own day', async () => {
  storeSession();
  service.refuse(503);
  await sendWaitingPlanWorkouts();
  expect(listCounted()).toEqual([]);

  service.recover();
  simulatedPhone.clock.set('2025-06-28T08:00');
  await sendWaitingPlanWorkouts();
  await sendWaitingPlanWorkouts();
  expect(listCounted()).toEqual([['2025-06-11', activitySessionId]]);
});

test.each([400, 409])(
  'a workout that is refused with %i is not sent each minute',
  async (status) => {
    storeSession();
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'], shouldAdvanceTime: true });
    service.refuse(status);
    await sendWaitingPlanWorkouts();
    const before = service.requests().length;
    for (let minute = 0; minute < 60; minute++) await vi.advanceTimersByTimeAsync(ONE_MINUTE_MS);
    expect(service.requests()).toHaveLength(before);
  },
);

test('a workout waits while the plan is off for its person', async () => {
  storeSession();
  await restart('DISABLED');
  await sendWaitingPlanWorkouts();
  await restart('BETA 3');
  await sendWaitingPlanWorkouts();
  expect(listCounted()).toEqual([['2025-06-11', activitySessionId]]);
});

test('a workout waits while the gate is closed, for who was asked about plans before "BETA 2"', async () => {
  storeSession();
  // An earlier release has stored both generations.
  dispatch(pfpActionCreators.recallPlan({ ...getPfpDomain(), latestPlan: null }));
  await setStoredFgsOverride(PFP_FEATURE, 'DISABLED');
  simulatedPhone.clock.jump(ONE_DAY_MS);
  await sendWaitingPlanWorkouts();
  await restart('BETA 3');
  await sendWaitingPlanWorkouts();
  expect(listCounted()).toEqual([['2025-06-11', activitySessionId]]);
});

test('a workout stays when its person leaves while it is sent', async () => {
  storeSession();
  const reading = simulatedPhone.steps.stopBefore('ACTIVITY_UNSAVED_LIVE_WORK_OUT_SESSION_ID_LIST');
  const sent = sendWaitingPlanWorkouts();
  await reading.reached;
  await Authentication.setCurrentPersonId(THEO);
  reading.goOn();
  await sent;

  await Authentication.setCurrentPersonId(MAYA);
  await sendWaitingPlanWorkouts();
  expect(listCounted()).toEqual([['2025-06-11', activitySessionId]]);
});

test('a workout of yesterday counts, though the same was done again today', async () => {
  storeSession();
  service.refuse(503);
  await sendWaitingPlanWorkouts();
  service.recover();

  simulatedPhone.clock.set('2025-06-12T08:00');
  const [today] = getPfpDomain().weeklyPlans.get(1)?.recommendations ?? [];
  const { contentId = '', contentType = '' } = today?.primaryContent ?? {};
  await putAdherenceAndUpdateStatum(
    today?.recommendationId ?? '',
    'session-2',
    contentId,
    contentType,
  );
  await sendWaitingPlanWorkouts();
  expect(listCounted()).toEqual([
    ['2025-06-12', 'session-2'],
    ['2025-06-11', activitySessionId],
  ]);
});

test('one whose session is stored late counts then, by itself', async () => {
  storeSession();
  const answer = simulatedPhone.steps.stopAfter('QueryActivitySessionDetailsPage');
  await sendWaitingPlanWorkouts();
  expect(listCounted()).toEqual([]);

  answer.goOn();
  await vi.waitFor(() => expect(listCounted()).toHaveLength(1));
});

test('one whose session waits, as after a camera workout, counts later', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'], shouldAdvanceTime: true });
  await keepWorkout(doneWorkout);
  void sendWaitingPlanWorkouts();
  await vi.advanceTimersByTimeAsync(10 * ONE_SECOND_MS);
  expect(listCounted()).toEqual([]);

  storeSession();
  await vi.advanceTimersByTimeAsync(ONE_MINUTE_MS);
  await vi.waitFor(() => expect(listCounted()).toHaveLength(1));
});

const OUTBOX = `outbox:planWorkouts:${MAYA}`;
const waiting = () => simulatedPhone.storage.get(OUTBOX);

/** The plans that were told of a workout. */
const sentFor = () =>
  service
    .requests()
    .filter(({ url }) => url.includes('auto'))
    .map(({ body }) => JSON.parse(body).programId);

test('one that waits while its plan is replaced is told to that plan, until it says that it is over', async () => {
  storeSession();
  const planId = getPfpDomain().fitnessProgram?.programId;
  simulatedRecommendations.cancel(MAYA);
  simulatedRecommendations.start(MAYA);
  await fetchAllPfpData();
  service.refuse(503);
  await sendWaitingPlanWorkouts();
  service.recover();
  await sendWaitingPlanWorkouts();
  await sendWaitingPlanWorkouts();
  expect(sentFor()).toEqual([planId, planId]);
  expect(getPfpDomain().adherence).toEqual([]);
});

test('one of the last day is told to its plan, though that has ended since', async () => {
  storeSession();
  const planId = getPfpDomain().fitnessProgram?.programId;
  simulatedRecommendations.moveBack(MAYA, 84);
  await fetchAllPfpData();
  await sendWaitingPlanWorkouts();
  expect(sentFor()).toEqual([planId]);
});

test('one whose session is missed waits, and is given up when it is still missed after days', async () => {
  await sendWaitingPlanWorkouts();
  await sendWaitingPlanWorkouts();
  simulatedPhone.clock.set('2025-06-12T08:00');
  storeSession();
  await sendWaitingPlanWorkouts();
  expect(listCounted()).toHaveLength(1);

  const lost = { recommendationId: 'any', planId: 'any', contentId: 'any', contentType: 'WORKOUT' };
  await keepPlanWorkout({ ...lost, activitySessionId: 'lost' });
  await sendWaitingPlanWorkouts();
  for (const day of [20, 21, 22]) {
    expect(waiting()).toContain('lost');
    simulatedPhone.clock.set(`2025-06-${day}T08:00`);
    await sendWaitingPlanWorkouts();
  }
  expect(waiting()).toBeNull();
});

test('nothing counts once the data is deleted', async () => {
  storeSession();
  await deleteWaitingPlanWorkouts();
  await sendWaitingPlanWorkouts();
  expect(sentFor()).toEqual([]);
});
