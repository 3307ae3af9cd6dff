import { beforeEach, expect, test } from 'vitest';

import { AiwAlgoOrchestration, AiwCloudStorageV2 } from '#native';
import { credentialsForItem, issueToken, storedObjects, workoutBucket } from '#simulator/cloud';

import { simulatedPhone } from '../simulatedPhone';

const { name: bucket, region } = workoutBucket;

/** Allows an upload, with credentials like the ingestion service's. */
function allow(key: string) {
  const expiresAt = Date.now() + 60_000;
  const token = issueToken({ kind: 'account', accountId: 'maya', expiresAt });
  return { credentials: credentialsForItem(key, token), place: { region, bucket, key } };
}

const stored = () => storedObjects().map(({ key, timesWritten }) => [key, timesWritten]);

beforeEach(() => simulatedPhone.reset({ signedIn: true }));

test('an item is taken with its own credentials alone, and the size comes back', async () => {
  const { credentials, place } = allow('maya/workout/metadata');
  const upload = (to = place) =>
    AiwCloudStorageV2.uploadText(credentials, to, 'application/json', '"ü"', {});

  expect(await upload()).toEqual({ objectSize: 4 });
  await expect(upload({ ...place, key: 'maya/workout/video' })).rejects.toThrow('HTTP_403');

  const film = '/documents/aiw/camera_recordings/squat.mp4';
  simulatedPhone.files.put(film, { size: 900_000, shows: 'squat-4s.mp4' });
  const video = allow('maya/workout/video');
  const sent = await AiwCloudStorageV2.uploadLocalFile(video.credentials, video.place, film, {});
  expect(sent).toEqual({ objectSize: 900_000 });

  await AiwCloudStorageV2.dispose();
  await expect(AiwCloudStorageV2.dispose()).rejects.toMatchObject({ code: 'RELEASED' });
  expect(stored()).toEqual([
    ['maya/workout/metadata', 1],
    ['maya/workout/video', 1],
  ]);
});

test('the models upload each result that has credentials', async () => {
  simulatedPhone.files.put('/documents/aiw/pose', { size: 2, content: btoa('{}') });
  const id = await AiwAlgoOrchestration.activate('PersonDetection', {
    poseUri: '/documents/aiw/pose',
  });
  await AiwAlgoOrchestration.start(id, { sessionId: 'workout' });
  const sessionInfoId = await AiwAlgoOrchestration.stop(id, true);

  const { credentials, place } = allow('maya/workout/keypoints');
  const report = (parameters: Record<string, string>) =>
    AiwAlgoOrchestration.reportResultsV2(id, sessionInfoId, {
      files: 'keypoints,orchestrator',
      isIngestionEnabled: 'true',
      ...parameters,
    });
  const { objectSize } = await report({
    keypointsRegion: place.region,
    keypointsBucket: place.bucket,
    keypointsKey: place.key,
    keypointsAccessKeyId: credentials.accessKeyId,
    keypointsSecretAccessKey: credentials.secretAccessKey,
    keypointsSessionToken: credentials.sessionToken,
  });

  expect(storedObjects()).toMatchObject([{ key: place.key, size: objectSize }]);
  await expect(report({})).rejects.toMatchObject({ code: 'NOTHING_SENT' });
});
