import { DateTime } from 'luxon';
import { beforeEach, expect, test, vi } from 'vitest';

import { dispatch, getActionCreators, getState } from '#core/store';
import { AnswerDroppedError, Authentication } from '#platform/authentication';
import { simulatedCloud, simulatedMovement } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { isUnasked } from '../../base/lastAnswer';
import { forgetResults } from '../../base/resultCache';
import { storedIsFirstTimeUser } from '../../base/storedValues';
import { MAYA, startMovementStore, THEO } from '../../movement.fixtures';
import { pollLatestSession, sessionDataActions } from './index';
import { getSessionResults, getSingleSessionResults } from './sessionData';

const {
  loadSessionDataResults,
  fetchOlderSessionsPageIfNeeded,
  addNewResult,
  deleteSession,
  loadAllCorrectiveDates,
  loadCorrectiveDatesThisWeek,
  setManualAdherence,
  removeManualAdherenceSession,
} = sessionDataActions;

const movement = simulatedCloud.service('movement');
const CORRECTIVES = 'movement.simulated.test/session-data/v2/person/correctives';
const EVALUATIONS = 'movement.simulated.test/session-data/v2/person/evaluations';

const results = () => getState().braskDomain?.sessionDataResultsState;
const idsInStore = () => results()?.sessionDataResults?.map(({ id }) => id);
const idsAtService = () => simulatedMovement.resultsOf(MAYA).map(({ id }) => id);
const days = () => getState().braskDomain?.recommendations;

async function firstStored() {
  const [first] = await loadSessionDataResults({ overwrites: true, updatesSelection: true });
  if (!first) throw new Error('There is no result.');
  return first;
}

beforeEach(startMovementStore);

test.each([{ limit: undefined, count: 30 }, { limit: 1, count: 30 }, { count: 200 }])(
  'a person pages back through all $count assessments, in pages of $limit at first',
  async ({ limit, count }) => {
    simulatedMovement.addAssessments(MAYA, count);
    await loadSessionDataResults({ limit });
    expect(results()).toMatchObject({
      selectedSessionDataResult: { id: idsAtService()[0] },
      isSessionDataResultsLoading: false,
    });
    expect(await storedIsFirstTimeUser.read()).toBe(false);

    for (let before = 0; before !== idsInStore()?.length;) {
      before = idsInStore()?.length ?? 0;
      await fetchOlderSessionsPageIfNeeded();
    }
    expect(idsInStore()).toEqual(idsAtService());

    const asked = movement.requests().length;
    await fetchOlderSessionsPageIfNeeded();
    expect(movement.requests()).toHaveLength(asked);
  },
);

test('a history of years takes no longer than one of them', async () => {
  const sentBeside = async (path: string, nth: number, load: () => Promise<unknown>) => {
    const held = simulatedPhone.steps.stopBefore(path, nth);
    const before = movement.requests().length;
    const loading = load();
    await held.reached;
    await vi.waitFor(() => expect(movement.requests()).toHaveLength(before + 4));
    held.goOn();
    return loading;
  };
  await sentBeside(CORRECTIVES, 1, loadAllCorrectiveDates);
  // The newest year usually has enough results.
  await sentBeside(EVALUATIONS, 2, loadSessionDataResults);
});

test('the newest result shows while older ones are looked for', async () => {
  simulatedMovement.addAssessments(MAYA, 1);
  const older = simulatedPhone.steps.stopBefore(EVALUATIONS, 2);
  const loading = loadSessionDataResults();
  await older.reached;
  expect(idsInStore()).toEqual(idsAtService());
  expect(results()?.selectedSessionDataResult?.id).toBe(idsAtService()[0]);
  older.goOn();
  await loading;
});

test('who has no assessment is new, and who deletes the only one is so again', async () => {
  expect(await loadSessionDataResults()).toEqual([]);
  expect(await storedIsFirstTimeUser.read()).toBe(true);

  simulatedMovement.addAssessments(MAYA, 1);
  await deleteSession(await firstStored());
  expect(await storedIsFirstTimeUser.read()).toBe(false);
  expect(await loadSessionDataResults({ overwrites: true, fastCache: true })).toEqual([]);
  expect(await storedIsFirstTimeUser.read()).toBe(true);
  expect(results()?.selectedSessionDataResult).toBeUndefined();
});

