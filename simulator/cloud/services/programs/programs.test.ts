/*
 * Checks the app's program functions against the simulated cloud. Calls go through the same data
 * functions that the app uses, while the simulated services move days, end programs or add
 * measured sessions in between. Each test begins with a reset, signed-in phone and an invalidated
 * token cache. The expected dates need a clock that stands on 13 June 2025 and the time zone of
 * Berlin.
 */
import { DateTime } from 'luxon';
import { beforeEach, expect, test } from 'vitest';

import { Authentication } from '#platform/authentication';
import {
  createHealthSession,
  getCompletedHealthSessions,
  getUserExperiment,
  getUserExperiments,
  getUserExperimentsWithResults,
  sendCancellation,
  startUserExperiment,
  updateUserExperimentAdherence,
} from '#programs/data';
import {
  simulatedCloud,
  simulatedHealthData,
  simulatedHealthSessions,
  simulatedPrograms,
} from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

const MAYA = 'person-maya';
const [FIRST = '', SECOND = ''] = simulatedPrograms.contentIds;
const BY_HAND = 'program-take-the-stairs';
const BY_BAND = 'program-move-every-day';

const requestFor = (experimentId: string) => ({
  experimentId,
  experimentVersion: '3',
  userTimeZone: 'Europe/Berlin',
});

/**
 * Flattens the segments, so that index 0 is the program's first day whatever its number of weeks.
 */
const statesOf = async (id: string) => {
  const { adherence } = await getUserExperiment('test', id);
  return adherence?.segments.flatMap(({ days }) => days.map(({ outcome }) => outcome.outcomeState));
};

beforeEach(async () => {
  simulatedPhone.reset({ signedIn: true });
  await Authentication.invalidateTokenCache();
});

test('a program begins today, takes answers, and ends by itself', async () => {
  const started = await startUserExperiment('test', requestFor(BY_HAND));
  const { experimentInstanceId: id, startTime } = started.userExperimentInstance;
  // The program starts at the midnight before the request, not at the moment of it, so today is a
  // full first day.
  expect(DateTime.fromMillis(startTime).toISO()).toBe('2025-06-13T00:00:00.000+02:00');
  const [today, tomorrow] = started.adherence?.segments[0]?.days ?? [];

  const answer = (adherenceDayId = '', adherenceValue: 0 | 1 = 1) =>
    updateUserExperimentAdherence('test', id, { adherenceDayId, adherenceValue });
  // Tomorrow can't be answered yet. After moveToNextDay the same day id is accepted, because ids
  // count places in the program and not dates.
  await expect(answer(tomorrow?.dayId)).rejects.toThrow('400');
  await answer(today?.dayId);
  simulatedPrograms.moveToNextDay(MAYA);
  await answer(tomorrow?.dayId, 0);
  expect(await statesOf(id)).toEqual(['ADHERED', 'NOT_ADHERED', ...Array(5).fill('NO_DATA')]);

  simulatedPrograms.end(MAYA);
  expect(await getUserExperiments('test', ['ACTIVE'])).toEqual([]);
  const [ended] = await getUserExperiments('test', ['COMPLETED']);
  // The program is moved back until its end falls on last midnight, which is the very time at
  // which it had started. One done day of seven isn't enough.
  expect(ended).toMatchObject({
    userExperimentInstance: { experimentInstanceId: id, completedAt: startTime },
    adherence: { rate: { isAdhered: false } },
  });
  // Answers stay open after the end. Days four to seven bring the count from one to five, and at
  // most four are needed.
  for (const day of ended?.adherence?.segments[0]?.days.slice(3) ?? []) await answer(day.dayId);
  expect((await getUserExperiment('test', id)).adherence?.rate.isAdhered).toBe(true);
});

test('what the health data service learns answers for a program', async () => {
  simulatedHealthData.hideHistory(MAYA, { from: '2025-06-13' });
  const { userExperimentInstance } = await startUserExperiment('test', requestFor(BY_BAND));
  const today = async () => (await statesOf(userExperimentInstance.experimentInstanceId))?.[0];
  // With the history hidden from today on, there is no value to compare with the goal.
  expect(await today()).toBe('NO_DATA');

  simulatedHealthData.putSession(MAYA, {
    id: 'walk',
    startTime: '2025-06-13T05:00:00Z',
    endTime: '2025-06-13T05:40:00Z',
    sessionSubtype: 'Walking',
    localTimeOffset: 2,
    dataSource: { type: 'Rivuze', identifier: '' },
    creationType: 'Manual',
  });
  // The day isn't over, but a goal that is reached counts at once.
  expect(await today()).toBe('ADHERED');
});

