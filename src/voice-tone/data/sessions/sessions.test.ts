import { DateTime } from 'luxon';
import { beforeEach, describe, expect, test, vi } from 'vitest';

import { TelvoUploadQueueManager } from '#native';
import { Authentication } from '#platform/authentication';
import { createTimeWindow } from '#platform/relative-time';
import { simulatedCloud, simulatedHealthData, toneDescriptors } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { hearConversation } from './hearConversation.fixtures';
import {
  deleteSession,
  getDailySummaryOfPhone,
  getSessionDetails,
  getVbmDailySummary,
  getVbmSessionHistory,
} from './index';

const { log, metrics, network, toneUploads, voice } = simulatedPhone;
const { addToneDay, putToneSession, toneSessionsOf } = simulatedHealthData;
const service = simulatedCloud.service('healthData');

const MAYA = 'person-maya';
const DAY = '2025-06-13';
const today = () => createTimeWindow('D');

beforeEach(() => {
  vi.useFakeTimers();
  simulatedPhone.reset({ paired: true });
});

/** Lets that time pass, and answers the promise's result. */
async function after<Answer>(promise: Promise<Answer>, ms = 40_000) {
  promise.catch(() => {});
  await vi.advanceTimersByTimeAsync(ms);
  return promise;
}

const sumOf = (numbers: readonly number[]) => numbers.reduce((sum, number) => sum + number, 0);

describe("a day's summary", () => {
  test('is that of the service, with what only the phone has heard', async () => {
    addToneDay(MAYA, DAY, { count: 2 });
    await hearConversation({ minutes: 1, moods: ['angry'] });
    const { sessions, dailyAggregation } = await after(getVbmDailySummary(today()));

    expect(sessions.map(({ mode, telvoVersion }) => [mode, telvoVersion])).toEqual([
      ['Auto', '1'],
      ['Auto', undefined],
      ['Auto', '1'],
    ]);
    const spoken = sessions.flatMap(({ segments = [] }) => segments);
    expect(sumOf(dailyAggregation.binMapping ?? [])).toBe(spoken.length);
    const duration = sumOf(spoken.map(({ durationMillis }) => durationMillis));
    expect(dailyAggregation.totalSessionsDurationMillis).toBe(duration);
    const weight = sumOf(spoken.map(({ energy, durationMillis }) => energy * durationMillis));
    const average = dailyAggregation.energySummary?.average.amount ?? 0;
    expect(Math.abs(average - weight / duration)).toBeLessThan(1);
    const loudest = Math.max(...spoken.map(({ energy }) => energy));
    expect(dailyAggregation.highestEnergy?.value).toBe(loudest);
  });

  test('has a conversation once that both have, and none that was deleted elsewhere', async () => {
    await hearConversation();
    const [item] = toneUploads.items();
    const answer = {
      queueItemId: item?.queueItemId ?? '',
      sessionId: '',
      version: '1',
      message: '',
    };
    await TelvoUploadQueueManager.setUploadResult?.({ ...answer, status: 'SUCCESS' });
    expect((await after(getVbmDailySummary(today()))).sessions).toEqual([]);

    addToneDay(MAYA, DAY, { count: 1 });
    const [stored] = toneSessionsOf(MAYA);
    if (stored && item) {
      const session = { ...stored.session, id: item.sessionId };
      putToneSession(MAYA, { ...stored, session });
    }
    expect((await after(getVbmDailySummary(today()))).sessions).toHaveLength(2);
  });

  test('shows what is still being analysed, and nothing that was empty unless asked for', async () => {
    await hearConversation({ moods: [] });
    await hearConversation({ moods: ['calm'] }, { isAnalysed: false });
    addToneDay(MAYA, DAY, { count: 1, utterances: 0, sessionSubtype: 'VbmManual' });
    addToneDay(MAYA, '2025-06-12', { count: 1, utterances: 0, sessionSubtype: 'VbmLive' });

    const { sessions } = await after(getVbmDailySummary(today()));
    expect(sessions.map(({ mode, status }) => [mode, status])).toEqual([
      ['Manual', 'Normal'],
      ['Auto', 'Pending'],
    ]);
    const yesterday = createTimeWindow('D', DateTime.fromISO('2025-06-12'));
    expect((await after(getVbmDailySummary(yesterday))).sessions).toEqual([]);
  });

  test('leaves out a conversation that is broken, with one line, and never its figures', async () => {
    addToneDay(MAYA, DAY, { count: 2 });
    const [stored] = toneSessionsOf(MAYA);
    if (stored) {
      const summary = { ...stored.summary, vbm2DBinDist: { vector: [1, -7, 0, 0, 0] } };
      putToneSession(MAYA, { ...stored, summary });
    }
    expect((await after(getVbmDailySummary(today()))).sessions).toHaveLength(1);
    const lines = log.messages({ level: 'error', tag: 'VbmRecords' });
    expect(lines).toHaveLength(1);
    expect(lines.join()).not.toContain('7');
  });

  test.each<[string, () => void, string, number]>([
    ['offline', () => network.goOffline(), 'NetworkNotReachableError', 0],
    ['refused', () => service.refuse(503), 'MeshLineError', 3],
    ['broken off', () => service.breakOff(), 'MeshLineError', 3],
    ['unanswered', () => service.silence(), 'MeshLineError', 1],
  ])('%s, it fails as such', async (_, misbehave, name, requests) => {
    misbehave();
    await expect(after(getVbmDailySummary(today()))).rejects.toMatchObject({ name });
    expect(service.requests()).toHaveLength(requests);
  });

  test('comes from a service that takes its time', async () => {
    addToneDay(MAYA, DAY, { count: 2 });
    service.delay(20_000);
    expect((await after(getVbmDailySummary(today()))).sessions).toHaveLength(2);
    expect(service.requests()).toHaveLength(1);
  });

  test('is answered to nobody else', async () => {
    await hearConversation();
    service.delay(1000);
    const summary = getVbmDailySummary(today());
    await vi.advanceTimersByTimeAsync(500);
    await Authentication.clearCurrentPersonId();
    await expect(after(summary)).rejects.toMatchObject({ name: 'PersonChangedError' });
  });

  test('of the phone alone is there offline, or null for a day without conversations', async () => {
    network.goOffline();
    expect(await getDailySummaryOfPhone(today(), null)).toBeNull();
    await hearConversation({ minutes: 1, moods: ['happy'] });
    expect(await getDailySummaryOfPhone(today(), null)).toMatchObject({
      sessions: [{ status: 'Normal' }],
      dailyAggregation: { binMapping: [3, 0, 0, 0, 0], descriptors: [{}, {}, {}] },
    });
  });
});

