import {
  ComponentTag,
  isUserInCohortix,
  isUserInCorsaPool,
  isUserInOrovalPool,
  pathFrom,
  type FileSystem,
} from '#camera-workouts/base';
import { getAiwState } from '#camera-workouts/slice';
import { AIW_COHORTIXS, DirNames } from '#camera-workouts/vocabulary';
import { describeError, executeWithTimeout, isStoreBuild } from '#platform/utilities';

import type { AiwCameraManager } from '../phone/AiwCameraManager';
import type { Reports } from '../reports';
import { createClipRemover } from '../uploads/createClipRemover';
import { CALL_LIMIT_MS } from './Orchestrator';

const isTester = () => isUserInCohortix(AIW_COHORTIXS.EXPOSE_DEBUG_FEATURE_PAGE_COHORT_IX);

/**
 * Whether to record the person. They must have agreed, and nothing may forbid it. In the stores'
 * build, only testers have a switch to take that back, so nobody else is recorded there.
 */
export async function shouldRecordAndIngestVideoClips(): Promise<boolean> {
  if (!getAiwState().generalState.isVideoIngestionEnabled) return false;
  if (isStoreBuild() && !(await isTester())) return false;
  const [isRestricted, isAllowed] = await Promise.all([isUserInCorsaPool(), isUserInOrovalPool()]);
  return isAllowed && !isRestricted;
}

/**
 * Records one exercise at a time, each into its own file. If something fails, only that clip is
 * lost.
 */
export interface CameraAdaptor {
  startVideoRecording(name: string): Promise<void>;
  /** Returns the clip, if there is one. If `terminates` is true, the clip is deleted. */
  stopVideoRecording(terminates: boolean): Promise<string | undefined>;
  deleteClip(path: string): Promise<void>;
}

interface Services extends Pick<Reports, 'logger' | 'metrics'> {
  fileSystem: FileSystem;
  cameraManager: AiwCameraManager;
}

export function createCameraAdaptor({
  logger,
  metrics,
  fileSystem,
  cameraManager,
}: Services): CameraAdaptor {
  const log = logger.withTag(ComponentTag.Camera);
  const deleteClip = createClipRemover({ logger: log, metrics, fileSystem });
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

  return {
    async startVideoRecording(name) {
      // The set-up's checklist leads to the switch, so the person may have said no by now.
      if (!getAiwState().generalState.isVideoIngestionEnabled) return;
      recording = begin(name);
      await recording;
    },
    async stopVideoRecording(terminates) {
      const begun = recording;
      recording = undefined;
      if (!begun) return undefined;

      const { path, isFilming } = await begun;
      try {
        // This stops recordings that seem not to have begun too, as a late start would block the
        // next one.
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
