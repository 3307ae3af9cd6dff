/*
 * Checks which clip the mock camera streams as the stage, the exercise stage and the interrupt
 * change. The test first fills the store with an experience, a pose clip and an exercise video. It
 * then applies changes through seen(), which returns the stream calls that follow them. The steps
 * build on each other, as the store keeps its state in between, so their order matters.
 */
import { beforeEach, expect, test, vi } from 'vitest';

import { MOCK_CAM_POSE_CLIP } from '#camera-workouts/content';
import { aiwActionCreators as actions } from '#camera-workouts/slice';
import { AiwLogger } from '#camera-workouts/vocabulary';
import type { DomainAction } from '#core/manifest';
import { dispatch, initializeStatumFromManifests } from '#core/store';
import { aiwManifest } from '#manifest/camera-workouts';

import { createExperience } from '../capture.fixtures';
import type { AiwCameraManager } from './AiwCameraManager';
import { createMockCamExperience } from './MockCamExperience';

beforeEach(() => initializeStatumFromManifests({ aiwDomain: aiwManifest }));

test('the camera sees somebody who stands, exercises when asked to, and pauses', async () => {
  dispatch(actions.setExperience(createExperience('t_push_up')));
  const pose = { assetId: MOCK_CAM_POSE_CLIP, localUri: '/pose.mp4', hostedUri: null };
  dispatch(
    actions.updateVideoAssets(new Map([[MOCK_CAM_POSE_CLIP, { ...pose, shouldBeCached: true }]])),
  );
  const exerciseCatalog = { videoMediaId: '/t_push_up.mp4', timeline: [2] };
  dispatch(
    actions.setMockCamVideos(
      new Map([['t_push_up', { exerciseTypeId: 't_push_up', exerciseCatalog }]]),
    ),
  );

  const stream = vi.fn<AiwCameraManager['startStreamingSimuFrames']>().mockResolvedValue();
  const mockCamera = createMockCamExperience({
    logger: AiwLogger,
    // oxlint-disable-next-line typescript/no-unsafe-type-assertion -- Nothing is downloaded here.
    assetsCache: {} as never,
    cameraManager: { startStreamingSimuFrames: stream },
  });
  const seen = async (...changes: DomainAction[]) => {
    changes.forEach(dispatch);
    // Cleared after the changes are dispatched and before the mock camera is told, so that only
    // the calls made from here on are returned.
    stream.mockClear();
    mockCamera.onInterruptTypeChanged();
    mockCamera.onExperienceExerciseStageChanges();
    // Gives promise callbacks that are already waiting a chance to run before the calls are read.
    await Promise.resolve();
    return stream.mock.calls;
  };
  const standing = [['/pose.mp4', 30]];
  const exercising = [['/t_push_up.mp4', 4]];

  expect(await seen(actions.setExperienceStage('LEVELER'))).toEqual([]);
  expect(await seen(actions.setExperienceStage('POSITIONING'))).toEqual(standing);
  expect(await seen(actions.setExperienceStage('WARMUP'))).toEqual([]);
  expect(await seen(actions.setExperienceStage('WORKOUT'))).toEqual(standing);
  expect(await seen(actions.setExerciseStage('t_push_up', 'DO_EXERCISE'))).toEqual(exercising);
  expect(await seen(actions.setInterrupt('PAUSE'))).toEqual(standing);
  // The camera hasn't restarted yet.
  stream.mockRejectedValueOnce(new Error('CAMERA_OFF'));
  // This call uses up the single rejection. The next round dispatches nothing and still expects
  // the same clip, so a failed start has to be tried again.
  expect(await seen(actions.clearInterrupt())).toEqual(exercising);
  expect(await seen()).toEqual(exercising);
});