describe('a single conversation', () => {
  test.each([
    ['phone alone', undefined],
    ['service alone', '1'],
    ['both', '1'],
  ])('of %s has its words, its segments and the version %s', async (where, version) => {
    await hearConversation({ minutes: 1, moods: ['sad'] });
    const id = voice.of(MAYA).conversations[0]?.id ?? '';
    if (where !== 'phone alone') {
      addToneDay(MAYA, DAY, { count: 1, utterances: 5 });
      const [stored] = toneSessionsOf(MAYA);
      if (stored) putToneSession(MAYA, { ...stored, session: { ...stored.session, id } });
    }
    if (where === 'service alone') await deleteSession(id);

    const session = await after(getSessionDetails(id));
    expect(session.telvoVersion).toBe(version);
    expect(session.segments).toHaveLength(where === 'service alone' ? 5 : 3);
    const words = [session, ...(session.segments ?? [])].map(({ descriptors }) => descriptors);
    expect(words.flat().every((word) => toneDescriptors.includes(word))).toBe(true);
    expect(words.every(({ length }) => length === 3)).toBe(true);
  });

  test('that is nowhere, or whose service is silent, is an error in time', async () => {
    await expect(after(getSessionDetails('x'))).rejects.toThrow('Cannot find session x.');
    service.silence();
    await expect(after(getSessionDetails('x'), 30_000)).rejects.toThrow('Cannot find session x.');
    expect(metrics.values('TelvoVbmSessionQueryTimeout', 'ErrorRate')).toEqual([0, 1, 0]);
  });
});

test.each<[string, () => void, object]>([
  ['nobody has answered', () => service.refuse(503), { hasVbmSessions: null }],
  ['nobody can be asked', () => network.goOffline(), { hasVbmSessions: null }],
  ['there are none', () => {}, { hasVbmSessions: false, latestVbmSessionStartDateTime: null }],
  [
    'there are some',
    () => addToneDay(MAYA, '2025-06-12', { count: 1 }),
    { hasVbmSessions: true, latestVbmSessionStartDateTime: '2025-06-12T07:00:00.000Z' },
  ],
])('the history tells that %s', async (_, prepare, history) => {
  prepare();
  expect(await after(getVbmSessionHistory())).toMatchObject(history);
});
