import { fromUint8Array } from 'js-base64';
import { beforeEach, describe, expect, onTestFinished, test, vi } from 'vitest';

import { fileSystem } from '#camera-workouts/base';
import { AiwLogger, DirNames } from '#camera-workouts/vocabulary';
import { mediaAddresses, simulatedArtifacts, simulatedCloud } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { unpromised } from '#simulator/promises';
import { createZip } from '#simulator/zip';

import { withoutWaits } from '../withoutWaits.fixtures';
import { AiwModelKey, ArvexArtifacts, type ArvexArtifact } from './artifacts';
import { createArvexCache } from './ArvexCache';
import { createAssetDownloader } from './AssetDownloader';

const { downloads, files, steps } = simulatedPhone;
const { VIDEO_COLLECTION, AUDIO_COLLECTION } = ArvexArtifacts;
const CLIP = mediaAddresses.clip('squat', 2);
const ASSETS = '/documents/aiw/assets';
const COLLECTIONS = `/documents/aiw/${DirNames.ASSET_COLLECTION}`;

const logger = AiwLogger;
let run: AbortController;
let downloader: ReturnType<typeof createAssetDownloader>;

const createDownloader = () => createAssetDownloader({ logger, fileSystem, signal: run.signal });

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  simulatedPhone.reset({ signedIn: true });
  run = new AbortController();
  downloader = createDownloader();
});

describe('a download', () => {
  const fetchClip = (assetName = 'squat.mp4') =>
    downloader.downloadAssetWithTimeoutAndRetry({ assetName, dirName: DirNames.ASSETS, url: CLIP });

  test('gets its name when it is whole: half a clip is fetched again', async () => {
    downloads.damageNext('cut off', 'squat');
    const stop = steps.stopBefore('AssetDownloaderNative.getAnnouncedSize');
    const path = fetchClip();
    await stop.reached;
    expect(files.paths()).toEqual([expect.stringContaining('unfinished')]);
    stop.goOn();

    expect(await withoutWaits(path)).toBe(`${ASSETS}/squat.mp4`);
    expect(await downloader.assetExist(DirNames.ASSETS, 'squat.mp4')).toBe(true);
    expect(simulatedCloud.service('mediaHost').requests()).toHaveLength(2);
    expect(files.paths()).toEqual([`${ASSETS}/squat.mp4`]);
  });

  test('is whole, too, if its host announces no size, which a phone tells as -1', async () => {
    const handle = vi
      .spyOn(simulatedCloud, 'handle')
      .mockImplementation(
        async () => new Response('film', { headers: { 'Content-Length': '-1' } }),
      );
    expect(await withoutWaits(fetchClip())).toBe(`${ASSETS}/squat.mp4`);
    expect(handle).toHaveBeenCalledOnce();
    handle.mockRestore();
  });

  test('that ends after it was given up leaves nothing', async () => {
    const stop = steps.stopBefore('AssetDownloaderNative.downloadAsset');
    const path = fetchClip();
    await stop.reached;
    expect(await withoutWaits(path)).toBe(`${ASSETS}/squat.mp4`);
    stop.goOn();
    await vi.waitFor(() => expect(simulatedCloud.service('mediaHost').requests()).toHaveLength(2));
    await vi.waitFor(() => expect(files.paths()).toEqual([`${ASSETS}/squat.mp4`]));
  });

  test('reaches the application on a phone that tells neither its size nor where it lies', async () => {
    unpromised.set('left out');
    const path = await withoutWaits(fetchClip());
    expect(path).toBe('/documents/camera-workouts/assets/squat.mp4');
    await vi.waitFor(() => expect(files.paths()).toEqual([path]));
  });

  test('ends with the workout, and is not begun again', async () => {
    simulatedCloud.service('mediaHost').silence();
    const outcome = fetchClip().catch((error: unknown) => error);
    await vi.waitFor(() => expect(downloads.countUnderWay()).toBe(1));
    run.abort();
    expect(await outcome).toBeInstanceOf(Error);
    await expect(fetchClip()).rejects.toThrow('has ended');
    expect(simulatedCloud.service('mediaHost').requests()).toHaveLength(1);
  });
});

test('what a killed workout left goes at the next one, and nothing else', async () => {
  files.put(`${ASSETS}/unfinished_1`, { size: 1, content: 'AA==' });
  files.put(`${ASSETS}/squat.mp4`, { size: 1, content: 'AA==' });
  createDownloader();
  await vi.waitFor(() => expect(files.paths()).toEqual([`${ASSETS}/squat.mp4`]));
});