test('an answer without a list is a failure, and makes nobody new', async () => {
  vi.spyOn(Response.prototype, 'text').mockResolvedValue('{}');
  await expect(loadSessionDataResults()).rejects.toThrow('RESPONSE_UNREADABLE');
  expect(await storedIsFirstTimeUser.read()).toBeNull();
});

test('two assessments are deleted in a row, also if the answer is lost', async () => {
  simulatedMovement.addAssessments(MAYA, 4);
  const [, , ...kept] = idsAtService();

  await deleteSession(await firstStored());
  expect(results()?.deleteSessionSuccess).toBe(true);
  const next = await firstStored();
  expect(results()?.deleteSessionSuccess).toBe(false);

  movement.loseAnswer(1);
  await deleteSession(next);
  expect(results()?.deleteSessionSuccess).toBe(true);
  await loadSessionDataResults({ overwrites: true });
  expect(idsInStore()).toEqual(kept);

  const last = await firstStored();
  movement.refuse(500, 3);
  await expect(deleteSession(last)).rejects.toThrow('500');
  expect(results()).toMatchObject({ deleteSessionSuccess: false, isDeleteSessionLoading: false });
  expect(results()?.deleteSessionError).toBeInstanceOf(Error);
});

test('a history that was asked for before a deletion does not bring the assessment back', async () => {
  simulatedMovement.addAssessments(MAYA, 3);
  const deleted = await firstStored();

  const answer = simulatedPhone.steps.stopAfter(EVALUATIONS);
  const loading = loadSessionDataResults({ overwrites: true });
  await answer.reached;
  await deleteSession(deleted);
  answer.goOn();
  await loading;
  expect(idsInStore()).not.toContain(deleted.id);
});

test('a history that comes while a new result is awaited does not pass for it', async () => {
  simulatedMovement.addAssessments(MAYA, 2);
  dispatch(getActionCreators().setLatestSessionDataResultLoading());
  const before = await firstStored();
  expect(results()?.isLatestSessionDataResultLoading).toBe(true);

  const result = { ...before, id: 'new', startTime: DateTime.utc().toISO() };
  addNewResult(result);
  expect(idsInStore()).toEqual(['new', ...idsAtService()]);
  expect(results()).toMatchObject({
    isLatestSessionDataResultLoading: false,
    selectedSessionDataResult: result,
  });
});

test.each([
  ['the person has changed', () => Authentication.setCurrentPersonId(THEO)],
  ['all was deleted', async () => forgetResults()],
])('nothing of an answer or an error is stored when %s', async (_, leave) => {
  simulatedMovement.addAssessments(MAYA, 2);
  const loading = [loadSessionDataResults(), loadAllCorrectiveDates()].map((load) =>
    expect(load).rejects.toBeInstanceOf(AnswerDroppedError),
  );
  await leave();
  await Promise.all(loading);
  expect(idsInStore()).toBeUndefined();
  expect(results()?.sessionDataResultsError).toBeUndefined();
  expect(days()?.correctiveSessionDatesError).toBeUndefined();
});

test('a failed load keeps what is known', async () => {
  simulatedMovement.addAssessments(MAYA, 2);
  await loadSessionDataResults();
  simulatedPhone.network.goOffline();
  await expect(loadSessionDataResults({ overwrites: true })).rejects.toThrow('NETWORK_UNREACHABLE');
  expect(idsInStore()).toEqual(idsAtService());
  expect(results()?.sessionDataResultsError).toBeInstanceOf(Error);
});

test('a score that makes no sense is unknown, and a broken record hides no other', async () => {
  simulatedMovement.addAssessments(MAYA, 3);
  const [first = '', second = '', third = ''] = idsAtService();
  simulatedMovement.changeResult(MAYA, first, {
    sessionSummary: { totalScore: 120, fitnessMetricsScores: { mobility: 0, posture: null } },
  });
  simulatedMovement.changeResult(MAYA, second, { startTime: 'yesterday' });

  await loadSessionDataResults();
  expect(idsInStore()).toEqual([first, third]);
  expect(results()?.selectedSessionDataResult?.sessionSummary).toMatchObject({
    totalScore: null,
    fitnessMetricsScores: { mobility: 0, stability: null, posture: null },
    bodyRegionsScores: { trunkStability: null },
    recommendedSets: [],
  });
  expect(await pollLatestSession('unknown')).toBeNull();
  await expect(getSingleSessionResults('unknown')).rejects.toThrow('404');
});

