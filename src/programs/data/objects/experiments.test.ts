/*
 * Checks the DAOs of the person's programs against a simulated cloud, mostly by counting the
 * requests that reach it. Each test changes the cloud's data, loads through a DAO, and then
 * compares the slice with what should have been kept. Request counts run from the start of a test,
 * so a number such as 2 includes the first load. Tests that clear a DAO's cache do so because an
 * answer stays fresh for 30 seconds and would otherwise be used again.
 */
import { beforeEach, expect, test, vi } from 'vitest';

import { dispatch, getActionCreators } from '#core/store';
import { getLabDomain } from '#programs/base';
import { simulatedCloud, simulatedPrograms } from '#simulator/cloud';

import {
  activeExperimentsDao,
  activeProgramComponentsDao,
  completedExperimentsDao,
  loadDao,
} from '.';
import { MAYA, startProgramsStore } from '../../programs.fixtures';
import { updateUserExperimentAdherence } from '../services';

const STAIRS = 'program-take-the-stairs';
const WATER = 'program-eight-glasses-of-water';

const programs = simulatedCloud.service('programs');
const catalog = simulatedCloud.service('programCatalog');

const load = () => activeExperimentsDao.refreshDataFromCloud('test');
const active = () => getLabDomain().activeUserExperimentWrappers;
const idsOfActive = () => active()?.map((one) => one.userExperimentInstance.experimentInstanceId);
/** Lists the programs of each request to the catalog. */
const askedFor = () =>
  catalog
    .requests()
    .filter(({ url }) => url.includes('BatchProgramComponents'))
    .map(({ body }) => JSON.parse(body).filterParams.map(({ type }: { type: string }) => type));

beforeEach(async () => {
  await startProgramsStore();
  // Only the clock and timeouts are faked, and they move along with real time, so that waiting
  // code still gets on by itself. The returned function gives the real timers back after each
  // test.
  vi.useFakeTimers({ toFake: ['Date', 'setTimeout', 'clearTimeout'], shouldAdvanceTime: true });
  return () => vi.useRealTimers();
});

test('who asks at once shares a request, and a fresh answer needs none', async () => {
  const id = simulatedPrograms.start(MAYA, STAIRS);
  await Promise.all([load(), load()]);
  await load();
  expect(idsOfActive()).toEqual([id]);
  expect(programs.requests()).toHaveLength(1);

  // The timer of a sleeping phone may come late, which must not matter.
  vi.setSystemTime(Date.now() + 30_000);
  // Setting the clock fires no timer. The state turns cold just because it's worked out from the
  // load time at each call.
  expect(activeExperimentsDao.getStatumCacheState()).toBe('COLD');
  await load();
  expect(programs.requests()).toHaveLength(2);
});

test('a failure reaches all who wait, what was known stays, and the next one asks again', async () => {
  await load();
  activeExperimentsDao.clearStatumCache();
  programs.refuse(400, 1);
  expect(await Promise.allSettled([load(), load()])).toMatchObject([
    { status: 'rejected' },
    { status: 'rejected' },
  ]);
  // Clearing the cache forgets only the load time and the running load, and a failed load never
  // gets to `keep`. So the empty list of the first load is still there.
  expect(active()).toEqual([]);

  await load();
  expect(activeExperimentsDao.getStatumCacheState()).toBe('WARM');
});

test('what the person does during a load is not undone by its answer', async () => {
  const answered = simulatedPrograms.start(MAYA, STAIRS);
  const cancelled = simulatedPrograms.start(MAYA, WATER);
  await load();
  activeExperimentsDao.clearStatumCache();
  const { updateActiveUserExperimentWrapper, updateActiveUserExperimentWrappers } =
    getActionCreators();
  const [stairs] = (active() ?? []).filter(
    (one) => one.userExperimentInstance.experimentInstanceId === answered,
  );
  if (!stairs) throw new Error('The program is missing.');

  const loading = load();
  // The request has to be on its way before the changes below, so that the list noted for the
  // merge is the one from before them.
  await vi.waitFor(() => expect(programs.requests()).toHaveLength(2));
  const dayId = stairs.adherence?.segments[0]?.days[0]?.dayId ?? '';
  const update = { adherenceDayId: dayId, adherenceValue: 1 } as const;
  const { adherence } = await updateUserExperimentAdherence('test', answered, update);
  dispatch(updateActiveUserExperimentWrapper({ ...stairs, adherence }));
  // Takes a program out of the slice only. The cloud still counts it as running, so the answer may
  // bring it back unless the merge prevents that.
  dispatch(updateActiveUserExperimentWrappers((active() ?? []).slice(0, -1)));
  const left = active();
  await loading;

  expect(active()).toEqual(left);
  expect([answered, cancelled]).toEqual(expect.arrayContaining(idsOfActive() ?? []));
});

test('an answer that comes after the sign-out is dropped, and the next person loads anew', async () => {
  simulatedPrograms.start(MAYA, STAIRS);
  const loading = load();
  await vi.waitFor(() => expect(programs.requests()).toHaveLength(1));
  dispatch(getActionCreators().clearLabDomainState());
  // A dropped answer still resolves the load, so this would throw only if the load failed.
  await loading;
  expect(active()).toBeUndefined();

  await load();
  expect(active()).toHaveLength(1);
});

test('only components that are missing are asked for, whatever else changes in a program', async () => {
  const id = simulatedPrograms.start(MAYA, STAIRS);
  await loadDao('test', 'activeProgramComponentsDao');
  expect(getLabDomain().activeProgramContentIdsToProgramComponents).toHaveProperty([STAIRS]);

  activeExperimentsDao.clearStatumCache();
  await loadDao('test', 'activeProgramComponentsDao');
  // The list of programs was loaded anew, but its ids are the same. The components' dependency
  // text is therefore unchanged, and their fresh answer is used again.
  expect(askedFor()).toEqual([[STAIRS]]);

  simulatedPrograms.start(MAYA, WATER);
  simulatedPrograms.end(MAYA, id);
  activeExperimentsDao.clearStatumCache();
  await loadDao('test', 'activeProgramComponentsDao');
  // Now the ids differ, so the components load although they're fresh. As they aren't outdated,
  // only the new program is requested, and the ended one is left out of the result.
  expect(askedFor()).toEqual([[STAIRS], [WATER]]);
  expect(Object.keys(getLabDomain().activeProgramContentIdsToProgramComponents)).toEqual([WATER]);
});

test('after a sync, what was loaded right before it is made up for', async () => {
  await load();
  simulatedPrograms.start(MAYA, STAIRS);
  vi.setSystemTime(Date.now() + 10_000);
  const caughtUp = activeExperimentsDao.catchUp('test');
  // About 20 of the 30 seconds of freshness are left when catching up begins, so this is enough to
  // end its sleep and let it load.
  await vi.advanceTimersByTimeAsync(30_000);
  await caughtUp;
  expect(active()).toHaveLength(1);
  // Each DAO has its own memory, so catching up with one neither loads the others nor makes them
  // count as fresh.
  expect(completedExperimentsDao.getStatumCacheState()).toBe('COLD');
  expect(activeProgramComponentsDao.getStatumCacheState()).toBe('COLD');
});
