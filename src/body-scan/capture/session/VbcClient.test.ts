import { DateTime } from 'luxon';
import { beforeEach, describe, expect, test, vi } from 'vitest';

import { Authentication } from '#platform/authentication';
import {
  simulatedBodyScan,
  simulatedCloud,
  simulatedHealthData,
  storedObjects,
  uploadedLogs,
} from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { hasSettled } from '#simulator/testing';

import { mayaAsScanned } from '../../cloud/cloud.fixtures';
import { mockSimulatorCameraMetadata, type FrameOrientation } from '../../common';
import { fetchMostRecentScans, getVbcScans, VbcAssetService } from '../../history';
import { MAYA, MAYAS_FILES, startHistory, THEO } from '../../history/history.fixtures';
import { buildImageAssetsShape, ThreeFramePipelineConstructor, VbcClient } from './index';

const { files, network, steps } = simulatedPhone;
const SIDES = ['frontImage', 'rightImage', 'backImage', 'leftImage'] as const;

let captures = 0;

function begin({ hasTorsoExposure = false } = {}) {
  captures += 1;
  const client = new VbcClient(
    `capture${captures}`,
    mayaAsScanned,
    Promise.resolve(hasTorsoExposure),
  );
  const reserve = (side: FrameOrientation) => client.reserveEASLocation(`${side}.jpg`);
  const frameUploadData = {
    frontImage: reserve('frontImage'),
    leftImage: reserve('leftImage'),
    rightImage: reserve('rightImage'),
    backImage: reserve('backImage'),
  };
  const pipeline = ThreeFramePipelineConstructor(
    frameUploadData,
    client.keepFrame,
    client.uploadEASAsset,
  );
  return { client, frameUploadData, pipeline };
}

function film(side: string) {
  const uri = `/documents/capture/${side}`;
  files.put(uri, { size: 7, content: 'cGljdHVyZQ==' });
  return { orientation: side, uri, timestamp: 1, metadata: mockSimulatorCameraMetadata };
}

/** Runs a capture until its person has turned and there is a result. */
async function compute() {
  const capture = begin();
  const { client, frameUploadData, pipeline } = capture;
  for (const side of SIDES) pipeline.collectFrame(film(side));
  const frames = await pipeline.waitForRequiredFramesUpload();
  const result = await client.requestVBCWithBodyModelTexture(frameUploadData, frames, 'Full');
  const photos = await buildImageAssetsShape(frameUploadData, await pipeline.waitForCachedFrames());
  const store = () => client.storeVBCWithBodyModelTexture(photos, DateTime.now(), result);
  return { ...capture, photos, store };
}

beforeEach(async () => {
  await startHistory();
  simulatedBodyScan.setComputing({ takesMs: 0 });
});

test('a scan is stored with its four photos and its model, which then lie on the phone', async () => {
  const { client, photos, store } = await compute();
  await client.patchVBC(photos);
  await store();
  await fetchMostRecentScans();

  const scan = getVbcScans().get(client.sessionId);
  expect(scan).toMatchObject({ ageInYears: 34, weightInKg: 61.5, heightInMeters: 1.68 });
  const ids = [...(scan?.assets.keys() ?? [])];
  expect(ids).toHaveLength(6);
  expect(ids).toContain(`${client.sessionId}-frontImage.jpg`);
  expect(await VbcAssetService.getCachedAssets(ids)).not.toContain(null);
  expect(files.paths()).toHaveLength(6);
});

test('a scan counts without its model', async () => {
  const { store } = await compute();
  simulatedCloud.service('objectStorage').refuse(404);
  const { assets } = await store();
  expect(assets.map(({ descriptor }) => descriptor)).toEqual(['front', 'left', 'back', 'right']);
  expect(simulatedHealthData.bodyScansOf(MAYA)).toHaveLength(1);
});

test('a scan whose model is cut off by a missing network waits for it', async () => {
  const { store } = await compute();
  network.goOffline();
  const storing = store();
  expect(await hasSettled(storing)).toBe(false);
  await new Promise((resolve) => setTimeout(resolve, 4000));
  network.goOnline();
  expect((await storing).assets).toHaveLength(6);
});

describe('a capture without a result', () => {
  test('leaves no photo in the cache, and ends with the last one on its way', async () => {
    const { client, pipeline } = begin();
    pipeline.collectFrame(film('frontImage'));
    await expect.poll(() => files.paths(MAYAS_FILES)).toHaveLength(1);
    const stop = steps.stopAfter('Files.upload');
    pipeline.collectFrame(film('backImage'));
    await stop.reached;

    const discarding = client.discardFrames();
    expect(await hasSettled(discarding)).toBe(false);
    expect(files.paths(MAYAS_FILES)).toEqual([]);
    stop.goOn();
    await discarding;
    expect([storedObjects().length, files.paths(MAYAS_FILES)]).toEqual([2, []]);

    pipeline.collectFrame(film('leftImage'));
    await expect(pipeline.waitForRequiredFramesUpload()).rejects.toThrow('Asset upload failed');
    expect(storedObjects()).toHaveLength(2);
  });

  test('is none any more once its scan is being stored, unless that fails', async () => {
    const saved = await compute();
    const storing = saved.store();
    await saved.client.discardFrames();
    const { assets } = await storing;
    const paths = await VbcAssetService.getCachedAssets(assets.map(({ assetId }) => assetId));
    expect(paths).not.toContain(null);

    const refused = await compute();
    simulatedCloud.service('healthData').refuse(400);
    await Promise.all([
      expect(refused.store()).rejects.toMatchObject({ name: 'MeshLineError' }),
      refused.client.discardFrames(),
    ]);
    expect(files.paths(MAYAS_FILES)).toHaveLength(assets.length);
  });
});

