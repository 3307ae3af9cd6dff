import { beforeEach, expect, test, vi } from 'vitest';

import { Authentication } from '#platform/authentication';
import { getLabDomain } from '#programs/base';
import type { CreateHealthSessionRequest } from '#programs/health-sessions';
import { simulatedCloud, simulatedHealthSessions } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { MAYA, startProgramsStore, THEO } from '../../programs.fixtures';
import {
  completeHealthSession,
  deleteWaitingHealthSessions,
  sendWaitingHealthSessions,
} from './waitingHealthSessions';

const { steps } = simulatedPhone;
const service = simulatedCloud.service('healthSessions');
const OUTBOX = `outbox:labHealthSessions:${MAYA}`;

const completionOf = (contentId: string, change: Partial<CreateHealthSessionRequest> = {}) => ({
  contentId,
  contentVersion: '3',
  contentType: 'WORKOUT' as const,
  userTimeZone: 'Europe/Berlin',
  startDateTime: '2025-06-13T12:00:00.000Z',
  ...change,
});
const known = (personId = MAYA) =>
  simulatedHealthSessions.healthSessionsOf(personId).map(({ contentId }) => contentId);

beforeEach(async () => {
  await startProgramsStore();
  return () => vi.useRealTimers();
});

test('what is completed is sent at once, and the slice has it', async () => {
  service.loseAnswer(1);
  await completeHealthSession(completionOf('workout-disco-beginner'));

  await vi.waitFor(() =>
    expect(getLabDomain().completedHealthSessionInstances).toMatchObject([
      { contentId: 'workout-disco-beginner', status: 'COMPLETED' },
    ]),
  );
  expect(simulatedPhone.storage.get(OUTBOX)).toBeNull();
});

test('what was completed without a network waits for it, and for its person', async () => {
  service.breakOff();
  await completeHealthSession(completionOf('one'));
  await completeHealthSession(completionOf('two'));
  await sendWaitingHealthSessions();
  await Authentication.setCurrentPersonId(THEO);

  service.recover();
  await sendWaitingHealthSessions();
  expect([known(), known(THEO)]).toEqual([[], []]);
  await Authentication.setCurrentPersonId(MAYA);
  await sendWaitingHealthSessions();
  expect(known().toSorted()).toEqual(['one', 'two']);
});

test('on a full phone all that waits for the network goes out with it', async () => {
  steps.refuse('KeyValueStore.setMany');
  service.breakOff();
  for (const id of ['one', 'two']) await completeHealthSession(completionOf(id));
  service.recover();
  await sendWaitingHealthSessions();
  expect(known().toSorted()).toEqual(['one', 'two']);
});

test('a service that was ill for a moment gets it while the application stays open', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'], shouldAdvanceTime: true });
  service.refuse(503);
  await completeHealthSession(completionOf('one'));
  await sendWaitingHealthSessions();
  service.recover();
  await vi.advanceTimersByTimeAsync(60_000);
  await vi.waitFor(() => expect(known()).toEqual(['one']));
});

test('one that the service refuses holds up no other, and a single refusal costs nothing', async () => {
  service.refuse(400, 1);
  await completeHealthSession(completionOf('one'));
  await sendWaitingHealthSessions();
  await completeHealthSession(completionOf('odd', { startDateTime: 'noon' }));
  await completeHealthSession(completionOf('two'));
  await sendWaitingHealthSessions();
  expect(known().toSorted()).toEqual(['one', 'two']);
  expect(simulatedPhone.storage.get(OUTBOX)).toContain('odd');
});

test('what somebody has done who has left waits for them', async () => {
  await Authentication.setCurrentPersonId(THEO);
  await completeHealthSession(completionOf('one'), MAYA);
  await Authentication.setCurrentPersonId(MAYA);
  await sendWaitingHealthSessions();
  expect([known(), known(THEO)]).toEqual([['one'], []]);
});

test('a deletion of all data takes what waits with it', async () => {
  service.refuse(503);
  await completeHealthSession(completionOf('one'));
  await deleteWaitingHealthSessions();
  service.recover();
  await sendWaitingHealthSessions();
  expect(known()).toEqual([]);
});
