import { CameraManager } from '#native';
import { createSerialQueue } from '#platform/utilities';

/** The camera does one thing after the other: a film is closed before the next one begins. */
export function createFilming() {
  const inTurn = createSerialQueue();

  return {
    start: (directory: string) => inTurn(() => CameraManager.startRecordVideo(directory, null)),
    /** Answers where the film lies. */
    stop: () => inTurn(() => CameraManager.stopRecordVideo()),
    /** Turns the camera off, also for the page's own view of it. */
    release: () => inTurn(() => CameraManager.stopModule()),
  };
}

export type Filming = ReturnType<typeof createFilming>;
