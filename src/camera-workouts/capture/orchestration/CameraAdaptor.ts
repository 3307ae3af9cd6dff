import { ComponentTag, pathFrom, type BaseServices } from '#camera-workouts/base';
import { DirNames } from '#camera-workouts/vocabulary';
import { describeError, executeWithTimeout } from '#platform/utilities';

import type { AiwCameraManager } from '../phone/AiwCameraManager';
import { CALL_LIMIT_MS } from './callLimit';

/** Films one exercise at a time, each into a file of its own. What fails costs only that clip. */
export interface CameraAdaptor {
  startVideoRecording(name: string): Promise<void>;
  /** Answers with the clip, if there is one. Terminated, it throws the clip away. */
  stopVideoRecording(terminates: boolean): Promise<string | undefined>;
  deleteClip(path: string): Promise<void>;
}

type Services = Pick<BaseServices, 'logger' | 'fileSystem'> & {
  cameraManager: Pick<AiwCameraManager, 'startRecordVideo' | 'stopRecordVideo'>;
};

export function createCameraAdaptor({
  logger,
  fileSystem,
  cameraManager,
}: Services): CameraAdaptor {
  const log = logger.withTag(ComponentTag.Camera);
  let recording: Promise<{ path?: string; isFilming: boolean }> | undefined;

  async function begin(name: string) {
    let path: string | undefined;
    try {
      const caches = await fileSystem.getDomainCachesDir();
      const directory = pathFrom(caches, DirNames.CAMERA_RECORDINGS);
      const fileName = `${name}.mp4`;
      path = pathFrom(directory, fileName);
      await executeWithTimeout(
        () => cameraManager.startRecordVideo(directory, fileName),
        CALL_LIMIT_MS,
      );
      return { path, isFilming: true };
    } catch (error) {
      log.error(`Cannot start video record, [error=${describeError(error)}]`);
      return { path, isFilming: false };
    }
  }

  async function deleteClip(path: string) {
    try {
      await fileSystem.unlink(path);
    } catch (error) {
      log.error(`Cannot delete a clip, [error=${describeError(error)}]`);
    }
  }

  return {
    async startVideoRecording(name) {
      recording = begin(name);
      await recording;
    },
    async stopVideoRecording(terminates) {
      const begun = recording;
      recording = undefined;
      if (!begun) return undefined;

      const { path, isFilming } = await begun;
      try {
        // Also one that seems not to have begun: a late start would block the next.
        const clip = await executeWithTimeout(cameraManager.stopRecordVideo, CALL_LIMIT_MS);
        if (isFilming && !terminates) return clip;
      } catch (error) {
        log.error(`Cannot terminate video record, [error=${describeError(error)}]`);
      }
      if (path !== undefined) await deleteClip(path);
      return undefined;
    },
    deleteClip,
  };
}