describe('the artifacts', () => {
  const createCache = () =>
    createArvexCache({
      logger,
      fileSystem,
      assetDownloader: downloader,
      dirName: DirNames.ASSET_COLLECTION,
      signal: run.signal,
    });
  const countRequests = () => simulatedCloud.service('artifacts').requests().length;
  const fetchLatest = (artifact: ArvexArtifact = VIDEO_COLLECTION) =>
    withoutWaits(createCache().cacheLatestArtifactByKey(artifact));

  test('a collection is unpacked, kept, and replaced by its next version', async () => {
    const path = await fetchLatest();
    expect(await fileSystem.fetchLocalJsonFile(path ?? '')).toContainEqual(
      expect.objectContaining({ videoType: 'warmup' }),
    );
    expect(files.paths()).toEqual([path]);
    expect(countRequests()).toBe(2);

    expect(await fetchLatest()).toBe(path);
    expect(countRequests()).toBe(3);

    simulatedArtifacts.publishNewVersion(VIDEO_COLLECTION.key);
    const next = await fetchLatest();
    expect(next).not.toBe(path);
    await vi.waitFor(() => expect(files.paths()).toEqual([next]));
  });

  test('come from a service that takes 9 s for each answer, which is asked for once', async () => {
    simulatedCloud.service('artifacts').delay(9000);
    expect(await fetchLatest()).toContain(VIDEO_COLLECTION.key);
    expect(countRequests()).toBe(2);
  });

  test('of an archive only the named file is taken', async () => {
    const stop = steps.stopBefore('NativeUtils.unzipFile');
    const latest = fetchLatest();
    await stop.reached;
    const [archive = ''] = files.paths();
    const zip = createZip(
      ['waiVideoCollection.json', 'wai-audio-collection_1.json', 'assets/squat.mp4'].map((name) => [
        name,
        new TextEncoder().encode('[]'),
      ]),
    );
    files.put(archive, { size: zip.length, content: fromUint8Array(zip) });
    stop.goOn();
    const path = await latest;
    expect(files.paths()).toEqual([path]);
  });

  test.each(['not JSON', 'missing'] as const)(
    'of a new version with %s, an older one stays',
    async (trouble) => {
      onTestFinished(() => simulatedArtifacts.setTrouble(AUDIO_COLLECTION.key));
      const path = await fetchLatest(AUDIO_COLLECTION);
      const before = countRequests();
      simulatedArtifacts.publishNewVersion(AUDIO_COLLECTION.key);
      simulatedArtifacts.setTrouble(AUDIO_COLLECTION.key, trouble);

      await expect(fetchLatest(AUDIO_COLLECTION)).rejects.toBeInstanceOf(Error);
      // A damaged file is downloaded twice.
      expect(countRequests() - before).toBe(trouble === 'missing' ? 1 : 3);
      expect(files.paths()).toEqual([path]);
      expect(await createCache().getOlderCacheFilePath(AUDIO_COLLECTION)).toBe(path);
      expect(await createCache().getOlderCacheFilePath(VIDEO_COLLECTION)).toBeUndefined();
    },
  );

  test('an artifact that differs from its checksum each time is used', async () => {
    onTestFinished(() => simulatedArtifacts.setTrouble(AUDIO_COLLECTION.key));
    simulatedArtifacts.setTrouble(AUDIO_COLLECTION.key, 'wrong checksum');
    const path = await fetchLatest(AUDIO_COLLECTION);
    expect(files.paths()).toEqual([path]);
    expect(countRequests()).toBe(3);
  });

  test('a model that was altered on its way is fetched once more, and then needs no service', async () => {
    const fetchModel = () =>
      withoutWaits(createCache().fetchModelArtifactFromKey(AiwModelKey.FORM_SQUATS));
    downloads.damageNext('altered', 'form-squats');
    const path = await fetchModel();
    expect(path).toBe(`${COLLECTIONS}/form-squats-android_android_1.3.0.tflite`);
    expect(await fileSystem.fetchLocalJsonFile(path ?? '')).toEqual({
      model: 'form-squats-android',
      version: '1.3.0',
    });
    expect(countRequests()).toBe(3);

    expect(await fetchModel()).toBe(path);
    expect(countRequests()).toBe(3);
  });
});
