import { CameraManager, ChunkUploader, isIOS } from '#native';
import { BuildInfo, createSerialQueue, describeError, ONE_SECOND_MS } from '#platform/utilities';

import { log } from '../../base/log';

/** Reports the film's length. On Android, this has to come before the upload ends with its file. */
async function tellLength(seconds: number): Promise<void> {
  // Without `stopUpload`, the upload would end too early.
  if (isIOS() || !ChunkUploader.stopUpload) return;
  try {
    const path = await CameraManager.getOutputUrl();
    if (path) await ChunkUploader.setVideoDuration(path, seconds);
  } catch (error) {
    log.warn(`The phone isn't told how long its film is: ${describeError(error)}`);
  }
}

/**
 * Runs the camera's tasks in turn: a film is closed before the next one begins. A phone's simulator
 * has no camera, so testers do the exercises there without a film.
 */
export function createFilming() {
  const inTurn = createSerialQueue();

  return {
    start: (directory: string) =>
      inTurn(async () => {
        if (!BuildInfo.isSimulator()) await CameraManager.startRecordVideo(directory, null);
      }),
    /** Stops the film. Gives its path and its length. */
    stop: (startedAt: number) =>
      inTurn(async () => {
        const seconds = (Date.now() - startedAt) / ONE_SECOND_MS;
        if (BuildInfo.isSimulator()) return { outputPath: '/some/path', seconds };
        await tellLength(seconds);
        return { outputPath: await CameraManager.stopRecordVideo(), seconds };
      }),
    /** Turns the camera off, also for the page's own view. */
    release: () => inTurn(() => CameraManager.stopModule()),
  };
}

export type Filming = ReturnType<typeof createFilming>;
