import { encode } from 'js-base64';
import { beforeEach, expect, test, vi } from 'vitest';

import { ONE_DAY_MS } from '#platform/utilities';
import { simulatedCloud, simulatedMovement } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { launch } from '#simulator/testing';

import { MAYA } from '../../movement.fixtures';
import { expectResult, isAllFilmed, isFilming, openCapture, type System } from './capture.fixtures';

const { files, network } = simulatedPhone;

const movement = simulatedCloud.service('movement');

const start = () => launch(() => import('./restart.fixtures'));
const session = () => simulatedMovement.sessionsOf(MAYA)[0];
const films = () => files.paths('/documents/personFiles');

/** Waits for a condition. Requests take real time, and the waits between them the phone's. */
const see = (look: () => void) =>
  vi.waitFor(
    async () => {
      await vi.advanceTimersByTimeAsync(500);
      look();
    },
    { interval: 5 },
  );

beforeEach(() => void vi.useFakeTimers());

async function filmOffline(system: System, refusedWrites = 0) {
  const { until, pass } = await openCapture(system);
  await until(isFilming(3));
  await pass(1);
  network.goOffline();
  simulatedPhone.steps.refuse('Files.write', refusedWrites);
  await until(isAllFilmed);
  await pass(refusedWrites > 0 ? 10 : 2);
  expect(films()).not.toEqual([]);
}

test.each<System>(['ios', 'android'])(
  '%s: what was filmed to its end goes up in the next run, and its result shows',
  async (system) => {
    await filmOffline(system);
    const { startAgain, findNewestId } = await start();
    void startAgain();
    await vi.advanceTimersByTimeAsync(5000);
    expect(session()?.endedBy).toBeUndefined();
    network.goOnline();
    await see(() => expect(findNewestId()).toBe(session()?.id));
    expectResult();
    await see(() => expect(films()).toEqual([]));
  },
);

test('a phone that was full after the last exercise keeps them all the same', async () => {
  await filmOffline('ios', 1);
  const { startAgain, findNewestId } = await start();
  network.goOnline();
  void startAgain();
  await see(() => expect(findNewestId()).toBe(session()?.id));
  expectResult();
});

test('films whose note is cut off stay for two weeks', async () => {
  await filmOffline('ios');
  const filmed = films();
  const note = filmed.find((path) => path.endsWith('.json')) ?? '';
  files.put(note, { size: 1, content: encode('{') });
  void (await start()).startAgain();
  await vi.advanceTimersByTimeAsync(1000);
  expect(films()).toEqual(filmed);
  vi.setSystemTime(Date.now() + 14 * ONE_DAY_MS);
  void (await start()).startAgain();
  await see(() => expect(films()).toEqual([]));
});

test('what is deleted before the next run goes on with it is over', async () => {
  await filmOffline('ios');
  const { startAgain, deleteAssessments, findLatestError } = await start();
  network.goOnline();
  const started = startAgain(vi.advanceTimersByTimeAsync(1000).then(deleteAssessments));
  const asked = movement.requests().length;
  await see(() => expect(movement.requests().length).toBeGreaterThan(asked));
  await vi.advanceTimersByTimeAsync(10_000);
  await started;
  expect(films()).toEqual([]);
  expect(findLatestError()).toBeUndefined();
  const writes = movement
    .requests()
    .slice(asked)
    .filter(({ method }) => method !== 'GET');
  expect(writes).toEqual([]);
});

test('what was filmed of an assessment that had not come to its end goes', async () => {
  const { until, pass } = await openCapture();
  await until(isFilming(2));
  await pass(4);
  expect(films()).not.toEqual([]);
  void (await start()).startAgain();
  await see(() => expect(films()).toEqual([]));
});
