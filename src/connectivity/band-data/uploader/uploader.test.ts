import { beforeEach, expect, test } from 'vitest';

import { range } from '#platform/utilities';
import { simulatedCloud, simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { MUTATION_NAMES } from '../mutations/mutations';
import {
  lastStatus,
  letTracesEnd,
  pass,
  preparePhone,
  startUploader,
  storedOf,
  typesSentAgain,
} from './uploader.fixtures';

const { band, clock, log, metrics, steps, storage } = simulatedPhone;
const service = simulatedCloud.service('healthData');
const OUTBOX = 'outbox:bandData:person-maya';
/**
 * The calls that are sent at the same time, which are all but the sync event. If some fail, they
 * are sent again one by one.
 */
const SIDE_BY_SIDE = MUTATION_NAMES.length - 1;

let app: Awaited<ReturnType<typeof startUploader>>;

/** Makes the service refuse the next calls with status 200. */
function object(times: number, ...codes: (string | undefined)[]) {
  const errors = codes.map((code) => ({ message: 'No', ...(code && { extensions: { code } }) }));
  for (const _ of range(0, times))
    simulatedHealthData.answerNextWith(MUTATION_NAMES[0], { errors });
}

const sent = () => service.requests().map(({ body }) => JSON.parse(body).operationName);

beforeEach(async () => {
  preparePhone();
  app = await startUploader();
});

test('a sync sends the seven writes in order, however often the uploader was started', async () => {
  const interaction = { type: 'Opened', timestamp: Date.now() - 5 * 60_000 };
  storage.set('RivuzePlatform-lastInteraction', JSON.stringify(interaction));
  app.startBandDataUpload();
  await app.sync();

  expect(lastStatus()).toBe('Succeeded');
  expect(sent()).toEqual(MUTATION_NAMES);
  expect(log.lines({ level: 'error' })).toEqual([]);
  expect(simulatedHealthData.recordsOf('person-maya', 'DeviceSyncEvent')).toMatchObject([
    {
      dataSource: { identifier: band.serialNumber },
      totalSyncSize: storedOf().length - 1,
      sequenceNumber: 2,
      localTimeOffset: 2,
      triggerSleepComputeOverride: true,
    },
  ]);
  expect(metrics.values('mutationGeneration', 'decodeStep.InputBatches')).toEqual([2]);
});

test('a long absence is worked through a day at a time, and a later start goes on in the midst of it', async () => {
  clock.set('2025-06-15T07:30');
  const stop = band.stopBefore('upload', 3);
  app.requestSync();
  await pass(20_000);
  expect(band.stops()).toMatchObject([{ isReached: true }]);
  simulatedPhone.kill();
  stop.goOn();
  app = await startUploader();
  await letTracesEnd();

  expect([lastStatus(), band.batchCount(), typesSentAgain()]).toEqual(['Succeeded', 0, []]);
  const portions = metrics.values('mutationGeneration', 'decodeStep.InputBatches');
  expect(Math.max(...portions)).toBeLessThan(80);
});

test('on a slow network two days of records go side by side, and each sync event after its own', async () => {
  clock.set('2025-06-15T07:30');
  const stop = band.stopBefore('upload');
  app.requestSync();
  await pass(20_000);
  service.delay(5000);
  stop.goOn();
  await pass(9000);
  expect(sent()).not.toContain('PutDeviceSyncEvent');

  await pass(12_000);
  expect([lastStatus(), band.batchCount()]).toEqual(['Succeeded', 0]);
  expect(sent().length).toBeGreaterThan(20);
});

test('on a network that is too weak for all at once they go one by one', async () => {
  service.silence();
  app.requestSync();
  await pass(16_000);
  expect(sent()).toHaveLength(SIDE_BY_SIDE);
  service.recover();
  await letTracesEnd();

  expect(lastStatus()).toBe('Succeeded');
  expect(sent().slice(SIDE_BY_SIDE)).toEqual(MUTATION_NAMES);
});

test.each([
  ['503', () => service.refuse(503, SIDE_BY_SIDE + 1)],
  ['a lost answer', () => service.loseAnswer(SIDE_BY_SIDE + 1)],
  ['nonsense', () => service.answerNonsense(SIDE_BY_SIDE + 1)],
])('the third attempt gets through after %s', async (_, trouble) => {
  trouble();
  await app.sync();

  expect(lastStatus()).toBe('Succeeded');
  expect(sent().slice(SIDE_BY_SIDE + 1)).toEqual(MUTATION_NAMES);
});

test.each([
  ['500', () => service.refuse(500)],
  ['403', () => service.refuse(403)],
  ['429', () => service.refuse(429)],
  ['409', () => service.refuse(409)],
  ['silence', () => service.silence()],
])('after %s three times the sync fails, and the band keeps its records', async (_, trouble) => {
  trouble();
  await app.sync();
  expect([lastStatus(), sent().length, band.batchCount()]).toEqual(['Failed', SIDE_BY_SIDE + 2, 2]);

  service.recover();
  await app.sync();
  expect([lastStatus(), band.batchCount()]).toEqual(['Succeeded', 0]);
});

test.each([
  ['an internal error', ['INTERNAL_SERVER_ERROR']],
  ['an expired token', ['UNAUTHENTICATED']],
  ['an objection without a reason', [undefined]],
  ['two objections, one of them passing', ['BAD_USER_INPUT', 'TIMEOUT']],
])('after %s three times to one call alone, it goes out once more', async (_, codes) => {
  object(3, ...codes);
  await app.sync();

  expect([lastStatus(), band.batchCount()]).toEqual(['Succeeded', 0]);
  expect(storedOf().map(({ type }) => type)).toContain('HeartRate');
  expect(storage.get('outbox:refusedBandData:person-maya')).toBeNull();
});

test.each(['getUnfinishedUploads', 'getUpload', 'beginCall', 'endCall', 'confirmUpload'])(
  'an answer to %s that never comes holds up no later sync',
  async (question) => {
    await pass(500);
    steps.stopBefore(`BandDataUpload.${question}`);
    await app.sync();
    // This is longer than a trace may take that waits for the one before.
    await pass(5 * 60_000);
    await app.sync();

    expect([lastStatus(), band.batchCount()]).toEqual(['Succeeded', 0]);
  },
);

test('a call that is refused as an objection to its data is counted, and goes out once more', async () => {
  object(1, 'BAD_USER_INPUT');
  await app.sync();

  expect([lastStatus(), sent().slice(0, 7)]).toEqual(['Succeeded', MUTATION_NAMES]);
  expect(storedOf().map(({ type }) => type)).toContain('HeartRate');
  expect(metrics.values(MUTATION_NAMES[0], 'Refused')).toEqual([1]);
});

test('a broken batch leaves the band, and its text stays out of the log', async () => {
  band.recordRaw('U2VjcmV0IHB1bHNl');
  await app.sync();

  expect([lastStatus(), band.batchCount()]).toEqual(['Succeeded', 0]);
  expect(log.messages({ tag: 'BandDataUpload' })).toEqual([
    'decodeStep: Failed to decode a batch of 16 characters',
  ]);
});

test("what is left of a person's trace waits for them, and holds nobody else up", async () => {
  const stop = band.stopBefore('upload');
  app.requestSync();
  await pass(1000);
  await app.become('person-theo');
  stop.goOn();
  await pass(5000);
  expect(sent()).toHaveLength(SIDE_BY_SIDE);
  expect(storedOf('person-theo')).toEqual([]);

  band.record({ minutes: 5, steps: 77 });
  app.requestSync();
  await pass(5000);
  expect(lastStatus()).toBe('Succeeded');
  expect(storedOf('person-theo')).toHaveLength(6);

  await app.become('person-maya');
  await letTracesEnd();
  expect(band.batchCount()).toBe(0);
  expect(storedOf().map(({ type }) => type)).toContain('DeviceSyncEvent');
  expect(typesSentAgain()).toEqual([]);
});

test('the records of a failed sync are not read for the next person', async () => {
  service.refuse(503, SIDE_BY_SIDE + 2);
  await app.sync();
  await app.become('person-theo');
  await app.sync();

  expect([lastStatus(), storedOf('person-theo'), band.batchCount()]).toEqual(['NoData', [], 2]);
});

test('a storage that can not be read fails the sync', async () => {
  steps.refuse(`KeyValueStore.getItem ${OUTBOX}`);
  await app.sync();

  expect([lastStatus(), band.batchCount()]).toEqual(['Failed', 2]);
});

test('on a full phone the records go out without a note, and after a kill from the start', async () => {
  for (const step of ['setItem', 'setMany']) steps.refuse(`KeyValueStore.${step}`);
  const stop = band.stopBefore('upload', 2);
  app.requestSync();
  await pass(1000);
  simulatedPhone.kill();
  stop.goOn();
  app = await startUploader();
  await letTracesEnd();

  expect([lastStatus(), band.batchCount()]).toEqual(['Succeeded', 0]);
  expect(sent().slice(-7)).toEqual(MUTATION_NAMES);
});

test('a trace that the uploader has missed goes out with the next sync', async () => {
  await pass(0);
  steps.refuse('BandDataUpload.getUnfinishedUploads', 1);
  await app.sync();
  expect(sent()).toEqual([]);

  await app.sync();
  expect([lastStatus(), band.batchCount()]).toEqual(['Succeeded', 0]);
});

test('a new version of the application starts a trace over', async () => {
  band.stopBefore('upload', 2);
  app.requestSync();
  await pass(1000);
  storage.set(OUTBOX, String(storage.get(OUTBOX)).replace(/"appVersion":"/, '$&old-'));
  await startUploader();
  await letTracesEnd();

  expect(sent().slice(SIDE_BY_SIDE)).toEqual(MUTATION_NAMES);
});
