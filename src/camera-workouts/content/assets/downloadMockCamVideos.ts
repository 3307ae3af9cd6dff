import type { BaseServices } from '#camera-workouts/base';
import { aiwActionCreators, getAiwState, type HostedAssets } from '#camera-workouts/slice';
import { DebugPrecondition, type MockCamVideoTypes } from '#camera-workouts/vocabulary';
import { dispatch } from '#core/store';
import { describeError } from '#platform/utilities';

import { MediaResolver } from '../downloads/MediaResolver';
import { getMockCameraVideos } from '../samples/loadSamples';
import { mockCamClipOf } from '../samples/mockCamClipOf';
import { callPatiently } from './callPatiently';

/** Replaces the camera's picture while the workout looks for the person. */
export const MOCK_CAM_POSE_CLIP = 'orvel.media.workout.person--pose-4s';

type Services = Pick<BaseServices, 'logger' | 'preconditions' | 'signal'>;

/** Never rejects, as a developer's workout can continue without these videos. */
export async function downloadMockCamVideos(
  { logger: log, preconditions, signal }: Services,
  cacheAssets: (kind: 'videos', assets: HostedAssets) => Promise<void>,
  kind: MockCamVideoTypes,
): Promise<void> {
  async function cacheClips(mediaIds: readonly string[]) {
    try {
      const resolve = () => MediaResolver.resolveVideoMediaUris(mediaIds);
      await cacheAssets('videos', await callPatiently(signal, resolve));
    } catch (error) {
      log.error(`MockCam videos can't be had: ${describeError(error)}`);
    }
  }

  preconditions.startProcessing(DebugPrecondition.MOCK_CAM_PRECONDITIONS);
  await cacheClips([MOCK_CAM_POSE_CLIP]);
  preconditions.resolve(DebugPrecondition.MOCK_CAM_PRECONDITIONS);

  const { exercises } = await getMockCameraVideos();
  const clips = exercises.map((exercise) => ({
    ...exercise[mockCamClipOf[kind]],
    exerciseTypeId: exercise.exerciseTypeId,
  }));
  await cacheClips(clips.map(({ videoMediaId }) => videoMediaId));
  if (signal.aborted) return;

  const { videos } = getAiwState().assets;
  const records = clips.map(({ exerciseTypeId, videoMediaId, timeline }) => {
    const path = videos.get(videoMediaId)?.localUri ?? '';
    if (!path) log.error(`MockCam video uri is undefined, [exercise=${exerciseTypeId}]`);
    return { exerciseTypeId, exerciseCatalog: { videoMediaId: path, timeline } };
  });
  dispatch(
    aiwActionCreators.setMockCamVideos(
      new Map(records.map((record) => [record.exerciseTypeId, record])),
    ),
  );
}
