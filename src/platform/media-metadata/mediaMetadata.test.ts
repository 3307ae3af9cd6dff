/*
 * Runs the media metadata client against a simulated phone and cloud, from the request through the
 * cache to the maps that callers get. Before each test the phone is reset and the client
 * installed. The tests publish assets in the simulated library, call the client, and compare the
 * maps, requests, metrics and log messages that result.
 */
import { beforeEach, expect, test } from 'vitest';

import { BUILD_SETTINGS, nativeFetch } from '#native';
import { buildSettings, ONE_MINUTE_MS, range, THIRTY_MINUTES_MS } from '#platform/utilities';
import { mediaLibrary, simulatedCloud } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { unpromised } from '#simulator/promises';

import { MAX_CACHED_ASSETS, MEDIA_METADATA_CLIENT_KEY } from './assetCache';
import { batchGetAssets } from './batchGetAssets';
import {
  getMediaMetadataMapForAssetIds,
  MAX_ASSET_BATCH_SIZE,
} from './getMediaMetadataMapForAssetIds';
import {
  AssetItemBatchTooLongError,
  AssetTypeUndefinedError,
  MediaMetadataClient as client,
  ResponseNotOkError,
  setClient,
} from './index';

const { clock, metrics, storage } = simulatedPhone;
const service = simulatedCloud.service('mediaMetadata');

/**
 * Parses the bodies back into objects, so that a test can compare which ids each request carried,
 * in the order of the requests.
 */
const askedFor = () => service.requests().map(({ body }): unknown => JSON.parse(body));

/**
 * Publishes assets that have an image and no video. `publishImages('a', 2)` returns 'a-0' and
 * 'a-1'.
 */
function publishImages(prefix: string, count: number): string[] {
  const ids = range(0, count).map((index) => `${prefix}-${index}`);
  for (const id of ids) mediaLibrary.publish(id, { Mediora: { location: `https://host/${id}` } });
  return ids;
}

beforeEach(() => {
  simulatedPhone.reset({ signedIn: true });
  setClient();
});