test('the assessments between two times are read page by page', async () => {
  simulatedMovement.addAssessments(MAYA, 30);
  const all = simulatedMovement.resultsOf(MAYA);
  const read = async (range: Partial<Parameters<typeof getSessionResults>[0]>) =>
    (await getSessionResults({ toDatetime: DateTime.now(), ...range })).map(({ id }) => id);
  const since = DateTime.fromISO(all[3]?.startTime ?? '');
  expect(await read({ fromDatetime: since })).toEqual(idsAtService().slice(0, 4));
  expect(await read({ limit: 2 })).toEqual(idsAtService().slice(0, 2));
  expect(await read({ toDatetime: since, limit: 50 })).toEqual(idsAtService().slice(4));
});

test('days are those that were played and those that were marked', async () => {
  simulatedMovement.addCorrectives(MAYA, 60);
  await loadAllCorrectiveDates();
  const daysAtService = (type: string) =>
    simulatedMovement
      .resultsOf(MAYA)
      .filter(({ creationType }) => creationType === type)
      .map(({ dayString }) => dayString);
  expect(days()).toMatchObject({
    correctiveSessionDates: daysAtService('Automatic'),
    manualAdherenceDates: daysAtService('Manual'),
  });
});

test("this week's days are one page, and the rest is still to be asked for", async () => {
  simulatedMovement.addCorrectives(MAYA, 60);
  const countPages = () =>
    movement.requests().filter(({ url }) => url.includes('correctives')).length;
  await loadCorrectiveDatesThisWeek();
  const thisWeek = days()?.correctiveSessionDates ?? [];
  expect([countPages(), thisWeek.length > 0, isUnasked(thisWeek)]).toEqual([1, true, true]);

  await loadAllCorrectiveDates();
  const all = days();
  expect(isUnasked(all?.correctiveSessionDates)).toBe(false);
  await loadCorrectiveDatesThisWeek();
  expect(days()).toEqual(all);
  expect(isUnasked(days()?.correctiveSessionDates)).toBe(false);
});

test('a marked day stays marked, whenever the days were asked for, until it is unmarked', async () => {
  await loadAllCorrectiveDates();
  movement.delay(20);
  const loading = loadAllCorrectiveDates();
  const marking = setManualAdherence('2023-05-07');
  expect(days()?.manualAdherenceDates).toEqual(['2023-05-07']);
  const loadingMeanwhile = loadAllCorrectiveDates({ fastCache: true });
  await Promise.all([loading, marking, loadingMeanwhile]);
  expect(days()?.manualAdherenceDates).toEqual(['2023-05-07']);

  const [session] = days()?.manualAdherenceSessions ?? [];
  if (!session) throw new Error('The session is missing.');
  expect(simulatedMovement.resultsOf(MAYA)).toMatchObject([
    { id: session.id, dayString: '2023-05-07', startTime: '2023-05-07T12:00:00.000Z' },
  ]);

  simulatedPhone.network.goOffline();
  const removing = removeManualAdherenceSession(session);
  expect(days()?.manualAdherenceDates).toEqual([]);
  await expect(removing).rejects.toThrow('NETWORK_UNREACHABLE');
  expect(days()?.manualAdherenceDates).toEqual(['2023-05-07']);

  simulatedPhone.network.goOnline();
  expect(await removeManualAdherenceSession(session)).toBe(true);
  await loadAllCorrectiveDates({ fastCache: true });
  expect(days()).toMatchObject({ manualAdherenceDates: [], manualAdherenceSessions: [] });
});

test('a day that the service does not mark is unmarked again', async () => {
  movement.refuse(500, 3);
  await expect(setManualAdherence('2023-05-07')).rejects.toThrow('500');
  expect(days()?.manualAdherenceDates).toEqual([]);
});
