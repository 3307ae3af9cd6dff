import { beforeEach, expect, test, vi } from 'vitest';

import { simulatedMovement } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { launch } from '#simulator/testing';

import { MAYA } from '../../movement.fixtures';
import { isAllFilmed, isFilming, openCapture, type System } from './capture.fixtures';

const { files, network } = simulatedPhone;

const start = () => launch(() => import('./restart.fixtures'));
const session = () => simulatedMovement.sessionsOf(MAYA)[0];
const films = () => files.paths('/documents/movementTakes');

/** Requests take real time, and the waits between them the phone's. */
const see = (look: () => void) =>
  vi.waitFor(
    async () => {
      await vi.advanceTimersByTimeAsync(500);
      look();
    },
    { timeout: 10_000, interval: 5 },
  );

beforeEach(() => void vi.useFakeTimers());

test.each<System>(['ios', 'android'])(
  '%s: what was filmed to its end goes up in the next run, and its result shows',
  async (system) => {
    const { until, pass } = await openCapture(system);
    await until(isFilming(3));
    await pass(1);
    network.goOffline();
    await until(isAllFilmed);
    await pass(2);
    expect(films()).not.toEqual([]);

    const { startAgain, findNewestId } = await start();
    void startAgain();
    await vi.advanceTimersByTimeAsync(5000);
    expect(session()?.endedBy).toBeUndefined();
    network.goOnline();
    await see(() => expect(findNewestId()).toBe(session()?.id));
    expect(session()?.endedBy).toBe('end');
    expect(session()?.takes.map(({ status, timesEnded }) => [status, timesEnded])).toEqual(
      Array(4).fill(['Completed', 1]),
    );
    await see(() => expect(films()).toEqual([]));
  },
);

test('what was filmed of an assessment that had not come to its end goes', async () => {
  const { until, pass } = await openCapture();
  await until(isFilming(2));
  await pass(4);
  expect(films()).not.toEqual([]);
  void (await start()).startAgain();
  await see(() => expect(films()).toEqual([]));
});
