// Tests that after any disturbance, at any point of a sync, the service has each record exactly
// once.

import { beforeEach, expect, test } from 'vitest';

import { simulatedPhone, syncSteps } from '#simulator/phone';
import { killAtEveryStep } from '#simulator/testing';

import { MUTATION_NAMES } from '../mutations/mutations';
import {
  contentsOf,
  lastStatus,
  letTracesEnd,
  pass,
  preparePhone,
  startUploader,
  storedOf,
  typesSentAgain,
} from './uploader.fixtures';

const { band, network, storage } = simulatedPhone;

/** The records of an undisturbed sync. */
let whole: ReturnType<typeof contentsOf>;

beforeEach(async () => {
  if (!whole) {
    preparePhone();
    await (await startUploader()).sync();
    whole = contentsOf();
  }
  preparePhone();
});

function expectAllStored() {
  expect(contentsOf()).toEqual(whole);
  expect(band.batchCount()).toBe(0);
}

/** The sync event is sent after all others. */
const TIMES: Partial<Record<string, number>> = { read: 2, upload: 2, stored: 2 };
const gaps = syncSteps.flatMap((step) =>
  Array.from({ length: TIMES[step] ?? 1 }, (_, index) => [step, index + 1] as const),
);

async function stopSyncBefore(step: (typeof syncSteps)[number], nth: number) {
  const app = await startUploader();
  const stop = band.stopBefore(step, nth);
  app.requestSync();
  await pass(2000);
  expect(band.stops()).toMatchObject([{ isReached: true }]);
  return { app, stop };
}

test.each(gaps)('stopped before %s %d, while another sync is asked for', async (step, nth) => {
  const { app, stop } = await stopSyncBefore(step, nth);
  app.requestSync();
  await pass(20_000);
  stop.goOn();
  await letTracesEnd();

  expectAllStored();
  expect(typesSentAgain()).toEqual([]);
});

test.each(gaps)('failed at %s %d', async (step, nth) => {
  const { app, stop } = await stopSyncBefore(step, nth);
  stop.fail();
  await letTracesEnd();
  expect(lastStatus() ?? 'Failed').toBe('Failed');

  await app.sync();
  expectAllStored();
});

test.each(gaps)('without the band from %s %d on', async (step, nth) => {
  const { app, stop } = await stopSyncBefore(step, nth);
  band.dropConnection();
  stop.goOn();
  await pass(5000);
  await app.sync();

  expectAllStored();
  expect(typesSentAgain()).toEqual([]);
});

test.each(gaps)('without a network from %s %d on, it finishes by itself', async (step, nth) => {
  const { stop } = await stopSyncBefore(step, nth);
  network.goOffline();
  stop.goOn();
  await pass(120_000);
  expect(['Paused', 'Succeeded']).toContain(lastStatus());

  network.goOnline();
  await letTracesEnd();
  expect(lastStatus()).toBe('Succeeded');
  expectAllStored();
  expect(typesSentAgain()).toEqual([]);
});

test('killed between two rounds and started without a network, it sends nothing twice', async () => {
  const { stop } = await stopSyncBefore('upload', 2);
  simulatedPhone.kill();
  stop.goOn();
  network.goOffline();
  await startUploader();
  await pass(5000);
  network.goOnline();
  await letTracesEnd();

  expectAllStored();
  expect(typesSentAgain()).toEqual([]);
});

test('killed at any step, it sends again only what was under way', async () => {
  const steps = await killAtEveryStep({
    prepare: preparePhone,
    start: startUploader,
    async run(app) {
      app.requestSync();
      // This doesn't wait for the end of a trace that a kill has stopped, as the clock already
      // belongs to the next run by then.
      await pass(1200);
    },
    async check(app) {
      await pass(1200);
      await app.sync();
      expectAllStored();
      app.startBandDataUpload();
      await pass(0);
      expect(storage.get('outbox:bandData:person-maya')).toBeNull();

      const calls = simulatedPhone.steps.list().filter((step) => step.includes('graphql'));
      expect(calls.length).toBeLessThan(2 * MUTATION_NAMES.length);
      expect(storedOf().every(({ timesWritten }) => timesWritten <= 2)).toBe(true);
    },
  });

  expect(steps.at(-1)).toBe('band done');
});
