/*
 * Checks whole syncs on a paired phone, from the request through reading, uploading, confirming
 * and processing, and what failures, outages, resets and reloads do to them. A small uploader
 * answers each handover, so traces get past the upload without the application's own. Status
 * events are collected in `heard` with their time since the test's start. Most checks depend on
 * the pipeline's fixed delays on the fake clock.
 */
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';

import {
  DataPipeline,
  NativeBandDataUpload,
  NativeSyncOrchestrator,
  onUploadHandedOver,
  registerDataPipelineSyncListener,
} from '#native';
import { simulatedPhone, syncSteps } from '#simulator/phone';
import { launch } from '#simulator/testing';

import { outcomeOf, pass } from '../band.fixtures';
import { BAND } from '../models';
import { takeBatches } from '../records/bandMemory';
import { addTrace, changeTrace } from './traces';

const { band, network } = simulatedPhone;
let heard: string[];

/**
 * The 200 ms match the time a request takes. The result is the trace's id, or the error code if
 * the request is refused.
 */
const request = () => outcomeOf(NativeSyncOrchestrator.initiateSync(band.accessory, 'TEST'), 200);
const statuses = () => band.traces().map(({ latestEvent }) => latestEvent?.overallStatus);

/** Plays a minimal uploader: one call for each batch, which reaches no service. */
async function playUploader(traceId: string, upload = NativeBandDataUpload) {
  // Without a handover `getUpload` gives null, so the loop is skipped and the confirmation below
  // has no effect.
  for (const _ of (await upload.getUpload(traceId))?.batches ?? []) {
    // False means that the handover ended meanwhile, for example with the network. Confirming is
    // then left to the next handover, which starts over with all batches.
    if (!(await upload.beginCall(traceId))) return;
    await upload.endCall(traceId, true);
  }
  await upload.confirmUpload(traceId);
}

beforeEach(async () => {
  vi.useFakeTimers();
  simulatedPhone.reset({ paired: true });
  const start = Date.now();
  heard = [];
  onTestFinished(onUploadHandedOver(({ traceId }) => void playUploader(traceId)));
  onTestFinished(
    await registerDataPipelineSyncListener(({ overallStatus, currentStage }) =>
      heard.push(`${Date.now() - start} ${overallStatus} ${currentStage}`),
    ),
  );
});

test('a sync reads, uploads, confirms and is processed, and the next finds nothing', async () => {
  const syncStartMillis = Date.now();
  band.record({ minutes: 60 });
  const traceId = await request();
  expect(heard).toEqual([]);

  await pass(850);
  // After the 200 ms request come two reads of 150 ms, 50 ms to confirm and 500 ms to process:
  // 1050 in all. The set merges the three upload reports that share the time 500.
  expect([...new Set(heard)]).toEqual([
    '350 InProgress ReadAccessory',
    '500 InProgress ReadAccessory',
    '500 InProgress UploadToCloud',
    '550 InProgress DownChannel',
    '1050 Succeeded DownChannel',
  ]);
  expect(await DataPipeline.getLatestEvents?.()).toMatchObject([
    { traceId, eventSequenceNum: heard.length, syncStartMillis },
  ]);
  expect(await DataPipeline.getLastUploadedSync?.()).toEqual({ syncStartMillis });
  const logged = simulatedPhone.pipelineDiagnostics.events().map(({ result }) => result);
  // A set keeps the order of first appearance, so this also checks the order of the steps.
  expect([...new Set(logged)]).toEqual(syncSteps.map((step) => `success.${step}`));

  await request();
  await pass(1000);
  // The second request starts at 1050. With 200 ms to ask and 150 ms to read, it ends at 1400,
  // since an empty band is still read once.
  expect(heard.at(-1)).toBe('1400 NoData ReadAccessory');
});

// Batches leave the band after the step `confirm`. A failure up to there keeps the batch for the
// next sync, and a later one finds it gone.
test.each([
  ['read', 'ReadAccessory', 1],
  ['upload', 'UploadToCloud', 1],
  ['stored', 'UploadToCloud', 1],
  ['confirm', 'UploadToCloud', 1],
  ['process', 'DownChannel', 0],
  ['done', 'DownChannel', 0],
] as const)('a failing %s fails the stage %s', async (step, stage, batchesLeft) => {
  band.record();
  band.stopBefore(step).fail();
  await request();
  await pass(1000);

  expect(heard.at(-1)).toContain(`Failed ${stage}`);
  expect(band.batchCount()).toBe(batchesLeft);
});

test('a band that is away, or has lost its keys, starts no trace', async () => {
  band.dropConnection();
  expect(await request()).toBe('NOT_CONNECTED');
  await pass(5000);
  band.loseKeys();
  expect(await request()).toBe('NOT_CONNECTED');
  // Both refusals come before `addTrace`, so no trace is left behind.
  expect(band.traces()).toEqual([]);
});

test('a lost network pauses, also a later sync, and both finish when it is back', async () => {
  band.record({ minutes: 60 });
  // 60 minutes make two batches, so this holds the trace with one call stored and one to go.
  const stop = band.stopBefore('upload', 2);
  await request();
  await pass(300);
  network.goOffline();
  stop.goOn();
  // The batches belong to the first trace, so this one has none. It waits for the first instead of
  // ending with `NoData`.
  await request();
  await pass(5000);
  expect(statuses()).toEqual(['Paused', 'Paused']);

  network.goOnline();
  await pass(1000);
  expect(statuses()).toEqual(['Succeeded', 'Succeeded']);
  expect(band.batchCount()).toBe(0);
});

test('a new sync takes over from one that hangs while it reads', async () => {
  band.record();
  band.stopBefore('read');
  await request();
  await request();
  await pass(1000);

  // Failing the first trace releases its batch, which the second then reads.
  expect(statuses()).toEqual(['Failed', 'Succeeded']);
  expect(band.batchCount()).toBe(0);
});

test("a paused trace doesn't reach the next phone", async () => {
  band.record();
  network.goOffline();
  await request();
  await pass(1000);

  // A run belongs to the phone on which it began, so after the reset it must not resume and record
  // an upload.
  simulatedPhone.reset({ paired: true });
  await pass(1000);
  expect(await DataPipeline.getLastUploadedSync?.()).toBeNull();
});

test.each([
  ['reading', 'Failed', 1],
  ['uploading', 'Succeeded', 0],
] as const)('a trace that a reload cut off while %s has then %s', async (phase, status, left) => {
  band.record();
  // Added by hand and never run here, the trace looks as if its page had gone away.
  const { traceId } = addTrace({
    bandId: BAND.id,
    personId: 'person-maya',
    cause: 'TEST',
    syncStartMillis: Date.now(),
    batches: takeBatches(BAND, 'person-maya', []),
  });
  changeTrace(traceId, { phase });

  const restarted = await launch(() => import('#native'));
  // The listener from `beforeEach` belongs to the modules loaded before, so the restarted
  // application needs its uploader played by hand.
  await playUploader(traceId, restarted.NativeBandDataUpload);
  await pass(1000);
  expect([statuses(), band.batchCount()]).toEqual([[status], left]);
});
