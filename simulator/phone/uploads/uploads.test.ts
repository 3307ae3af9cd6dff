import { beforeEach, expect, test, vi } from 'vitest';

import {
  BraskCloudStorage,
  ChunkUploader,
  nativeFetch,
  onChunkUploaderStatus,
  onUploadStreamState,
} from '#native';
import { Authentication } from '#platform/authentication';
import {
  simulatedCloud,
  simulatedMovement,
  simulatedSettings,
  storedObjects,
} from '#simulator/cloud';

import { simulatedPhone } from '../simulatedPhone';

const { files, network, platform } = simulatedPhone;
const FILM = '/documents/takes/exercise_0/a/recording.mp4';
const KEY = 'session/exercise/';

let credentials: Parameters<typeof BraskCloudStorage.uploadText>[0];
let settings: Parameters<typeof BraskCloudStorage.uploadText>[1];

const grow = (size: number) => files.put(FILM, { size, shows: 'exercise-3s.mp4' });
const pass = (seconds: number) => vi.advanceTimersByTimeAsync(seconds * 1000);
/**
 * Waits for a value. Requests take real time, but the waits between them follow the phone's clock.
 */
const see = (look: () => unknown, expected: unknown) =>
  vi.waitFor(async () => {
    await pass(0.5);
    expect(look()).toEqual(expected);
  });

/** The objects under the person's prefix, and how often each was written. */
const stored = () =>
  storedObjects(settings.prefix).map(({ key, timesWritten }) => [
    key.slice(settings.prefix.length),
    timesWritten,
  ]);

async function start() {
  const statuses = vi.fn<Parameters<typeof onChunkUploaderStatus>[0]>();
  onChunkUploaderStatus(statuses);
  await ChunkUploader.startUpload({
    id: 'exercise',
    localFilePath: FILM,
    maxChunkSize: '1000',
    exercisePostfixKey: KEY,
    isStreamingOptimized: 'true',
    ...credentials,
    ...settings,
  });
  return () => statuses.mock.calls.map(([{ status }]) => status);
}

beforeEach(async () => {
  simulatedPhone.reset({ signedIn: true });
  await Authentication.invalidateTokenCache();
  const { movementHost, movementKey } = simulatedSettings;
  const answer = await nativeFetch(`https://${movementHost}/storage-credentials/v1`, {
    headers: { Map: (await Authentication.getAccessToken()) ?? '', 'x-api-key': movementKey },
  });
  const { credentials: received, temporary } = await answer.json();
  credentials = received;
  settings = { ...temporary, disableCSE: 'false', isTransferUtilEnabled: 'false' };
  vi.useFakeTimers();
  grow(0);
});

test('a recording is sent while it grows, through a dead network, and each chunk once', async () => {
  const statuses = await start();
  grow(1500);
  await see(stored, [[`${KEY}1`, 1]]);

  network.goOffline();
  grow(2500);
  await pass(60);
  network.goOnline();
  await see(() => stored().length, 2);
  expect(statuses()).toEqual([]);

  await ChunkUploader.setVideoDuration(FILM, 2.5);
  await ChunkUploader.stopUpload?.(FILM);
  await see(statuses, ['completed']);
  expect(stored()).toEqual(['1', '2', '3', 'metadata.json'].map((name) => [KEY + name, 1]));
  expect(atob(storedObjects().at(-1)?.content ?? '')).toBe('{"chunks":3,"videoDuration":2.5}');
});

test('an aborted recording writes nothing more and says nothing', async () => {
  const statuses = await start();
  grow(1500);
  await see(() => stored().length, 1);
  await ChunkUploader.abortUpload?.(FILM);
  grow(5000);
  await pass(60);
  expect(stored()).toHaveLength(1);
  expect(statuses()).toEqual([]);
});

test.each([
  ['skipped', () => {}],
  [
    'failed',
    () => {
      grow(10);
      simulatedCloud.service('objectStorage').refuse(503);
    },
  ],
])('an upload can end as "%s"', async (status, prepare) => {
  const statuses = await start();
  prepare();
  await ChunkUploader.stopUpload?.(FILM);
  await see(statuses, [status]);
  expect(stored()).toEqual([]);
});

test('what became of a text is told on Android alone', async () => {
  const states = vi.fn<Parameters<typeof onUploadStreamState>[0]>();
  onUploadStreamState(states);
  const key = `${settings.prefix}session/positioning/keypoints.json`;
  const whole = { ...settings, prefix: '' };
  const send = () =>
    BraskCloudStorage.uploadText(credentials, whole, key, 'application/json', '{}');

  await send();
  simulatedMovement.loseStorageKey();
  await expect(send()).rejects.toMatchObject({ code: 'KMS' });
  expect(states.mock.calls).toEqual([
    [{ keySuffix: key, status: 'SUCCESS_UPLOADING' }],
    [{ keySuffix: key, status: 'FAILED_UPLOADING_KMS' }],
  ]);

  simulatedMovement.loseStorageKey(false);
  platform.set('ios');
  await BraskCloudStorage.uploadLocalFile(credentials, whole, `${key}/1`, FILM);
  await send();
  expect(states).toHaveBeenCalledTimes(2);
});