test('a scan whose every answer was lost is found, and keeps its photos', async () => {
  const { client, store } = await compute();
  simulatedCloud.service('healthData').loseAnswer(4);
  const storing = store();
  await Promise.all([storing, client.discardFrames()]);
  const { assets } = await storing;
  const paths = await VbcAssetService.getCachedAssets(assets.map(({ assetId }) => assetId));
  expect(paths).not.toContain(null);
  expect(simulatedHealthData.bodyScansOf(MAYA)).toHaveLength(1);
});

test('a scan that is stored while its person leaves keeps its photos for them', async () => {
  const { client, store } = await compute();
  const stop = steps.stopAfter('PutVisualBodyComposition');
  const storing = store();
  await stop.reached;
  await Authentication.setCurrentPersonId(THEO);
  client.stop();
  await VbcAssetService.leavePendingAssets(client.sessionId);
  stop.goOn();
  await expect(storing).rejects.toThrow('changed');

  await Authentication.setCurrentPersonId(MAYA);
  await fetchMostRecentScans();
  const ids = [...(getVbcScans().get(client.sessionId)?.assets.keys() ?? [])];
  expect(ids).toHaveLength(6);
  expect(await VbcAssetService.getCachedAssets(ids)).not.toContain(null);
});

test('nothing is sent or stored for the next person', async () => {
  const { client, store } = await compute();
  await Authentication.setCurrentPersonId(THEO);
  const name = 'PersonChangedError';
  await expect(store()).rejects.toMatchObject({ name });
  await expect(client.patchVBC({})).rejects.toMatchObject({ name });
  expect(simulatedHealthData.bodyScansOf(THEO)).toEqual([]);
});

test('a result that takes longer than a minute is "Timed out"', async () => {
  simulatedBodyScan.setComputing({ takesMs: 61_000 });
  const { client, frameUploadData, pipeline } = begin();
  for (const side of SIDES) pipeline.collectFrame(film(side));
  const frames = await pipeline.waitForRequiredFramesUpload();

  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  const asking = client.requestVBCWithBodyModelTexture(frameUploadData, frames, 'H2K');
  const [failure] = await Promise.all([
    asking.catch((error: unknown) => error),
    vi.advanceTimersByTimeAsync(60_500),
  ]);
  expect(failure).toBe('Timed out');
});

test('a session that is refused is asked for once, and fails all that need it', async () => {
  simulatedCloud.service('bodyScan').refuse(400);
  const { client, pipeline } = begin();
  await expect(client.patchVBC({})).rejects.toThrow('Bad Request');
  await expect(pipeline.waitForRequiredFramesUpload()).rejects.toThrow('Bad Request');
  expect(simulatedCloud.service('bodyScan').requests()).toHaveLength(1);
});

test('films, their metadata and the log go their ways', async () => {
  simulatedPhone.gates.setTreatment('Corsa', 'T1');
  const { client } = begin({ hasTorsoExposure: true });
  const { uri, timestamp, metadata } = film('twirl');
  const algorithmMetadata = { pose: 'found' };
  const twirlVideo = await client.createVideoAsset('twirl.mp4', {
    type: 'twirl',
    uri,
    timestamp,
    cameraMetadata: metadata,
    sessionMetadata: {
      schemaVersion: '1',
      processingMetadata: { frameCount: 3, processedFrames: [] },
      algorithmMetadata,
      captureResultParams: {},
      exposureAdjustmentSuccess: true,
    },
  });
  const captured = await client.createCaptureMetadataAssets({
    preTwirlAlgorithmMetadata: algorithmMetadata,
  });
  await client.patchVBC({ twirlVideo, ...captured });
  await client.uploadCaptureLogs('', '{}');

  const [session] = simulatedBodyScan.sessionsOf(MAYA);
  expect(session?.sourceMetadata).toMatchObject({
    experiments: { sourceFeatures: ['TorsoExposure'] },
  });
  expect(session?.assets).toEqual({
    preTwirlCaptureMetadata: { coldraObject: expect.anything() },
    twirlVideo: expect.objectContaining({
      sessionMetadata: {
        schemaVersion: '1',
        frameCount: 3,
        processedFrames: [],
        exposureAdjustmentSuccess: true,
      },
    }),
  });
  expect(storedObjects().map(({ key }) => key.split('-').at(-1))).toEqual([
    'twirl.mp4',
    'preTwirlCaptureMetadata.json',
  ]);

  const [{ tag, text } = { tag: '', text: '' }] = uploadedLogs();
  expect(tag).toBe(`[VBC]:${client.sessionId}`);
  const [, length, content = ''] =
    /^ZRBS\/1\.0 1\nContent-Encoding: text\nContent-Length: (\d+)\n\n(.*)$/s.exec(text) ?? [];
  expect(content).toHaveLength(Number(length));
  expect(content).toMatch(
    /\[Metadata\].*\[Events\].*\n\[Session Log\]\n\n\n\[Algorithm Metadata\]\n{}\n$/s,
  );
});
