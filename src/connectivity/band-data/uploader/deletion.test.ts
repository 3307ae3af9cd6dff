// Tests that after a deletion, no older records of the band arrive.

import { beforeEach, expect, test } from 'vitest';

import { simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { hasSettled } from '#simulator/testing';

import { letTracesEnd, pass, preparePhone, startUploader, storedOf } from './uploader.fixtures';

const { band, clock, steps, storage } = simulatedPhone;
const { refuseWhere } = simulatedHealthData;

let app: Awaited<ReturnType<typeof startUploader>>;

beforeEach(async () => {
  preparePhone();
  app = await startUploader();
});

test.each([
  ['takes', undefined],
  ['refuses', 400],
])('a deletion waits for the call that the service %s, and no other follows', async (_, status) => {
  refuseWhere(() => status);
  const stop = steps.stopBefore('BatchPutSleepEvents');
  app.requestSync();
  await pass(2000);
  await stop.reached;

  let storedAtDeletion = storedOf().length;
  const deletion = app.withoutUploads('All', async () => {
    storedAtDeletion = storedOf().length;
  });
  expect(await hasSettled(deletion)).toBe(false);
  stop.goOn();
  await pass(5000);
  await deletion;
  await app.deleteRefused();
  await letTracesEnd();

  expect([storedOf().length, band.batchCount()]).toEqual([storedAtDeletion, 0]);
  expect(storage.get('outbox:refusedBandData:person-maya')).toBeNull();
});

test('of what the band still held, only what is newer than the deletion arrives, after a restart too', async () => {
  await app.withoutUploads('All', async () => {});
  const deletedAt = Date.now();
  app = await startUploader();
  clock.set('2025-06-13T07:40');
  await app.sync();

  const times = storedOf().flatMap(({ startTime }) => Date.parse(String(startTime)));
  expect(times.length).toBeGreaterThan(0);
  expect(Math.min(...times)).toBeGreaterThan(deletedAt);
  expect(band.batchCount()).toBe(0);
});

test('a deletion that the cloud refuses costs no record', async () => {
  const stop = steps.stopBefore('BatchPutSleepEvents');
  app.requestSync();
  await pass(2000);
  await stop.reached;
  const deletion = app.withoutUploads('All', () => Promise.reject(new Error('Not now')));
  stop.goOn();
  await Promise.all([expect(deletion).rejects.toThrow('Not now'), pass(5000)]);
  await letTracesEnd();

  expect(storedOf().map(({ type }) => type)).toContain('DeviceSyncEvent');
  expect(band.batchCount()).toBe(0);
});