test('a sixth program, an old revision and a second cancellation are refused', async () => {
  // The refused start must leave no enrolment behind, or the fifth start below would already be
  // one too many.
  const old = { ...requestFor(FIRST), experimentVersion: '2' };
  await expect(startUserExperiment('test', old)).rejects.toThrow('412');
  for (const contentId of simulatedPrograms.contentIds.slice(0, 5)) {
    await startUserExperiment('test', requestFor(contentId));
  }
  await expect(startUserExperiment('test', requestFor(SECOND))).rejects.toThrow('409');

  const [running] = await getUserExperiments('test', ['ACTIVE']);
  const { experimentInstanceId: id = '', experimentInstanceVersion = 0 } =
    running?.userExperimentInstance ?? {};
  const cancel = () => sendCancellation('test', id, { experimentInstanceVersion });
  await cancel();
  expect(simulatedPrograms.programsOf(MAYA).map(({ status }) => status)).toContain('CANCELLED');
  await expect(cancel()).rejects.toThrow('409');
  // The cancelled program no longer counts towards the limit, so there is room for one more.
  await startUserExperiment('test', requestFor(SECOND));
});

// The columns are the past to add, the days of baseline, the done days and whether that is enough.
// The second row keeps to the default of most days: places 0 to 6 times 7, modulo 10, give 0, 7,
// 4, 1, 8, 5 and 2, of which five are below 7. Few days keeps places 0 and 5 in the same way.
test.each([
  [{ kept: 'every day' }, 7, 7, true],
  [{ lacksBaseline: true }, 0, 5, true],
  [{ kept: 'few days', endedDaysAgo: 8 }, 7, 2, false],
] as const)('after %o, %i days of a baseline are known', async (past, before, done, isAdhered) => {
  simulatedPrograms.addCompleted(MAYA, BY_BAND, past);
  const [ended] = await getUserExperimentsWithResults('test', { experimentId: BY_BAND });
  const { baselineValues, trialValues, unit } = ended?.results?.metrics[0] ?? {};
  expect([baselineValues?.length, trialValues?.length, unit]).toEqual([before, 7, 'Count']);
  expect(ended?.adherence?.rate).toEqual({ isAdhered, value: done / 7 });
});

test('the same session is kept once, and finds the activity session that recorded it', async () => {
  const contentId = 'workout-disco-beginner';
  const startDateTime = '2025-06-13T12:00:00.000Z';
  const request = {
    contentId,
    contentVersion: '3',
    contentType: 'WORKOUT',
    userTimeZone: 'Europe/Berlin',
    startDateTime,
  } as const;
  // The session must be there once even though the answer to its creation gets lost, so repeating
  // the request may not add a second one.
  simulatedCloud.service('healthSessions').loseAnswer(1);
  const session = await createHealthSession('test', request);
  expect(simulatedHealthSessions.healthSessionsOf(MAYA)).toEqual([session]);
  expect(session).toMatchObject({ startTime: '2025-06-13T14:00:00.000+02:00[Europe/Berlin]' });
  // Nothing has been recorded yet. The metadata appears once an activity session names the same
  // content.
  expect(session.instanceMetadata).toBeUndefined();

  simulatedHealthData.putSession(MAYA, {
    id: 'dance',
    startTime: startDateTime,
    endTime: '2025-06-13T12:10:00.000Z',
    sessionSubtype: 'Dancing',
    localTimeOffset: 2,
    dataSource: { type: 'Rivuze', identifier: '' },
    creationType: 'LiveWorkout',
    labsHealthContentId: contentId,
  });
  expect(await getCompletedHealthSessions('test', [contentId, 'another'])).toMatchObject([
    { instanceMetadata: { ACTIVITY_SESSION_ID: 'dance' } },
  ]);
  // A content without a session of its own gives an empty list, not an error.
  expect(await getCompletedHealthSessions('test', ['another'])).toEqual([]);
});
