import { CameraManager, ChunkUploader, isIOS } from '#native';
import { createSerialQueue, describeError, ONE_SECOND_MS } from '#platform/utilities';

import { log } from '../../base/log';

/** On Android, an upload that ends with its file has to know by then how long that is. */
async function tellLength(seconds: number): Promise<void> {
  // Without `stopUpload`, it would end too early.
  if (isIOS() || !ChunkUploader.stopUpload) return;
  try {
    const path = await CameraManager.getOutputUrl();
    if (path) await ChunkUploader.setVideoDuration(path, seconds);
  } catch (error) {
    log.warn(`The phone isn't told how long its film is: ${describeError(error)}`);
  }
}

/** The camera does one thing after the other: a film is closed before the next one begins. */
export function createFilming() {
  const inTurn = createSerialQueue();

  return {
    start: (directory: string) => inTurn(() => CameraManager.startRecordVideo(directory, null)),
    /** Answers where the film lies, and how long it is. */
    stop: (startedAt: number) =>
      inTurn(async () => {
        const seconds = (Date.now() - startedAt) / ONE_SECOND_MS;
        await tellLength(seconds);
        return { outputPath: await CameraManager.stopRecordVideo(), seconds };
      }),
    /** Turns the camera off, also for the page's own view of it. */
    release: () => inTurn(() => CameraManager.stopModule()),
  };
}

export type Filming = ReturnType<typeof createFilming>;