test('finds the films that are published, each with its clip and poster', async () => {
  // The ids are collected by the prefix of their setting's name, so a new setting with that prefix
  // can change the count of 52 below.
  const ids = BUILD_SETTINGS.everywhere
    .filter((name) => name.startsWith('mediaMetadataAsset'))
    .map(buildSettings.get);
  const videos = await client.getVideoMetadataMapForAssetIds(new Set(ids));

  expect(videos.size).toBe(52);
  for (const { location, metadata } of videos.values()) {
    // If a sample has no recording, there is a picture.
    expect((await nativeFetch(location)).headers.get('content-type')).toMatch(/^(video|image)\//);
    expect((await nativeFetch(metadata?.imageLink ?? '')).ok).toBe(true);
  }
  // All ids went out in a single call, so each method has exactly one success to show.
  for (const method of ['getQsnIdenzaCredentials', 'getMediaMetadataMapForAssetIds']) {
    expect(metrics.values(method, 'SuccessRate')).toEqual([1]);
  }
});

test('gives each kind of item to who asks for it, and leaves out what it lacks', async () => {
  const video = { id: 'v', location: 'clip' };
  mediaLibrary.publish('both', { JWPlayer: video, Mediora: { location: 'poster' } });
  mediaLibrary.publish('image', { Mediora: { location: 'picture' } });
  // Neither entry is usable: one is a number and the other has an empty location. The asset must
  // therefore be in neither map.
  mediaLibrary.publish('broken', { JWPlayer: 7, Mediora: { location: '' } });
  // Every plain object inherits a property named 'constructor', so a careless lookup by id would
  // find something for an asset that doesn't exist.
  const ids = ['both', 'image', 'broken', 'unknown', 'constructor'];

  expect([...(await client.getVideoMetadataMapForAssetIds(ids))]).toEqual([['both', video]]);
  expect([...(await client.getImageSrcMapForAssetIds(ids))]).toEqual([
    ['both', 'poster'],
    ['image', 'picture'],
  ]);
  // Without a type the video goes before the image, so 'both' gives its clip and not its poster.
  const items = await getMediaMetadataMapForAssetIds(['both', 'image']);
  expect([...items.values()]).toEqual([video, { location: 'picture' }]);
  // Without a type, one asset that has neither item rejects the whole call. With a type it is
  // merely left out, as above.
  await expect(getMediaMetadataMapForAssetIds(ids)).rejects.toBeInstanceOf(AssetTypeUndefinedError);
});

test('an asset that nobody can read costs no other', async () => {
  unpromised.set('unknown');
  expect((await client.getImageSrcMapForAssetIds(publishImages('a', 2))).size).toBe(2);
});

test('asks only for what it has not kept, also after calls side by side', async () => {
  publishImages('a', 3);
  // An empty list must cost no request, because the check below skips exactly two requests, those
  // of the two parallel calls.
  await client.getImageSrcMapForAssetIds([]);
  // Both calls store their asset at about the same time. If one write replaced the other, the next
  // call would have to ask for more than 'a-2'.
  await Promise.all(['a-0', 'a-1'].map((id) => client.getImageSrcMapForAssetIds([id])));

  expect((await client.getImageSrcMapForAssetIds(['a-0', 'a-1', 'a-2', 'a-2'])).size).toBe(3);
  // 'a-2' was passed twice, but the ids go through a set, so the request carries it once.
  expect(askedFor().slice(2)).toEqual([{ assetIds: ['a-2'] }]);
});

// Assets are kept for less than 30 minutes: after 29 the cache still answers, and at exactly 30 it
// doesn't. A clock that was set back by a minute also leads to a new request.
test.each([
  [THIRTY_MINUTES_MS - ONE_MINUTE_MS, 1],
  [THIRTY_MINUTES_MS, 2],
  [-ONE_MINUTE_MS, 2],
])('with the clock moved by %i ms, two calls make %i requests', async (jumpMs, requests) => {
  const ids = publishImages('a', 1);
  await client.getImageSrcMapForAssetIds(ids);
  clock.jump(jumpMs);
  await client.getImageSrcMapForAssetIds(ids);
  expect(askedFor()).toHaveLength(requests);
});

test('makes room by dropping what expires first', async () => {
  // These batches together fill the cache exactly, so the two new images after them are the first
  // that need room.
  const batches = range(0, MAX_CACHED_ASSETS / MAX_ASSET_BATCH_SIZE).map((index) =>
    publishImages(`batch${index}`, MAX_ASSET_BATCH_SIZE),
  );
  for (const batch of [...batches, publishImages('new', 2)]) {
    await client.getImageSrcMapForAssetIds(batch);
    // The pause gives each batch its own time of expiry, which makes 'batch0' the first to go.
    clock.jump(ONE_MINUTE_MS);
  }

  await client.getImageSrcMapForAssetIds(['batch0-0', 'batch0-1', 'batch0-2', 'new-0']);
  // Two new images displace two old ones, 'batch0-0' and 'batch0-1'. 'batch0-2' and 'new-0' are
  // still cached and so aren't asked for.
  expect(askedFor().at(-1)).toEqual({ assetIds: ['batch0-0', 'batch0-1'] });
});

test.each([
  ['broken JSON', () => storage.set(MEDIA_METADATA_CLIENT_KEY, '{')],
  ['another form', () => storage.set(MEDIA_METADATA_CLIENT_KEY, '{"a-0":5}')],
  ['a failing storage', () => storage.setFailing(true)],
])('answers in spite of %s', async (_, damageCache) => {
  damageCache();
  expect((await client.getImageSrcMapForAssetIds(publishImages('a', 1))).size).toBe(1);
  // The caller gets its answer from the service, and the trouble with the cache shows up only as a
  // logged error.
  expect(simulatedPhone.log.messages({ level: 'error' }).join()).toContain('read cached records');
});

test('asks for many in several requests, and for no batch that the service would refuse', async () => {
  const many = publishImages('many', 2 * MAX_ASSET_BATCH_SIZE + 1);
  // With batches of 100, the 201 ids make requests of 100, 100 and 1. The merged map still has the
  // order in which the ids were passed.
  expect([...(await client.getImageSrcMapForAssetIds(many)).keys()]).toEqual(many);
  expect(askedFor()).toHaveLength(3);

  const ids = publishImages('a', MAX_ASSET_BATCH_SIZE + 1);
  await expect(getMediaMetadataMapForAssetIds(ids)).rejects.toBeInstanceOf(
    AssetItemBatchTooLongError,
  );
  // The count is still 3, so the 101 ids were refused before a request was made.
  expect(askedFor()).toHaveLength(3);
  // A direct call skips the client's own limit and shows that the simulated service refuses 101
  // ids too.
  await expect(batchGetAssets('test', ids)).rejects.toMatchObject({ status: 400 });
});

test('fails as the service does, and measures it', async () => {
  service.refuse(503);
  await expect(client.getImageSrcMapForAssetIds(['a'])).rejects.toBeInstanceOf(ResponseNotOkError);
  expect(metrics.values('getMediaMetadataMapForAssetIds', 'SuccessRate')).toEqual([0]);
});
